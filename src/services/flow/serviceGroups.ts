import type { SagaGenerator } from 'typed-redux-saga';
import type { AppAction } from '../../store/appAction';
import { appConstants } from '../../store/appConstants';
import type { RootState } from '../../store/rootReducer';
import type { Routes } from '../../store/routes';
import { screenRoutes } from '../../store/screenRoutes';
import type { TextKey } from '../../texts/enTranslations';
import type { PictureName } from '../../ui/pictures/pictures';
import { baggageSetCurrentIndex, getBaggage } from '../baggage/baggageActions';
import {
  getCateringData,
  getPetData,
  getSpeqData,
  getVipData,
  setCateringCurrentIndex,
  setPetCurrentIndex,
  setSpeqCurrentIndex,
  setVipCurrentIndex,
} from '../items/itemActions';
import { cateringCallAddBatch, petCallAddBatch, speqCallAddBatch, vipCallAddBatch } from '../items/itemSaga';
import { getSeatMap, setCurrentIndex } from '../seats/seatMapActions';
import { seatMapCallAddBatch, seatMapCallAddBatchForCheckin } from '../seats/seatMapSaga';
import type { SsrActionType } from './ssrActions';

/**
 * Every group of services that the flow knows. To plug in, a group has
 *  - a row here: all that the hub, the tabbed screen and the flow's workflow ask of it;
 *  - a slice whose `currentIndex` is the flight shown, reset by `resetServices`, and a watcher in `store/rootSaga`;
 *  - a stack in `serviceStacks`, whose first screen is a `ServiceTabsScreen` with the group's own page for each flight.
 *    `SsrNavigator` opens it from the hub, `servicesPath` as a step of the flow;
 *  - its name in the paths of `appConstants`, which say in which flows it's offered, in `serviceQuantities`, which
 *    counts what is booked, and in `servicesText`, which words it.
 * The flow loads a flight, turns to its tab, saves when the traveller leaves, and then leads on or back.
 */
export const serviceGroups = {
  SEAT: {
    title: 'header_seat_ssr',
    picture: 'qvx_ic_seat_ssr',
    slice: 'seatmap',
    load: getSeatMap,
    tab: setCurrentIndex,
    route: screenRoutes.NAV_SEAT_SCREEN,
    screen: screenRoutes.SEAT_SELECTION_SCREEN,
    save: ({ actionType, doesGoBack, checkAllSeatSelected }) =>
      actionType === appConstants.CHECKIN_ACTION
        ? seatMapCallAddBatchForCheckin(doesGoBack, checkAllSeatSelected)
        : seatMapCallAddBatch(doesGoBack),
  },
  CATERING: {
    title: 'header_catering_ssr',
    picture: 'qvx_ic_meal_ssr',
    slice: 'catering',
    load: getCateringData,
    tab: setCateringCurrentIndex,
    route: screenRoutes.NAV_CATERING_SCREEN,
    screen: screenRoutes.CATERING_SELECTION_SCREEN,
    save: cateringCallAddBatch,
  },
  BAG: {
    title: 'header_baggage_ssr',
    picture: 'qvx_ic_baggage_ssr',
    slice: 'baggage',
    load: getBaggage,
    tab: baggageSetCurrentIndex,
    route: screenRoutes.NAV_BAG_SCREEN,
    screen: screenRoutes.BAGGAGE_SCREEN,
    // Each bag is on the booking as soon as it's chosen
  },
  VIP: {
    title: 'header_vip_ssr',
    picture: 'qvx_ic_vip_ssr',
    slice: 'vip',
    load: getVipData,
    tab: setVipCurrentIndex,
    route: screenRoutes.NAV_VIP_SCREEN,
    screen: screenRoutes.VIP_SELECTION_SCREEN,
    save: vipCallAddBatch,
  },
  SPEQ: {
    title: 'header_speq_ssr',
    picture: 'qvx_ic_sports_ssr',
    slice: 'speq',
    load: getSpeqData,
    tab: setSpeqCurrentIndex,
    route: screenRoutes.NAV_SPEQ_SCREEN,
    screen: screenRoutes.SPEQ_SELECTION_SCREEN,
    save: speqCallAddBatch,
  },
  PET: {
    title: 'header_pet_ssr',
    picture: 'qvx_ic_pet_ssr',
    slice: 'pet',
    load: getPetData,
    tab: setPetCurrentIndex,
    route: screenRoutes.NAV_PET_SCREEN,
    screen: screenRoutes.PET_SELECTION_SCREEN,
    save: petCallAddBatch,
  },
} satisfies Record<string, ServiceGroup>;

export type ServiceGroupName = keyof typeof serviceGroups;

type ServiceGroup = {
  title: TextKey;
  picture: PictureName;
  /** Whose `currentIndex` is the flight shown */
  slice: { [Key in keyof RootState]: RootState[Key] extends { currentIndex: number } ? Key : never }[keyof RootState];
  /** Loads what a flight offers. The key is its place among the flights. */
  load(segmentId: string, key: string | number, actionType?: SsrActionType): AppAction;
  /** Turns to a flight's tab. */
  tab(index: number): AppAction;
  /** The group's stack within the services' stack, and its first screen */
  route: keyof Routes;
  screen: string;
  /** Brings the choice into the booking. */
  save?(leaving: Leaving): SagaGenerator<SaveResult>;
};

/** How the traveller leaves the group */
export type Leaving = { actionType?: SsrActionType; doesGoBack: boolean; checkAllSeatSelected: boolean };

/** `error`: not everything is saved, and the traveller has been told. */
// biome-ignore lint/suspicious/noConfusingVoidType: a save step that ends without an answer has succeeded
export type SaveResult = { error: boolean } | void;

/** The row of a group that an action or a path names, if it has one */
export const serviceGroup = (name: string): ServiceGroup | undefined =>
  name in serviceGroups ? serviceGroups[name as ServiceGroupName] : undefined;
