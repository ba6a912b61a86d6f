import type { RootState } from '../../store/rootReducer';
import { screenRoutes } from '../../store/screenRoutes';

/** The four kinds of items are chosen alike, flight by flight and unit by unit. All in which they differ stands here. */
export const itemKinds = {
  CATERING: {
    lists: ({ catering }: RootState) => catering.cateringList,
    basket: ({ catering }: RootState) => catering.cateringBasket,
    /** Whether a flight offers anything of the kind */
    flag: 'segmentHasCateringSsr',
    /** Under which a press carries its item */
    item: 'cateringSsr',
    load: 'CATERING_GET_CATERING_DATA',
    tab: 'CATERING_SET_CURRENT_INDEX',
    firstTab: 'CATERING_RESET',
    select: 'CATERING_MEAL_SELECTION',
    add: 'CATERING_ADD_BASKET',
    remove: 'CATERING_DELETE_ITEM',
    save: 'CATERING_ADD_BASKET_TO_SERVER',
    setLists: 'CATERING_SET_CATERING_DATA',
    setBasket: 'CATERING_UPDATE_BASKET',
    sheet: screenRoutes.CATERING_PASSENGER_SCREEN,
    noOffer: 'ssr_catering_no_catering',
  },
  VIP: {
    lists: ({ vip }: RootState) => vip.vipList,
    basket: ({ vip }: RootState) => vip.vipBasket,
    flag: 'segmentHasVipSsr',
    item: 'vipSsr',
    load: 'VIP_GET_VIP_DATA',
    tab: 'VIP_SET_CURRENT_INDEX',
    firstTab: 'VIP_RESET',
    select: 'VIP_HANDLE_SELECTION',
    add: 'VIP_ADD_BASKET',
    remove: 'VIP_DELETE_ITEM',
    save: 'VIP_ADD_BASKET_TO_SERVER',
    setLists: 'VIP_SET_VIP_DATA',
    setBasket: 'VIP_UPDATE_BASKET',
    sheet: screenRoutes.VIP_PASSENGER_SCREEN,
    noOffer: 'ssr_vip_no_vip',
  },
  SPEQ: {
    lists: ({ speq }: RootState) => speq.speqList,
    basket: ({ speq }: RootState) => speq.speqBasket,
    flag: 'segmentHasSpeqSsr',
    item: 'speqSsr',
    load: 'SPEQ_GET_SPEQ_DATA',
    tab: 'SPEQ_SET_CURRENT_INDEX',
    firstTab: 'SPEQ_RESET',
    select: 'SPEQ_HANDLE_SELECTION',
    add: 'SPEQ_ADD_BASKET',
    remove: 'SPEQ_DELETE_ITEM',
    save: 'SPEQ_ADD_BASKET_TO_SERVER',
    setLists: 'SPEQ_SET_SPEQ_DATA',
    setBasket: 'SPEQ_UPDATE_BASKET',
    sheet: screenRoutes.SPEQ_PASSENGER_SCREEN,
    noOffer: 'ssr_speq_no_speq_data',
  },
  PET: {
    lists: ({ pet }: RootState) => pet.petList,
    basket: ({ pet }: RootState) => pet.petBasket,
    flag: 'segmentHasPetSsr',
    item: 'petSsr',
    load: 'PET_GET_PET_DATA',
    tab: 'PET_SET_CURRENT_INDEX',
    firstTab: 'PET_RESET',
    select: 'PET_HANDLE_SELECTION',
    add: 'PET_ADD_BASKET',
    remove: 'PET_DELETE_ITEM',
    save: 'PET_ADD_BASKET_TO_SERVER',
    setLists: 'PET_SET_PET_DATA',
    setBasket: 'PET_UPDATE_BASKET',
    sheet: screenRoutes.PET_PASSENGER_SCREEN,
    noOffer: 'ssr_pet_no_pet',
  },
} as const;

/** Named after its group of services, by the airline and by the content service, too */
export type ItemKind = keyof typeof itemKinds;
