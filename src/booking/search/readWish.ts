import type { DeepLinkParams } from '../../app/messages/sharedLink';
import type { PortMatrixEntry } from '../../gateway/contentRecords';
import { appConstants } from '../../store/appConstants';
import { readDate } from '../../ui/dateUtils';
import { checkIfDatesValid } from './checkIfDatesValid';

const { TARGET_FLOW_TYPES, TRIP_TYPES, DEEP_LINK_TRIP_TYPES } = appConstants;

/** Links and notifications have words of their own. */
const tripTypes = new Map<string | undefined, 'ONE_WAY' | 'ROUND_TRIP'>([
  [DEEP_LINK_TRIP_TYPES.ONE_WAY, 'ONE_WAY'],
  [DEEP_LINK_TRIP_TYPES.ROUND_TRIP, 'ROUND_TRIP'],
  [TRIP_TYPES.ONE_WAY, 'ONE_WAY'],
  [TRIP_TYPES.ROUND_TRIP, 'ROUND_TRIP'],
]);

/** The search that a link or a notification names. Nothing, unless it's a whole one that can still be flown */
export function readWish(
  { targetflow, firstparam, secondparam, thirdparam, fourthparam, fifthparam }: DeepLinkParams,
  portMatrix: readonly PortMatrixEntry[],
) {
  const tripType = tripTypes.get(firstparam);
  const isComplete = targetflow === TARGET_FLOW_TYPES.BOOKING && thirdparam && fourthparam;
  if (!tripType || !isComplete || (tripType === 'ONE_WAY') === Boolean(fifthparam)) return undefined;
  if (!checkIfDatesValid(fourthparam, fifthparam)) return undefined;
  const isBackFirst = fifthparam && readDate(fifthparam, 'DD-MM-YYYY').isBefore(readDate(fourthparam, 'DD-MM-YYYY'));
  if (isBackFirst) return undefined;
  const departure = portMatrix.find(({ port }) => port === secondparam);
  if (!departure?.arrPorts.some(({ port }) => port === thirdparam)) return undefined;
  return { tripType, departure, to: thirdparam, date: { startDate: fourthparam, endDate: fifthparam } };
}
