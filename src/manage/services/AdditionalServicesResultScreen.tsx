import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { ResultScreen } from '../ResultScreen';
import { BookedFlights } from './BookedFlights';

/** The services are paid. */
export function AdditionalServicesResultScreen({ navigation }: { navigation: Navigation }) {
  const { flights } = useSlices(({ manageBooking }) => ({ flights: manageBooking.mbkServicesFlights }));
  const { mbkServicesRetrieve, mbkCompleteReissue } = useActions();
  return (
    <ResultScreen
      title={translate('header_additional_services_result_screen')}
      message={translate('mbk_additional_result_success')}
      footer={translate('mbk_cancel_reservation_go_to_home_page')}
      withRightArrow
      onOpened={mbkServicesRetrieve}
      onFinish={() => mbkCompleteReissue(navigation)}
    >
      <BookedFlights flights={flights} />
    </ResultScreen>
  );
}
