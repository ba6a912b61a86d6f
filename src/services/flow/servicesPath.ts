import type { Segment } from '../../gateway/bookingRecord';
import type { SsrAvailability } from '../../gateway/serviceRecords';
import { appConstants } from '../../store/appConstants';
import { screenRoutes } from '../../store/screenRoutes';
import type { SsrActionType } from './ssrActions';
import type { SegmentTabRoute } from './ssrSlice';

const { SSR_GROUP_NAMES, BOOKING_ACTION, CHECKIN_ACTION, MANAGE_ACTION, MANAGE_BUNDLE_ACTION } = appConstants;

/** `targetScreenName` is empty where nothing follows. */
type SsrPathTarget = { targetScreenName: StepScreen | ''; params: string };

/** By flow the steps, and the groups of its hub */
const flowPaths: Record<string, readonly string[]> = {
  [BOOKING_ACTION]: appConstants.bookingSsrPath,
  [MANAGE_ACTION]: appConstants.manageSsrPath,
  [CHECKIN_ACTION]: appConstants.checkinSsrPath,
  [MANAGE_BUNDLE_ACTION]: appConstants.manageBundleSsrPath,
  BOOKING_SSR_NAVIGATION: appConstants.bookingSsrNavigatorPath,
  MANAGE_SSR_NAVIGATION: appConstants.manageSsrNavigatorPath,
  CHECKIN_SSR_NAVIGATION: appConstants.checkinSsrNavigatorPath,
  MANAGE_BUNDLE_SSR_NAVIGATION: appConstants.manageBundleSsrNavigatorPath,
};

export const getSsrFlowPath = (flow: string): readonly string[] => flowPaths[flow] ?? [];

/** By step: a group, the hub of several, or the summary that follows */
const screens = {
  NAVIGATOR: screenRoutes.NAVIGATOR_SCREEN,
  CATERING: screenRoutes.CATERING_SCREEN,
  PET: screenRoutes.PET_SCREEN,
  VIP: screenRoutes.VIP_SCREEN,
  SPEQ: screenRoutes.SPEQ_SCREEN,
  SEAT: screenRoutes.SEAT_SCREEN,
  BAG: screenRoutes.BAGGAGE_SCREEN,
  SUMMARY: screenRoutes.SUMMARY_SCREEN,
  CHECKIN_SUMMARY: screenRoutes.CHECKIN_SUMMARY_SCREEN,
};

export type StepScreen = (typeof screens)[keyof typeof screens];

export const getScreenName = (step: string): StepScreen | '' =>
  step in screens ? screens[step as keyof typeof screens] : '';

/** The title that the step's screen is told */
export const getScreenParams = (step: string): string => (step === 'CHECKIN_SUMMARY' ? '' : getScreenName(step));

const isOffered = (group: string, { availSsrs }: SsrAvailability, hasInsuranceOffers: boolean): boolean =>
  group === SSR_GROUP_NAMES.INSU
    ? hasInsuranceOffers && availSsrs.length > 0
    : availSsrs.some(({ ssrType }) => ssrType === group);

/** The steps through which the traveller goes. Where seats come first, each flight that offers anything has its own. */
export function generateSsrPath(
  offers: readonly SsrAvailability[],
  actionType: SsrActionType,
  hasInsuranceOffers: boolean,
): string[] {
  const beginsWithSeats = actionType === CHECKIN_ACTION || actionType === MANAGE_BUNDLE_ACTION;
  return getSsrFlowPath(actionType).flatMap((step) => {
    if (step === SSR_GROUP_NAMES.NAVIGATOR) return step;
    if (step === SSR_GROUP_NAMES.SEAT && beginsWithSeats)
      return offers.flatMap(({ availSsrs }) => (availSsrs.length > 0 ? step : []));
    return offers.some((offer) => isOffered(step, offer, hasInsuranceOffers)) ? step : [];
  });
}

/** The groups of the flow's hub that some flight offers */
export const generateSsrNavigatorRoute = (
  offers: readonly SsrAvailability[],
  actionType: SsrActionType,
  hasInsuranceOffers: boolean,
): string[] =>
  getSsrFlowPath(`${actionType}_SSR_NAVIGATION`).filter((group) =>
    offers.some((offer) => isOffered(group, offer, hasInsuranceOffers)),
  );

/** Where the traveller goes after a step, or first of all ("initial"). After the last one comes the flow's summary. */
export function checkSsrDrawPath(path: readonly string[], current: string, actionType: SsrActionType): SsrPathTarget {
  const summary = actionType === CHECKIN_ACTION ? 'CHECKIN_SUMMARY' : 'SUMMARY';
  if (current === 'initial') return target(path[0] ?? summary);
  if (path.length === 0) return { targetScreenName: '', params: '' };
  // A step that comes again at the end is the last one already
  const place = path.indexOf(current);
  const isLast = place === -1 || path.indexOf(path[path.length - 1]) <= place;
  return target(isLast ? summary : path[place + 1]);
}

const target = (step: string): SsrPathTarget => ({
  targetScreenName: getScreenName(step),
  params: getScreenParams(step),
});

export const generateRoute = (segments: readonly Segment[]): SegmentTabRoute[] =>
  segments.map((segment, index) => ({ key: String(index), segment }));
