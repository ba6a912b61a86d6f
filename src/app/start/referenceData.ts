import type { Currency, GatewayParameters } from '../../gateway/contentRecords';
import { translate } from '../../texts/localization';
import type { AgeLimits, InitialState } from '../initialSlice';

export const languageList = [
  { code: 'EN', name: 'English' },
  { code: 'FR', name: 'French' },
];

export const modifyCurrencyList = (currencies: Currency[]): Currency[] =>
  [...currencies].sort((one, other) => (one.code < other.code ? -1 : Number(one.code > other.code)));

type TripTypes = InitialState['tripTypeList'];

export const modifyTripTypeList = (types: TripTypes[number]['value'][]): TripTypes =>
  types.map((value) => ({ value, label: translate(`search_${value.toLowerCase()}`) }));

/** The gateway's list as a table. Of two limits for the same travellers the later one holds. */
export function generateAgeLimits(list: GatewayParameters['ageLimits'] = []): AgeLimits {
  const ages: AgeLimits = {};
  for (const { passengerType, limits } of list) {
    for (const { sector, min, max } of limits) {
      const known = ages[passengerType]?.[sector];
      // Unless the earlier one has no lower limit: then its upper one stays
      const upper = known?.max && !known.min ? known.max : max.age;
      ages[passengerType] = { ...ages[passengerType], [sector]: { min: min.age, max: upper } };
    }
  }
  return ages;
}
