import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Platform, useWindowDimensions, View } from 'react-native';
import { Picture } from '../../ui/pictures/Picture';
import { pictureSize } from '../../ui/pictures/pictures';

const { width } = pictureSize('qvx_ic_background_map');

type Props = {
  height: number;
  /** Comes to rest once the current round is complete */
  isStopping: boolean;
};

/** The world passing by to the left without end: copies side by side, which start again when one has left. */
export function MovingMap({ height, isStopping }: Props) {
  const [left] = useState(() => new Animated.Value(0));
  const stops = useRef(isStopping);
  stops.current = isStopping;

  useEffect(() => {
    const goRound = () => {
      left.setValue(0);
      Animated.timing(left, {
        toValue: -width,
        duration: 40_000,
        easing: Easing.linear,
        useNativeDriver: Platform.OS !== 'web',
        // It never ends, and lists wait for interactions to end
        isInteraction: false,
      }).start(({ finished }) => finished && !stops.current && goRound());
    };
    goRound();
    return () => left.stopAnimation();
  }, [left]);

  const copies = Math.ceil(useWindowDimensions().width / width) + 1;
  return (
    <View aria-hidden style={{ height }}>
      <Animated.View style={{ flexDirection: 'row', width: copies * width, transform: [{ translateX: left }] }}>
        {Array.from({ length: copies }, (_, place) => (
          <Picture key={place} name="qvx_ic_background_map" width={width} height={height} />
        ))}
      </Animated.View>
    </View>
  );
}
