import type { Currency, GatewayParameters } from '../../gateway/contentRecords';
import { isList } from '../../platform/storage';
import { appLanguages, type ByLanguage } from '../../texts/appLanguages';
import { translate } from '../../texts/localization';
import type { AgeLimits, InitialState } from '../initialSlice';

const languageNames: ByLanguage<string> = { en: 'English', fr: 'French' };

export const languageList = appLanguages.map((code) => ({ code: code.toUpperCase(), name: languageNames[code] }));

export const modifyCurrencyList = (currencies: Currency[]): Currency[] =>
  [...currencies].sort((one, other) => (one.code < other.code ? -1 : Number(one.code > other.code)));

type TripTypes = InitialState['tripTypeList'];

export const modifyTripTypeList = (types: TripTypes[number]['value'][]): TripTypes =>
  types.map((value) => ({ value, label: translate(`search_${value.toLowerCase()}`) }));

/**
 * The gateway's list as a table. Of two limits for the same travellers the later one holds. What it doesn't say is as
 * usual.
 */
export function generateAgeLimits(list: GatewayParameters['ageLimits'] = [], usual: AgeLimits = {}): AgeLimits {
  const ages = { ...usual };
  const said = new Set<unknown>();
  for (const { passengerType, limits } of isList(list) ? list : []) {
    for (const { sector, min, max } of isList(limits) ? limits : []) {
      const standing = ages[passengerType]?.[sector];
      const known = said.has(standing) ? standing : undefined;
      const lower = min?.age ?? standing?.min;
      // Where the earlier one has no lower limit, its upper one stays
      const upper = known?.max && !known.min ? known.max : (max?.age ?? standing?.max);
      if (lower === undefined || upper === undefined) continue;
      const limit = { min: lower, max: upper };
      said.add(limit);
      ages[passengerType] = { ...ages[passengerType], [sector]: limit };
    }
  }
  return ages;
}
