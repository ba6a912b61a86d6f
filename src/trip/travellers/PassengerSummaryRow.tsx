import { View } from 'react-native';
import type { Port } from '../../gateway/contentRecords';
import { translate } from '../../texts/localization';
import { cityOrCode } from '../../texts/portNames';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { PortsWithPlane } from '../../ui/page/PortsWithPlane';
import { Picture } from '../../ui/pictures/Picture';
import { EditLink } from '../flights/EditLink';
import type { SummaryPassenger } from '../prices/summarySlice';
import { PassengerSsrSummary } from './PassengerSsrSummary';

type Props = {
  name: string;
  flights?: SummaryPassenger['flights'];
  needsAssistance?: boolean;
  ports: readonly Port[];
  /** Without it, nothing leads back to the services */
  onEditServices?: () => void;
};

/** A passenger, with its services on each flight */
export function PassengerSummaryRow({ name, flights = [], needsAssistance, ports, onEditServices }: Props) {
  const cityOf = (code: string) => cityOrCode(ports, code);
  return (
    <View style={{ gap: sizes.ns_8 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: sizes.ns_8 }}>
        <CustomText label={name} fontSize={11} fontWeight="bold" style={{ flexShrink: 1 }} />
        {needsAssistance && (
          <Picture
            name="qvx_ic_medical_blue"
            size={sizes.ns_14}
            label={translate('contact_disable_modal_information')}
          />
        )}
      </View>
      {flights.map(({ id, depPort, arrPort, newSsr }) => (
        <View key={id}>
          <PortsWithPlane nonBold withDots depPort={cityOf(depPort)} arrPort={cityOf(arrPort)} />
          <PassengerSsrSummary ssrInfo={newSsr} />
          {newSsr && onEditServices && (
            <View style={{ marginTop: sizes.ns_4 }}>
              <EditLink label={translate('booking_passengers_edit_services')} fontSize={10} onPress={onEditServices} />
            </View>
          )}
        </View>
      ))}
    </View>
  );
}
