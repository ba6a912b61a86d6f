import { useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { useActions, useSlices } from '../store/useStore';
import { InfoModal } from '../ui/InfoModal';
import { LoadingModal } from '../ui/LoadingModal';
import { customColors, isAndroid } from '../ui/styleUtils';
import { useKitFonts } from '../ui/useKitFonts';
import { LocalNotificationRefHolder } from './LocalNotificationRefHolder';
import { NotificationBanner } from './NotificationBanner';
import { RootStack } from './RootStack';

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

/** What every screen shows its messages and waits with. Each modal tells when it has gone: workflows wait for that. */
function SharedOverlays() {
  const { loading, text, isVisible, type } = useSlices(({ initial }) => ({
    loading: initial.loading,
    text: initial.mainInfoModalText,
    isVisible: initial.mainInfoModalVisibility,
    type: initial.mainInfoModalType,
  }));
  const { setOnLoadingDone, showHideMainInfoModal, firebaseHandleNotificationUserInteraction } = useActions();
  return (
    <>
      <InfoModal
        loadingVisibility={loading}
        text={text}
        type={type}
        isVisible={isVisible}
        closeModal={() => showHideMainInfoModal('', false, '')}
        onModalHide={setOnLoadingDone}
      />
      <LoadingModal loading={loading} setOnLoadingDone={setOnLoadingDone} />
      <NotificationBanner
        ref={LocalNotificationRefHolder.setLocalNotificationRef}
        onPress={firebaseHandleNotificationUserInteraction}
      />
    </>
  );
}

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: customColors.mainBlue } });
