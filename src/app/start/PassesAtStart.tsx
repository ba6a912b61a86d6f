import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FloatingBoardingPassButton } from '../../home/FloatingBoardingPassButton';
import { navigationRef } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { FlowShows } from '../../ui/overlays/FlowShows';
import { Popup } from '../../ui/overlays/Popup';
import { guardedScreen, TellsStranded } from '../../ui/page/createStack';
import { HeaderBar } from '../../ui/page/HeaderBar';
import { customColors, flexHelper, isAndroid } from '../../ui/styleUtils';
import { lazyScreen } from '../lazyScreen';
import { useOpeningFilm } from './OpeningFilm';

const KeptPasses = lazyScreen(async () => (await import('../../checkin/passes/BoardingPassScreen')).KeptPasses);

/** Tells when a message or a link has opened a flow above what the start has led to. */
function useFlowAbove(onOpen: () => void) {
  useEffect(() => {
    let shown: string | undefined;
    return navigationRef.addListener('state', () => {
      const flow = navigationRef.getRootState()?.routes.findLast(({ name }) => name === screenRoutes.MAIN_NAVIGATION);
      if (shown && flow?.key !== shown) onOpen();
      shown = flow?.key;
    });
  }, [onOpen]);
}

/**
 * Who stands at the gate needn't wait for the airline: the phone's boarding passes open while the app still starts, and
 * where it can't draw what leads to them. What the start has to say waits until they're closed, since some of its notices
 * can't be.
 */
export function PassesAtStart({ children }: { children: ReactNode }) {
  const { isOpen: isStarting } = useOpeningFilm();
  const { hasPass } = useSlices(({ checkin }) => ({ hasPass: checkin.cachedBoardingPassList.length > 0 }));
  const [isShown, setIsShown] = useState(false);
  const [isStranded, setIsStranded] = useState(false);
  useEffect(() => {
    if (hasPass) KeptPasses.preload();
  }, [hasPass]);
  const { top } = useSafeAreaInsets();
  const close = useCallback(() => setIsShown(false), []);
  useFlowAbove(close);
  return (
    <>
      <FlowShows value={!isShown}>
        <TellsStranded value={setIsStranded}>{guardedScreen({ children })}</TellsStranded>
      </FlowShows>
      {(isStarting || isStranded) && hasPass && <FloatingBoardingPassButton onPress={() => setIsShown(true)} />}
      <Popup isVisible={isShown} place="screen" onBack={close}>
        <View
          style={[flexHelper.flex, { paddingTop: isAndroid ? top : 0, backgroundColor: customColors.mainBackground }]}
        >
          <HeaderBar title={translate('header_boarding_pass')} onLeftButtonPressed={close} />
          <KeptPasses />
        </View>
      </Popup>
    </>
  );
}
