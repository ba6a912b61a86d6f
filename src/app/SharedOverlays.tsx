import { useActions, useSlices } from '../store/useStore';
import { InfoModal } from '../ui/overlays/InfoModal';
import { LoadingModal } from '../ui/overlays/LoadingModal';
import { Guarded, nothing } from '../ui/page/Guarded';
import { LocalNotificationRefHolder } from './messages/LocalNotificationRefHolder';
import { NotificationBanner } from './messages/NotificationBanner';
import { VersionCheckModal } from './start/VersionCheckModal';

/**
 * What all flows share: messages and the loader. Each modal tells when it has gone: workflows that hid it
 * wait for that.
 */
export function SharedOverlays() {
  const { loading, text, isVisible, type, isUpdateOffered } = useSlices(({ initial }) => ({
    // While the app opens, the landing screen asks
    isUpdateOffered: initial.isVersionCheckModalOpen && !initial.appLaunchLoading,
    loading: initial.loading,
    text: initial.mainInfoModalText,
    isVisible: initial.mainInfoModalVisibility,
    type: initial.mainInfoModalType,
  }));
  const { setOnLoadingDone, showHideMainInfoModal, firebaseHandleNotificationUserInteraction, closeVersionCheck } =
    useActions();
  return (
    <>
      <Guarded instead={nothing}>
        <InfoModal
          loadingVisibility={loading}
          text={text}
          type={type}
          isVisible={isVisible}
          closeModal={showHideMainInfoModal}
          onModalHide={setOnLoadingDone}
        />
      </Guarded>
      <VersionCheckModal isVisible={isUpdateOffered} pressedLater={closeVersionCheck} />
      <LoadingModal loading={loading} setOnLoadingDone={setOnLoadingDone} />
      <Guarded instead={nothing}>
        <NotificationBanner
          ref={LocalNotificationRefHolder.setLocalNotificationRef}
          onPress={firebaseHandleNotificationUserInteraction}
        />
      </Guarded>
    </>
  );
}
