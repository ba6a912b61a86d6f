import { serviceCall, type Visit } from '../desk/Call.ts';
import { oneOf } from '../desk/shapes.ts';
import type { Language } from '../network/World.ts';
import { type Content, changeTimes } from './content.ts';
import { shortenLink } from './links.ts';

const languageOf = oneOf('en', 'fr');

/** What only names a path lies on the host that was called. */
const withHost = (what: unknown, host: string): string => JSON.stringify(what).replaceAll('"/web/', `"${host}/web/`);

type Kind = { [Name in keyof Content]: Content[Name] extends Record<Language, unknown> ? Name : never }[keyof Content];

/** The language stands in the path, or in the query under the given name. */
const read =
  (kind: Kind, queryName?: string) =>
  ({ airline: { content }, path, query, host }: Visit) => {
    const name = queryName ?? 'language';
    const language = languageOf(queryName ? query.get(queryName) : path.language, name);
    return withHost(content[kind][language], host);
  };

export const contentCalls = [
  serviceCall('getApiChangesTime', 'GET', '/web/api/changes', ({ airline }) => changeTimes(airline.content)),
  serviceCall('getCMSTranslations', 'GET', '/web/api/property-file/mobile/{language}', read('translations')),
  serviceCall('getCampaigns', 'GET', '/web/api/campaigns/{language}', read('campaigns')),
  serviceCall('getBundleData', 'GET', '/web/api/bundle/{language}', read('bundles')),
  serviceCall('getSsr', 'GET', '/web/api/ssr', read('services', 'lang')),
  serviceCall('getPortNamesByLang', 'GET', '/web/api/port-names', read('portNames', 'locale')),
  serviceCall('getWebviewContent', 'GET', '/web/api/page', read('pages', 'lang')),
  serviceCall('getPointsOfSale', 'GET', '/web/api/pointsofsale/{language}', read('offices')),
  serviceCall('shortenLink', 'POST', '/l', shortenLink, { key: 'none' }),
];
