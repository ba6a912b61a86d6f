import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { BookingSearch } from '../../trip/travellers/BookingSearch';

/** Finds the booking to view or change. Whoever comes back finds the form empty. */
export function ManageBookingSearch({ navigation }: { navigation: Navigation }) {
  const { model } = useSlices(({ manageBooking }) => ({ model: manageBooking.mbkValidationModel }));
  const { mbkValueChanged, mbkRetrieveBooking, mbkResetSearchValues } = useActions();
  useFocusEffect(
    useCallback(() => {
      mbkResetSearchValues();
    }, [mbkResetSearchValues]),
  );
  return (
    <BookingSearch
      title={translate('home_managebooking')}
      picture="qvx_ic_managebooking_search"
      text={translate('manage_booking_search_text')}
      validationModel={model}
      onValueChanged={mbkValueChanged}
      onPress={() => mbkRetrieveBooking(navigation)}
      onBack={() => navigation.goBack()}
    />
  );
}
