import type { Navigation } from '../../store/navigationRef';
import { translate } from '../../texts/localization';
import { type AskedProps, Question } from '../Question';

type Props = AskedProps & {
  navigation: Navigation;
  pressedYes: (navigation: Navigation) => void;
};

/** Asks whether to give up a change that has its price already. */
export const FlightChangeEndModal = ({ navigation, pressedYes, ...asked }: Props) => (
  <Question
    {...asked}
    text={translate('mbk_change_flight_end_modal_text')}
    yes={translate('mbk_change_flight_end_modal_yes')}
    no={translate('mbk_change_flight_end_modal_no')}
    onYes={() => pressedYes(navigation)}
  />
);
