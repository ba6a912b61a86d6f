import { appendFile, copyFile, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
  withMainActivity,
  withMainApplication,
} from 'expo/config-plugins';

/** A template that has changed ends the build here, and not on a traveller's phone. */
function replaced(source: string, part: string, replacement: string): string {
  if (source.includes(replacement)) return source;
  if (!source.includes(part)) throw new Error(`The Android project has changed, and lacks:\n${part}`);
  return source.replace(part, () => replacement);
}

/**
 * Android may end the app in the background, and then brings it back with the link or message that once opened it: that
 * would open again. A new one comes before the app's script runs: it has to take the old one's place, or it's lost.
 */
const withNewestIntent: ConfigPlugin = (config) =>
  withMainActivity(config, (activity) => {
    const { modResults } = activity;
    const start = '    super.onCreate(null)\n  }\n';
    modResults.contents = replaced(
      replaced(
        modResults.contents,
        'import android.os.Bundle\n',
        'import android.content.Intent\nimport android.os.Bundle\n',
      ),
      start,
      `    val isFromRecentApps = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromRecentApps) setIntent(Intent(Intent.ACTION_MAIN))
${start}
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
    );
    return activity;
  });

/** The app's texts don't follow the phone's font size. When that changes, Android would start the app afresh. */
const withOwnFontSize: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults);
    const changes = new Set(activity['android:configChanges']?.split('|')).add('fontScale').add('fontWeightAdjustment');
    activity['android:configChanges'] = [...changes].join('|');
    return manifest;
  });

/** `WebPages.kt` lies in a package of its own, and so needs no place that follows the app's name. */
const withOwnWebPages: ConfigPlugin = (config) =>
  withMainApplication(withFiles(config), (application) => {
    const { modResults } = application;
    modResults.contents = replaced(modResults.contents, '// add(MyReactNativePackage())', 'add(quilvara.WebPages())');
    return application;
  });

const withFiles: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    async (project) => {
      const from = (name: string) => join(project.modRequest.projectRoot, 'androidProject', name);
      const app = join(project.modRequest.platformProjectRoot, 'app');
      await copyFile(from('WebPages.kt'), join(app, 'src/main/java/WebPages.kt'));
      const rules = join(app, 'proguard-rules.pro');
      const kept = await readFile(from('keptNames.pro'), 'utf8');
      if (!(await readFile(rules, 'utf8')).includes(kept)) await appendFile(rules, kept);
      return project;
    },
  ]);

/** What the written Android project needs beyond Expo's settings */
export const withAndroidProject = (config: ExpoConfig): ExpoConfig =>
  withOwnWebPages(withOwnFontSize(withNewestIntent(config)));
