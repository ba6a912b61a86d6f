import { useNavigation } from '@react-navigation/native';
import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '../store/navigationRef';
import { translate } from '../texts/localization';
import { CustomText } from '../ui/CustomText';
import { sizes } from '../ui/normalizeSize';
import { InlineLoading } from '../ui/overlays/InlineLoading';
import { BackPressWrapper } from '../ui/page/BackPressWrapper';
import { HeaderBar } from '../ui/page/HeaderBar';
import { customColors, flexHelper } from '../ui/styleUtils';

/**
 * A screen or stack whose code loads when it's first opened, or earlier with `preload`; from then on it shows at once.
 *
 *     const BookingNavigator = lazyScreen(async () => (await import('../booking/BookingNavigator')).BookingNavigator);
 */
export function lazyScreen<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  ground: string = customColors.mainBackground,
) {
  let loaded: ComponentType<Props> | undefined;
  const preload = async () => {
    loaded ??= await load();
  };

  function LazyScreen(props: Props) {
    const [Screen, show] = useState(() => loaded);
    const [failures, setFailures] = useState(0);
    useEffect(() => {
      if (Screen) return;
      const open = () =>
        preload().then(
          () => show(() => loaded),
          (failure) => {
            setFailures(failures + 1);
            // It may also be a mistake in the code
            if (__DEV__) throw failure;
          },
        );
      if (failures === 0) {
        open();
        return;
      }
      // A browser that's cut off gets no code. It asks again for as long as the traveller waits.
      const timer = setTimeout(open, 2000);
      return () => clearTimeout(timer);
    }, [Screen, failures]);
    return Screen ? <Screen {...props} /> : <Waiting ground={ground} isCutOff={failures > 0} />;
  }
  // Where that fails, the screen itself tries again
  return Object.assign(LazyScreen, { preload: () => preload().catch(() => {}) });
}

/** In the place of the screen, with the way back that the screen itself will have */
function Waiting({ ground, isCutOff }: { ground: string; isCutOff: boolean }) {
  const navigation = useNavigation<Navigation>();
  const back = () => navigation.goBack();
  const isLight = ground === customColors.mainBackground;
  return (
    <View style={[flexHelper.flex, { backgroundColor: ground }]}>
      {navigation.canGoBack() && (
        <BackPressWrapper onBack={back}>
          <HeaderBar onLeftButtonPressed={back} />
        </BackPressWrapper>
      )}
      {isCutOff ? (
        <View style={flexHelper.centering}>
          <CustomText
            label={translate('check_internet_connection')}
            fontWeight="light"
            style={[styles.sentence, !isLight && flexHelper.whiteText]}
          />
        </View>
      ) : (
        <InlineLoading isVisible isWhite={!isLight} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sentence: { color: customColors.darkGrey, textAlign: 'center', marginHorizontal: sizes.ns_30 },
});
