import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { BookingEndModal } from '../../ui/overlays/BookingEndModal';

type Props = {
  /** "medical": asked over the sheet with the answers about assistance */
  flow?: string;
};

/** Asks whether to give up the booking, and gives it up. */
export function LeaveBookingModal({ flow }: Props) {
  const navigation = useNavigation<Navigation>();
  // The screens beneath have it, too
  const isOnTop = useIsFocused();
  const { isVisible } = useSlices(({ booking }) => ({ isVisible: booking.bookingEndModalVisibility }));
  const { bkShowHideBookingEndModal, bkCancelReservation, setOnLoadingDone } = useActions();
  return (
    <BookingEndModal
      isVisible={isVisible && isOnTop}
      closeModal={bkShowHideBookingEndModal}
      navigation={navigation}
      callbackAction={bkCancelReservation}
      flow={flow}
      onModalHide={setOnLoadingDone}
    />
  );
}
