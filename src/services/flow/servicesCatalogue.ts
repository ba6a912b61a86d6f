import type { appConstants } from '../../store/appConstants';
import { translate } from '../../texts/localization';
import type { PictureName } from '../../ui/pictures/pictures';

export type CatalogueType = (typeof appConstants.webData)[number]['type'];

/** How each extra service is shown. Those of a partner open a page under a header of their own. */
const catalogue = {
  HOTEL: ['services_plus_hotel', 'qvx_ic_services_hotel', 'services_plus_hotel_header'],
  TAXI: ['services_plus_taxi', 'qvx_ic_services_taxi', 'services_plus_taxi_header'],
  CAR: ['services_plus_car', 'qvx_ic_services_car', 'services_plus_car_header'],
  VIP: ['ssr_vip_services', 'qvx_ic_vip_ssr'],
  SPORT: ['ssr_sports_equipment', 'qvx_ic_sports_ssr'],
  BAGGAGE: ['ssr_excess_baggage', 'qvx_ic_baggage_ssr'],
  MEAL: ['ssr_meal_selection', 'qvx_ic_meal_ssr'],
  SEAT: ['ssr_seat_selection', 'qvx_ic_seat_ssr'],
  PET: ['ssr_pet_options', 'qvx_ic_pet_ssr'],
} as const satisfies Record<CatalogueType, readonly string[]>;

export const decideLabel = (type: CatalogueType): string => translate(catalogue[type][0]);

export const decideImage = (type: CatalogueType): PictureName => catalogue[type][1];

export function decideHeader(type: CatalogueType): string | undefined {
  const header = catalogue[type][2];
  return header && translate(header);
}
