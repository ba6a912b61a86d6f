import { useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { useActions, useSlices } from '../store/useStore';
import { customColors, isAndroid } from '../ui/styleUtils';
import { useKitFonts } from '../ui/useKitFonts';
import { RootStack } from './RootStack';
import { SharedOverlays } from './SharedOverlays';

/** Stays a plain ground until the language is decided, since no screen can say a word before. */
export function AppRoot() {
  const { appCanLaunch } = useSlices(({ initial }) => ({ appCanLaunch: initial.appCanLaunch }));
  const { initialLanguageOperations } = useActions();
  useEffect(() => {
    initialLanguageOperations();
  }, [initialLanguageOperations]);
  const canWrite = useKitFonts();

  if (!appCanLaunch || !canWrite) return <View style={styles.ground} />;
  return (
    <SafeAreaProvider>
      <StatusBar barStyle={isAndroid ? 'light-content' : 'default'} animated />
      {/* Android draws its bars over the app. No screen leaves room for them, so the ground shows there. */}
      <SafeAreaView edges={isAndroid ? ['top', 'bottom'] : []} style={styles.ground}>
        <RootStack />
      </SafeAreaView>
      <SharedOverlays />
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: customColors.mainBlue } });
