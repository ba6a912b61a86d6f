import type { Navigation } from '../../app/navigationRef';
import { translate } from '../../texts/localization';
import { ConfirmPopup } from '../../ui/overlays/ConfirmPopup';

type Props = {
  isVisible: boolean;
  closeModal: (visible: false) => void;
  navigation: Navigation;
  /** Its workflow closes the question. */
  pressedYes: (navigation: Navigation) => void;
  onModalHide: () => void;
};

/** Asks whether to give up a change that has its price already. */
export function FlightChangeEndModal({ isVisible, closeModal, navigation, pressedYes, onModalHide }: Props) {
  const close = () => closeModal(false);
  return (
    <ConfirmPopup
      isVisible={isVisible}
      text={translate('mbk_change_flight_end_modal_text')}
      left={{ label: translate('mbk_change_flight_end_modal_yes'), onPress: () => pressedYes(navigation) }}
      right={{ label: translate('mbk_change_flight_end_modal_no'), onPress: close }}
      onBack={close}
      onBackdropPress={close}
      onModalHide={onModalHide}
    />
  );
}
