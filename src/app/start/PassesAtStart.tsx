import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FloatingBoardingPassButton } from '../../home/FloatingBoardingPassButton';
import { useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { Popup } from '../../ui/overlays/Popup';
import { HeaderBar } from '../../ui/page/HeaderBar';
import { customColors, flexHelper, isAndroid } from '../../ui/styleUtils';
import { lazyScreen } from '../lazyScreen';
import { useOpeningFilm } from './OpeningFilm';

const KeptPasses = lazyScreen(async () => (await import('../../checkin/passes/BoardingPassScreen')).KeptPasses);

/** Who stands at the gate needn't wait for the airline: the phone's boarding passes open while the app still starts. */
export function PassesAtStart() {
  const { isOpen: isStarting } = useOpeningFilm();
  const { hasPass } = useSlices(({ checkin }) => ({ hasPass: checkin.cachedBoardingPassList.length > 0 }));
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    if (hasPass) KeptPasses.preload();
  }, [hasPass]);
  const { top } = useSafeAreaInsets();
  const close = () => setIsShown(false);
  return (
    <>
      {isStarting && hasPass && <FloatingBoardingPassButton onPress={() => setIsShown(true)} />}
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
