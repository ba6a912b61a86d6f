import { useSlices } from '../../store/useStore';
import { CustomText, runningLine } from '../../ui/CustomText';
import { normalizeSize } from '../../ui/normalizeSize';
import { flexHelper } from '../../ui/styleUtils';
import { servicesText } from './servicesText';

type Props = { ssrInfo?: Parameters<typeof servicesText>[0] };

/** What is booked for a passenger on one flight */
export function PassengerSsrSummary({ ssrInfo }: Props) {
  const { cmsSsrData } = useSlices(({ initial }) => ({ cmsSsrData: initial.cmsSsrData }));
  return (
    <CustomText
      label={servicesText(ssrInfo, cmsSsrData)}
      fontSize={10}
      style={[flexHelper.darkGreyText, { marginTop: normalizeSize(6), lineHeight: runningLine(10) }]}
    />
  );
}
