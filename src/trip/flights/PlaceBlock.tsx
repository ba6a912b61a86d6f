import { View } from 'react-native';
import { useSlices } from '../../store/useStore';
import { translate, withColon } from '../../texts/localization';
import { cityOrCode, getPortNameFromCode } from '../../texts/portNames';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { flexHelper } from '../../ui/styleUtils';
import { dateOf, type Place, timeOf } from './hops';

/** When and where a flight takes off or lands */
export function PlaceBlock({ port, dateTime }: Place) {
  const ports = useSlices(({ initial }) => initial.ports);
  const city = cityOrCode(ports, port);
  const date = dateOf(dateTime);
  const airport = [port, getPortNameFromCode(ports, port)].filter(Boolean).join(' - ');
  return (
    <View style={{ gap: sizes.ns_2 }}>
      {date !== '' && <CustomText label={date} fontSize={10} fontWeight="light" style={flexHelper.darkGreyText} />}
      <CustomText
        label={[timeOf(dateTime), city.toUpperCase()].filter(Boolean).join(' - ')}
        fontSize={10}
        fontWeight="bold"
      />
      <CustomText
        label={airport.toUpperCase()}
        fontSize={10}
        fontWeight="light"
        numberOfLines={2}
        style={[flexHelper.darkGreyText, { marginLeft: sizes.ns_10 }]}
      />
    </View>
  );
}

/** Where and when the journey goes on, if anybody says so */
export const TransferLine = ({ port, dateTime }: Place) =>
  dateTime ? (
    <CustomText
      label={`${withColon(translate('booking_stopover_transfer_time'))}  ${port}  |  ${timeOf(dateTime)}`}
      fontSize={9}
      fontWeight="light"
      style={flexHelper.darkGreyText}
    />
  ) : null;
