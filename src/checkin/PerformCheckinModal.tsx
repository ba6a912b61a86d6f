import { translate } from '../texts/localization';
import { ConfirmPopup } from '../ui/overlays/ConfirmPopup';

type Props = {
  isVisible: boolean;
  closeModal: (isOpen: false) => void;
  onOkPressed: () => void;
  onModalHide: () => void;
};

/** The last question before the check-in, which nobody can take back */
export function PerformCheckinModal({ isVisible, closeModal, onOkPressed, onModalHide }: Props) {
  const close = () => closeModal(false);
  return (
    <ConfirmPopup
      isVisible={isVisible}
      text={translate('checkin_perform_alert_info')}
      left={{ label: translate('checkin_perform_alert_negative'), onPress: close }}
      right={{ label: translate('checkin_perform_alert_positive'), onPress: onOkPressed }}
      withMainAction
      onBack={close}
      onBackdropPress={close}
      onModalHide={onModalHide}
    />
  );
}
