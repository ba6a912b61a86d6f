import { memo, useEffect, useState } from 'react';
import { Animated, Platform, View } from 'react-native';
import { normalizeSize } from '../normalizeSize';
import { flexHelper } from '../styleUtils';
import { CirclingPlane } from './LoaderAnimation';
import { saysLoading } from './saysLoading';

type Look = { isWhite?: boolean };

/** Stands where content will be. Its place stays when it goes. */
export const InlineLoading = memo(function InlineLoading({ isVisible, isWhite }: Look & { isVisible: boolean }) {
  return <View style={flexHelper.centering}>{isVisible && <Loader isWhite={isWhite} />}</View>;
});

const size = normalizeSize(30);

/** Comes late: where the content is there within a blink, it would only flicker, and hold the content up. */
function Loader({ isWhite }: Look) {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), 150);
    return () => clearTimeout(timer);
  }, []);
  return isLate ? <Plane isWhite={isWhite} /> : <View style={{ width: size, height: size }} />;
}

function Plane({ isWhite }: Look) {
  const [presence] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    const entry = Animated.timing(presence, { toValue: 1, duration: 150, useNativeDriver });
    entry.start();
    return () => entry.stop();
  }, [presence]);
  return (
    <Animated.View {...saysLoading()} style={{ opacity: presence }}>
      <CirclingPlane size={size} isWhite={isWhite} />
    </Animated.View>
  );
}
