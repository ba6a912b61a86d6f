import type { SpecialRequestItem } from '../../gateway/bookingRecord';
import type { SsrContent } from '../../gateway/contentRecords';
import { appConstants } from '../../store/appConstants';
import type { TextKey } from '../../texts/enTranslations';
import { translate, withColon } from '../../texts/localization';

const { SEAT, BAG, PET, CATERING, SPEQ, VIP } = appConstants.SSR_GROUP_NAMES;

const explained: Partial<Record<string, TextKey>> = { [SEAT]: 'ssr_info_seat', [BAG]: 'ssr_info_bag' };
const worded = new Set<string>([PET, CATERING, SPEQ, VIP]);
const named: Partial<Record<string, TextKey>> = {
  CBAG: 'price_modal_CBAG',
  WCHR: 'ssr_wchr_support',
  WCHS: 'ssr_wchs_support',
  WCHC: 'ssr_wchc_support',
  BLND: 'ssr_blind_support',
  DEAF: 'ssr_deaf_support',
};
/** What a fare bundle holds is told with the fare */
const bundles = new Set(['BNDL', 'BPNY']);

type Service = Pick<SpecialRequestItem, 'code' | 'group' | 'explanation'>;

function wordsFor({ code, group, explanation }: Service, content: SsrContent): string | undefined {
  const explainedAs = explained[group];
  if (explainedAs) {
    const text = translate(explainedAs);
    return explanation ? `${withColon(text)} ${explanation}` : text;
  }
  if (worded.has(group)) {
    const texts = content[group]?.ssrContentList;
    return texts ? texts[code]?.ssrText : explanation;
  }
  const name = named[code];
  return name && translate(name);
}

/** A passenger's services on a flight in one line, such as "SEAT: 12A - BAG: 20KG" */
export const servicesText = (services: readonly Service[] | undefined, content: SsrContent): string =>
  (services ?? [])
    .filter(({ code }) => !bundles.has(code))
    .map((service) => wordsFor(service, content))
    .filter(Boolean)
    .join(' - ')
    .toUpperCase();
