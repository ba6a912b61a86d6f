import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import type { Navigation } from '../store/navigationRef';
import { useActions, useSlices } from '../store/useStore';
import { translate } from '../texts/localization';
import { BookingSearch } from '../trip/travellers/BookingSearch';

/** Finds the booking to check in. Whoever comes here begins afresh. */
export function CheckinSearchScreen() {
  const navigation = useNavigation<Navigation>();
  const { model } = useSlices(({ checkin }) => ({ model: checkin.validationModel }));
  const { ciSetSearchValueChange, ciCallCheckin, ciResetSearchValues, resetCheckin } = useActions();
  useFocusEffect(
    useCallback(() => {
      ciResetSearchValues();
      // Last: a message that has opened the screen fills the form after it
      resetCheckin();
    }, [ciResetSearchValues, resetCheckin]),
  );
  return (
    <BookingSearch
      title={translate('home_online_checkin')}
      picture="qvx_ic_checkin"
      text={translate('online_checkin_search_screen_title')}
      validationModel={model}
      onValueChanged={ciSetSearchValueChange}
      onPress={() => ciCallCheckin(navigation)}
      onBack={() => navigation.goBack()}
    />
  );
}
