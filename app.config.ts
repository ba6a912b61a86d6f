import type { ConfigContext, ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest, withMainActivity } from 'expo/config-plugins';
import { settings } from './src/platform/settings.ts';

const { hosts, peers } = settings;

/** What opens the app on a phone: short links, and the airline's booking page, to which they lead */
const links = [new URL('/l/', hosts.links), new URL(peers.bookingEntryPath, hosts.gateway)];

/** Apple reads the purposes in the app's own list; each language's words take their place on the phone. */
const purposesOf = ({ locales }: Partial<ExpoConfig>): Record<string, string> =>
  typeof locales?.en === 'object' ? locales.en.ios : {};

/**
 * Android may end the app in the background, and then brings it back with the link or message that once opened it: that
 * would open again. A new one comes before the app's script runs: it has to take the old one's place, or it's lost.
 */
const withNewestIntent = (config: ExpoConfig): ExpoConfig =>
  withMainActivity(config, (activity) => {
    const { contents } = activity.modResults;
    if (contents.includes('onNewIntent')) return activity;
    const start = '    super.onCreate(null)\n  }\n';
    if (!contents.includes(start)) throw new Error('MainActivity starts in another way than it did');
    activity.modResults.contents = contents
      .replace(
        start,
        `    val isFromRecentApps = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromRecentApps) setIntent(Intent(Intent.ACTION_MAIN))
${start}
  override fun onNewIntent(intent: Intent) {
    if (intent.data != null) setIntent(intent)
    super.onNewIntent(intent)
  }
`,
      )
      .replace('import android.os.Bundle\n', 'import android.content.Intent\n$&');
    return activity;
  });

/** The app's texts don't follow the phone's font size. When that changes, Android would start the app afresh. */
const withOwnFontSize = (config: ExpoConfig): ExpoConfig =>
  withAndroidManifest(config, (manifest) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults);
    const changes = new Set(activity['android:configChanges']?.split('|')).add('fontScale').add('fontWeightAdjustment');
    activity['android:configChanges'] = [...changes].join('|');
    return manifest;
  });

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

export default (context: ConfigContext): ExpoConfig =>
  withOwnFontSize(withNewestIntent(appConfig(context) as ExpoConfig));
