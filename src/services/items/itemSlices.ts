import { sliceReducer } from '../../store/sliceReducer';
import { choiceFields as common, type Place } from '../flow/choiceFields';
import type { LocalBasketEntry } from '../flow/localBasket';
import type { ShownSsrItem } from '../flow/segmentPassenger';

/** What one flight offers of a kind: a list, or only the word that there's nothing */
export type SsrGroupList = {
  segmentHasCateringSsr?: boolean;
  segmentHasVipSsr?: boolean;
  segmentHasSpeqSsr?: boolean;
  segmentHasPetSsr?: boolean;
  availSsrList?: ShownSsrItem[];
};

/** By flight; a place without an entry hasn't been loaded */
export type SsrGroupLists = readonly (SsrGroupList | undefined)[];

type Basket = readonly LocalBasketEntry[];

const none: { basket: Basket; lists: SsrGroupLists; texts: readonly unknown[] } = { basket: [], lists: [], texts: [] };

const meals = {
  ...common,
  selectedPassenger: -1,
  cateringSsrPosition: 0,
  cmsData: none.texts,
  cateringBasket: none.basket,
  cateringList: none.lists,
};

export const cateringReducer = sliceReducer(meals, {
  CATERING_SET_CATERING_DATA: 'cateringList',
  CATERING_UPDATE_BASKET: 'cateringBasket',
  CATERING_SET_CURRENT_INDEX: 'currentIndex',
  CATERING_RESET: () => ({ currentIndex: 0 }),
  CATERING_RESET_PROPS: () => meals,
  CATERING_SET_SCREEN_INDEX: ({ value, position }: Place) => ({
    screenIndex: value,
    currentIndex: value,
    cateringSsrPosition: position,
  }),
  CATERING_SET_PASSENGER_MODAL: 'isPassengerModalOpen',
  CATERING_SET_SELECTED_INDEX: (index: number) => ({ selectedFoodDataIndex: index, isPassengerModalOpen: true }),
  CATERING_SET_DATA_FROM_CMS: 'cmsData',
  CATERING_SET_SELECTED_PASS_INDEX: 'selectedPassenger',
});

const vipServices = {
  ...common,
  vipSsrPosition: -1,
  vipLoading: false,
  buttonDisable: false,
  vipData: none.texts,
  vipBasket: none.basket,
  vipList: none.lists,
};

export const vipReducer = sliceReducer(vipServices, {
  VIP_SET_VIP_DATA: 'vipList',
  VIP_UPDATE_BASKET: 'vipBasket',
  VIP_SET_CURRENT_INDEX: 'currentIndex',
  VIP_RESET: () => ({ currentIndex: 0 }),
  VIP_RESET_PROPS: () => vipServices,
  VIP_SET_SCREEN_INDEX: ({ value, position }: Place) => ({ currentIndex: value, vipSsrPosition: position }),
  VIP_SET_PASSENGER_MODAL: 'isPassengerModalOpen',
  VIP_SET_SELECTED_INDEX: (selectedIndex: number) => ({ selectedIndex, isPassengerModalOpen: true }),
  VIP_SET_LOADING: 'vipLoading',
  VIP_DISABLE_BUTTON: 'buttonDisable',
  VIP_SET_DATA_FROM_CMS: 'vipData',
});

const sportsEquipment = {
  ...common,
  speqSsrPosition: -1,
  speqLoading: false,
  buttonDisable: false,
  speqData: none.texts,
  speqBasket: none.basket,
  speqList: none.lists,
};

export const speqReducer = sliceReducer(sportsEquipment, {
  SPEQ_SET_SPEQ_DATA: 'speqList',
  SPEQ_UPDATE_BASKET: 'speqBasket',
  SPEQ_SET_CURRENT_INDEX: 'currentIndex',
  SPEQ_RESET: () => ({ currentIndex: 0 }),
  SPEQ_RESET_PROPS: () => sportsEquipment,
  SPEQ_SET_SCREEN_INDEX: ({ value, position }: Place) => ({ screenIndex: value, speqSsrPosition: position }),
  SPEQ_SET_PASSENGER_MODAL: 'isPassengerModalOpen',
  SPEQ_SET_SELECTED_INDEX: (selectedIndex: number) => ({ selectedIndex, isPassengerModalOpen: true }),
  SPEQ_SET_LOADING: 'speqLoading',
  SPEQ_DISABLE_BUTTON: 'buttonDisable',
  SPEQ_SET_DATA_FROM_CMS: 'speqData',
});

const pets = {
  ...common,
  petSsrPosition: -1,
  petLoading: false,
  buttonDisable: false,
  petData: none.texts,
  petBasket: none.basket,
  petList: none.lists,
};

export const petReducer = sliceReducer(pets, {
  PET_SET_PET_DATA: 'petList',
  PET_UPDATE_BASKET: 'petBasket',
  PET_SET_CURRENT_INDEX: 'currentIndex',
  PET_RESET: () => ({ currentIndex: 0 }),
  PET_RESET_PROPS: () => pets,
  PET_SET_SCREEN_INDEX: ({ value, position }: Place) => ({ screenIndex: value, petSsrPosition: position }),
  PET_SET_PASSENGER_MODAL: 'isPassengerModalOpen',
  PET_SET_SELECTED_INDEX: (selectedIndex: number) => ({ selectedIndex, isPassengerModalOpen: true }),
  PET_SET_LOADING: 'petLoading',
  PET_DISABLE_BUTTON: 'buttonDisable',
  PET_SET_DATA_FROM_CMS: 'petData',
});
