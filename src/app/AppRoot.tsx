import { useEffect } from 'react';
import { StatusBar } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { setPageLanguage } from '../platform/pageLanguage';
import { useActions, useSlices } from '../store/useStore';
import { flexHelper, isAndroid } from '../ui/styleUtils';
import { useKitFonts } from '../ui/useKitFonts';
import { RootStack } from './RootStack';
import { SharedOverlays } from './SharedOverlays';
import { PassesAtStart } from './start/PassesAtStart';

/**
 * Leaves the film alone until the language is decided, since no screen can say a word before. Only boarding passes don't
 * wait.
 */
export function AppRoot() {
  const { appCanLaunch, language } = useSlices(({ initial }) => ({
    appCanLaunch: initial.appCanLaunch,
    language: initial.defaultLanguage,
  }));
  const { initialLanguageOperations } = useActions();
  useEffect(() => {
    initialLanguageOperations();
  }, [initialLanguageOperations]);
  useEffect(() => {
    if (language) setPageLanguage(language);
  }, [language]);
  const canWrite = useKitFonts();

  if (!canWrite) return null;
  return (
    <SafeAreaProvider>
      <PassesAtStart>
        {appCanLaunch && (
          <>
            <StatusBar barStyle={isAndroid ? 'light-content' : 'default'} animated />
            {/* Android draws its bars over the app. No screen leaves room for them, so the ground shows there. */}
            <SafeAreaView edges={isAndroid ? ['top', 'bottom'] : []} style={flexHelper.flex}>
              <RootStack />
            </SafeAreaView>
            <SharedOverlays />
          </>
        )}
      </PassesAtStart>
    </SafeAreaProvider>
  );
}
