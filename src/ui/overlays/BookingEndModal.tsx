import { memo } from 'react';
import { goHome, type Navigation } from '../../store/navigationRef';
import { translate } from '../../texts/localization';
import type { SizeSet } from '../normalizeSize';
import { ConfirmPopup } from './ConfirmPopup';

type Props = {
  isVisible: boolean;
  closeModal: (visible: boolean) => void;
  navigation: Navigation;
  /** Cancels the booking; its workflow closes this popup and leaves the screen */
  callbackAction?: (navigation: Navigation, hidePrevModal: boolean) => void;
  /** "medical": asked inside a sheet, two navigators deep */
  flow?: string;
  onModalHide?: () => void;
  sizes?: SizeSet;
};

/** Asks whether to leave a booking in progress. */
export const BookingEndModal = memo(function BookingEndModal({
  isVisible,
  closeModal,
  navigation,
  callbackAction,
  flow,
  onModalHide,
}: Props) {
  const stay = () => closeModal(false);
  const leave = () => {
    const isInSheet = flow === 'medical';
    // Another booking may show by the time that the workflow would close it, with a question of its own
    callbackAction?.(navigation, !isInSheet);
    if (isInSheet) {
      closeModal(false);
      goHome(navigation.getParent()?.getParent());
    } else if (!callbackAction) {
      closeModal(false);
      navigation.popToTop();
    }
  };
  return (
    <ConfirmPopup
      isVisible={isVisible}
      text={translate('booking_end_modal_text')}
      left={{ label: translate('booking_end_modal_yes'), onPress: leave }}
      right={{ label: translate('booking_end_modal_no'), onPress: stay }}
      onBack={stay}
      onModalHide={onModalHide}
    />
  );
});
