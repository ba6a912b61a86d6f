import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { PortPicker } from '../../trip/ports/PortPicker';
import { DateInputField } from '../../ui/fields/DateInputField';
import { FormScroll } from '../../ui/fields/FormScroll';
import { ValidatedTextInput } from '../../ui/fields/ValidatedTextInput';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { whiteCard } from '../../ui/styleUtils';
import { IconRow } from '../IconRow';
import { MemberTabs } from '../MemberTabs';

const { MISSING_POINTS } = appConstants.SCREEN_TYPES;

/** Claims the points of a flight that brought none: by its ticket, its booking or its route. */
export function MissingPointsScreen({ navigation }: { navigation: Navigation }) {
  const { tab, ticket, booking, route, depPort, arrPort } = useSlices(({ loyalty, port }) => ({
    tab: loyalty.missingPointsSelectedTab,
    ticket: loyalty.missingPointsTicketNumberValModel,
    booking: loyalty.missingPointsBookingNumberValModel,
    route: loyalty.missingPointsRouteValModel,
    depPort: port.missingPointsDepPortList[0],
    arrPort: port.missingPointsArrPortList[0],
  }));
  const {
    componentToPortPickerScreen,
    lyMissingPoints,
    lyMissingPointsValueChanged,
    lyResetMissingPoints,
    lySetMissingPointsSelectedTab,
    switchPorts,
    updateDefaultPortConditionally,
  } = useActions();
  useLayoutEffect(() => void updateDefaultPortConditionally(MISSING_POINTS), [updateDefaultPortConditionally]);
  const back = () => {
    lyResetMissingPoints();
    navigation.pop();
  };
  const { flightDate } = { ticketNumber: ticket, booking, route }[tab];
  return (
    <TitledScreen onBack={back} title={translate('header_missing_points')}>
      <MemberTabs
        tabs={[
          { label: translate('loyalty_missing_points_ticket_number'), value: 'ticketNumber' },
          { label: translate('loyalty_missing_points_booking_id'), value: 'booking' },
          { label: translate('loyalty_missing_points_route'), value: 'route' },
        ]}
        selected={tab}
        onSelect={lySetMissingPointsSelectedTab}
      />
      <FormScroll contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <IconRow icon="qvx_ic_calendar">
            <DateInputField
              key={tab}
              loyaltyColor
              item={tab === 'route' ? 'missingPoints' : 'limitless'}
              model={flightDate}
              textLabel={translate('loyalty_missing_points_flight_date_input')}
              placeholderText={translate('loyalty_missing_points_select')}
              onValueChanged={(date) => lyMissingPointsValueChanged(date, 'flightDate')}
            />
          </IconRow>
          {tab === 'ticketNumber' && (
            <IconRow icon="ic_ticket">
              <ValidatedTextInput
                model={ticket.ticketNumber}
                inputType="onlyNumber"
                keyboardType="number-pad"
                returnKeyType="done"
                maxLength={13}
                textLabel={translate('loyalty_missing_points_ticket_number_input')}
                placeholderText={translate('loyalty_missing_points_ticket_number_placeholder')}
                onValueChanged={(text, editType) => lyMissingPointsValueChanged(text, 'ticketNumber', editType)}
              />
            </IconRow>
          )}
          {tab === 'booking' && (
            <IconRow icon="ic_ticket">
              <ValidatedTextInput
                model={booking.bookingNumber}
                inputType="engAndNoSpace"
                autoCapitalize="characters"
                returnKeyType="done"
                maxLength={6}
                textLabel={translate('loyalty_missing_points_booking_id_input')}
                placeholderText={translate('loyalty_missing_points_booking_id_placeholder')}
                onValueChanged={(text, editType) => lyMissingPointsValueChanged(text, 'bookingNumber', editType)}
              />
            </IconRow>
          )}
        </View>
        {tab === 'route' && (
          <PortPicker
            isPortPickerChangeable
            depPort={depPort}
            arrPort={arrPort}
            index={0}
            screen={MISSING_POINTS}
            navigation={navigation}
            componentToPortPickerScreen={componentToPortPickerScreen}
            switchPorts={switchPorts}
          />
        )}
      </FormScroll>
      <ScreenFooter
        visible
        loyaltyGradient
        label={translate('loyalty_missing_points_search')}
        onPress={lyMissingPoints}
      />
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: sizes.ns_12, padding: sizes.ns_12, paddingBottom: normalizeSize(90) },
  card: { ...whiteCard(), gap: sizes.ns_8, padding: sizes.ns_14 },
});
