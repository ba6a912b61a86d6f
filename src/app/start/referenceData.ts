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

/**
 * The gateway's list as a table. Of two limits for the same travellers the later one holds. An age that it doesn't say is
 * the usual one.
 */
export function generateAgeLimits(list: GatewayParameters['ageLimits'] = [], usual: AgeLimits = {}): AgeLimits {
  const ages: AgeLimits = {};
  for (const { passengerType, limits = [] } of list) {
    for (const { sector, min, max } of limits) {
      const known = ages[passengerType]?.[sector];
      const standing = known ?? usual[passengerType]?.[sector];
      const lower = min?.age ?? standing?.min;
      // Where the earlier one has no lower limit, its upper one stays
      const upper = known?.max && !known.min ? known.max : (max?.age ?? standing?.max);
      if (lower === undefined || upper === undefined) continue;
      ages[passengerType] = { ...ages[passengerType], [sector]: { min: lower, max: upper } };
    }
  }
  return ages;
}
