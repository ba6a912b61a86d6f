/*
 * Shows the details of an offered flight in a sheet from the bottom, scrollable if they are longer
 * than the sheet. The parent owns both the visibility and the flight, the sheet only asks to be
 * closed through closeModal.
 */
import { ScrollView } from 'react-native';
import { scrollByKey } from '../../platform/scrollByKey';
import { appConstants } from '../../store/appConstants';
import { translate } from '../../texts/localization';
import { BottomSheet } from '../../ui/overlays/BottomSheet';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { FlightSummaryDetail } from './FlightSummaryDetail';
import type { OfferedFlight } from './journeyList';

/**
 * Partial lets the parent pass an empty object while no flight is chosen.
 */
type Props = { isVisible: boolean; closeModal: () => void; rowInfoModalData: Partial<OfferedFlight> };

/** A flight on offer, from take-off to landing */
export const FlightInfoModal = redrawOnChange(function FlightInfoModal({
  isVisible,
  closeModal,
  rowInfoModalData: { flights },
}: Props) {
  // Without flights, the sheet keeps its header and footer and leaves out the content. Of the
  // flights, only the first entry is shown, so itemIndex is always 0.
  return (
    <BottomSheet
      isVisible={isVisible}
      closeModal={closeModal}
      headerText={translate('flight_info_modal_header')}
      footerText={translate('flight_info_modal_footer')}
    >
      {flights && (
        <ScrollView {...scrollByKey}>
          <FlightSummaryDetail
            journeyData={flights[0]}
            itemIndex={0}
            actionType={appConstants.BOOKING_ACTION}
            backgroundGrey
          />
        </ScrollView>
      )}
    </BottomSheet>
  );
});
