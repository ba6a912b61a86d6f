import type { Navigation } from '../../app/navigationRef';
import { translate } from '../../texts/localization';
import { ConfirmPopup } from '../../ui/overlays/ConfirmPopup';

type Props = {
  isVisible: boolean;
  closeModal: (visible: false) => void;
  navigation: Navigation;
  /** Its workflow closes the question. */
  mbkFlightChange: (type: 'PERSIST', navigation: Navigation) => void;
  onModalHide: () => void;
};

/** The last question before a flight is changed */
export function FlightChangeModal({ isVisible, closeModal, navigation, mbkFlightChange, onModalHide }: Props) {
  const close = () => closeModal(false);
  return (
    <ConfirmPopup
      isVisible={isVisible}
      text={translate('mbk_change_flight_modal_text')}
      left={{ label: translate('mbk_change_flight_modal_yes'), onPress: () => mbkFlightChange('PERSIST', navigation) }}
      right={{ label: translate('mbk_change_flight_modal_no'), onPress: close }}
      onBack={close}
      onBackdropPress={close}
      onModalHide={onModalHide}
    />
  );
}
