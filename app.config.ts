import type { ConfigContext, ExpoConfig } from 'expo/config';
import { withAndroidProject } from './androidProject/withAndroidProject.ts';
import { settings } from './src/platform/settings.ts';

const { hosts, peers } = settings;

/** What opens the app on a phone: short links, and the airline's booking page, to which they lead */
const links = [new URL('/l/', hosts.links), new URL(peers.bookingEntryPath, hosts.gateway)];

/** Apple reads the purposes in the app's own list; each language's words take their place on the phone. */
const purposesOf = ({ locales }: Partial<ExpoConfig>): Record<string, string> =>
  typeof locales?.en === 'object' ? locales.en.ios : {};

/** What a phone's build takes from the settings. All else lies in app.json. */
const appConfig = ({ config }: ConfigContext): Partial<ExpoConfig> => ({
  ...config,
  ios: {
    ...config.ios,
    infoPlist: { ...config.ios?.infoPlist, ...purposesOf(config) },
    associatedDomains: [...new Set(links.map(({ hostname }) => `applinks:${hostname}`))],
  },
  android: {
    ...config.android,
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE || undefined,
    intentFilters: links.map(({ protocol, hostname, port, pathname }) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: { scheme: protocol.replace(':', ''), host: hostname, ...(port && { port }), pathPrefix: pathname },
    })),
  },
});

export default (context: ConfigContext): ExpoConfig => withAndroidProject(appConfig(context) as ExpoConfig);
