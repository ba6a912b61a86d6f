/*
 * Asks before logging out: cancel, back and a press on the backdrop all end in the same stay,
 * while the right button hands the navigation to logoutOperations.
 */
import { translate } from '../texts/localization';
import { ConfirmPopup } from '../ui/overlays/ConfirmPopup';

type Props<Menu> = {
  isVisible: boolean;
  /**
   * Typed as false alone, so the popup can ask to be closed but not to be opened.
   */
  closeModal: (isOpen: false) => void;
  logoutOperations: (navigation: Menu) => void;
  navigation: Menu;
};

/** Makes sure that the member wants to leave. */
export function LogoutModal<Menu>({ isVisible, closeModal, logoutOperations, navigation }: Props<Menu>) {
  // Confirming doesn't come through here; closing the popup afterwards is left to the caller's
  // logoutOperations.
  const stay = () => closeModal(false);
  return (
    <ConfirmPopup
      isVisible={isVisible}
      text={translate('logout_warning_text')}
      left={{ label: translate('logout_cancel'), onPress: stay }}
      right={{ label: translate('logout_logout'), onPress: () => logoutOperations(navigation) }}
      withMainAction
      onBack={stay}
      onBackdropPress={stay}
    />
  );
}
