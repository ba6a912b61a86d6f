import { useNavigation } from '@react-navigation/native';
import { Component, type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logFailure } from '../platform/logFailure';
import type { Navigation } from '../store/navigationRef';
import type { TextKey } from '../texts/enTranslations';
import { translate } from '../texts/localization';
import { CustomText } from '../ui/CustomText';
import { GradientButton } from '../ui/GradientButton';
import { sizes } from '../ui/normalizeSize';
import { InlineLoading } from '../ui/overlays/InlineLoading';
import { BackPressWrapper } from '../ui/page/BackPressWrapper';
import { HeaderBar } from '../ui/page/HeaderBar';
import { customColors, flexHelper } from '../ui/styleUtils';

/**
 * A screen or stack whose code loads when it's first opened, or earlier with `preload`; from then on it shows at once.
 * One that fails to draw gives way to a message, and what lies around it stays.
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
    if (!Screen) return <Substitute ground={ground} text={failures > 0 ? 'check_internet_connection' : undefined} />;
    return (
      <Guarded ground={ground}>
        <Screen {...props} />
      </Guarded>
    );
  }
  // Where that fails, the screen itself tries again
  return Object.assign(LazyScreen, { preload: () => preload().catch(() => {}) });
}

type GuardedProps = { ground: string; children: ReactNode };

/** A class, since React tells no function that what's inside failed to draw. */
class Guarded extends Component<GuardedProps, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(failure: unknown) {
    logFailure(failure, 'Not drawn');
  }

  render() {
    const { ground, children } = this.props;
    if (!this.state.hasFailed) return children;
    const tryAgain = () => this.setState({ hasFailed: false });
    return <Substitute ground={ground} text="something_went_wrong" onTryAgain={tryAgain} />;
  }
}

type SubstituteProps = {
  ground: string;
  /** What it says; without one it's loading */
  text?: TextKey;
  onTryAgain?: () => void;
};

/** In the place of the screen, with the way back that the screen itself has */
function Substitute({ ground, text, onTryAgain }: SubstituteProps) {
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
      {text ? (
        <View style={[flexHelper.centering, styles.message]}>
          <CustomText
            label={translate(text)}
            fontWeight="light"
            style={[styles.sentence, !isLight && flexHelper.whiteText]}
          />
          {onTryAgain && (
            <GradientButton
              label={translate('config_try_again')}
              textColor={customColors.darkBlue}
              isOval
              isWhiteBackground
              onPress={onTryAgain}
            />
          )}
        </View>
      ) : (
        <InlineLoading isVisible isWhite={!isLight} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { gap: sizes.ns_18 },
  sentence: { color: customColors.darkGrey, textAlign: 'center', marginHorizontal: sizes.ns_30 },
});
