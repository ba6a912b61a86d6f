import { memo, useEffect, useState } from 'react';
import { Animated, Platform, View } from 'react-native';
import { translate } from '../../texts/localization';
import { normalizeSize } from '../normalizeSize';
import { flexHelper } from '../styleUtils';
import { CirclingPlane } from './LoaderAnimation';

type Look = { isWhite?: boolean };

/** Stands where content will be. Its place stays when it goes. */
export const InlineLoading = memo(function InlineLoading({ isVisible, isWhite }: Look & { isVisible: boolean }) {
  return <View style={flexHelper.centering}>{isVisible && <Loader isWhite={isWhite} />}</View>;
});

/** Comes late: where the content is there within a blink, it would only flicker. */
function Loader({ isWhite }: Look) {
  const [presence] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    const entry = Animated.timing(presence, { toValue: 1, delay: 150, duration: 150, useNativeDriver });
    entry.start();
    return () => entry.stop();
  }, [presence]);
  return (
    <Animated.View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={translate('spoken_loading')}
      style={{ opacity: presence }}
    >
      <CirclingPlane size={normalizeSize(30)} isWhite={isWhite} />
    </Animated.View>
  );
}
