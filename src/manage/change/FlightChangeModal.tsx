import type { Navigation } from '../../store/navigationRef';
import { translate } from '../../texts/localization';
import { type AskedProps, Question } from '../Question';

type Props = AskedProps & {
  navigation: Navigation;
  mbkFlightChange: (type: 'PERSIST', navigation: Navigation) => void;
};

/** Asks whether to change the flight. */
export const FlightChangeModal = ({ navigation, mbkFlightChange, ...asked }: Props) => (
  <Question
    {...asked}
    text={translate('mbk_change_flight_modal_text')}
    yes={translate('mbk_change_flight_modal_yes')}
    no={translate('mbk_change_flight_modal_no')}
    onYes={() => mbkFlightChange('PERSIST', navigation)}
  />
);
