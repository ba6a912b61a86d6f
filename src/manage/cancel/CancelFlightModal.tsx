import type { Navigation } from '../../app/navigationRef';
import { translate } from '../../texts/localization';
import { ConfirmPopup } from '../../ui/overlays/ConfirmPopup';

type Props = {
  isVisible: boolean;
  closeModal: (visible: false) => void;
  navigation: Navigation;
  /** Its workflow closes the question. */
  mbkCancelReservation: (type: 'persist', nav: Navigation) => void;
  onModalHide: () => void;
};

/** The last question before a booking is cancelled */
export function CancelFlightModal({ isVisible, closeModal, navigation, mbkCancelReservation, onModalHide }: Props) {
  const close = () => closeModal(false);
  return (
    <ConfirmPopup
      isVisible={isVisible}
      text={translate('mbk_cancel_reservation_modal_text')}
      left={{
        label: translate('mbk_cancel_reservation_modal_yes'),
        onPress: () => mbkCancelReservation('persist', navigation),
      }}
      right={{ label: translate('mbk_cancel_reservation_modal_no'), onPress: close }}
      onBack={close}
      onBackdropPress={close}
      onModalHide={onModalHide}
    />
  );
}
