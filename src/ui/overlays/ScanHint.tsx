import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, View } from 'react-native';
import { Circle, Path, Rect, Svg } from 'react-native-svg';
import { customColors } from '../styleUtils';

/** Shows what's about to happen: a bar of light passes over the machine-readable lines of a passport. */
export function ScanHint({ size }: { size: number }) {
  const [pass] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const glide = (toValue: number) =>
      Animated.timing(pass, {
        toValue,
        duration: 1200,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: Platform.OS !== 'web',
      });
    const scan = Animated.loop(Animated.sequence([glide(1), glide(0)]));
    scan.start();
    return () => scan.stop();
  }, [pass]);
  return (
    <View style={{ width: size, height: size }}>
      <Svg width={size} height={size} viewBox="0 0 100 100">
        <Rect
          x={10}
          y={16}
          width={80}
          height={68}
          rx={5}
          fill={customColors.white}
          stroke={customColors.mainBlue}
          strokeWidth={3}
        />
        <Circle cx={30} cy={35} r={7} fill={customColors.mainBlue} />
        <Path d="M18 54a12 10 0 0 1 24 0z" fill={customColors.mainBlue} />
        <Path d="M52 31h28M52 40h28M52 49h18" stroke={customColors.grayishCyan} strokeWidth={3} />
        <Path d="M18 67h64M18 75h64" stroke={customColors.darkBlue} strokeWidth={3} strokeDasharray="5 2" />
      </Svg>
      <Animated.View
        style={{
          position: 'absolute',
          left: 0,
          right: 0,
          top: size * 0.14,
          height: 3,
          borderRadius: 2,
          backgroundColor: customColors.mainOrange,
          transform: [{ translateY: pass.interpolate({ inputRange: [0, 1], outputRange: [0, size * 0.7] }) }],
        }}
      />
    </View>
  );
}
