/*
 * Gives the shared question the texts for a cancellation and ties its Yes to
 * `mbkCancelReservation`, while visibility and closing pass through from the screen.
 */
import type { Navigation } from '../../store/navigationRef';
import { translate } from '../../texts/localization';
import { type AskedProps, Question } from '../Question';

type Props = AskedProps & {
  navigation: Navigation;
  /**
   * Pressing Yes calls this without calling `closeModal`.
   */
  mbkCancelReservation: (type: 'persist', nav: Navigation) => void;
};

/** Asks whether to cancel the booking. */
export const CancelFlightModal = ({ navigation, mbkCancelReservation, ...asked }: Props) => (
  <Question
    {...asked}
    text={translate('mbk_cancel_reservation_modal_text')}
    yes={translate('mbk_cancel_reservation_modal_yes')}
    no={translate('mbk_cancel_reservation_modal_no')}
    onYes={() => mbkCancelReservation('persist', navigation)}
  />
);
