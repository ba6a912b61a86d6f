import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import splashVideo from '../../assets/videos/quilva_splash.mp4';
import { splashScreen } from '../../platform/splashScreen';
import { VideoOnce } from '../../platform/VideoOnce';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { LoaderAnimation } from '../../ui/overlays/LoaderAnimation';
import { customColors, flexHelper } from '../../ui/styleUtils';
import type { Navigation } from '../navigationRef';
import { MaintenanceModal } from './MaintenanceModal';
import { VersionCheckModal } from './VersionCheckModal';

/** The video takes 2.6 seconds. Where it hangs, nobody waits for it. */
const videoLimit = 4000;

/** The first screen: the launch begins when its video has ended. */
export function Landing({ navigation }: { navigation: Navigation }) {
  const { appLaunchLoading, member, ...gates } = useSlices(({ initial, loyalty }) => ({
    appLaunchLoading: initial.appLaunchLoading,
    isVersionCheckModalOpen: initial.isVersionCheckModalOpen,
    maintenance: initial.maintenance,
    member: loyalty.personalInfoValidationModel,
  }));
  const { initialAppLaunchOperations, initialPressedLater } = useActions();

  // Whichever comes first begins the launch: the video's end, its failure or the time limit
  const [launch] = useState(() => {
    let hasBegun = false;
    return () => {
      if (!hasBegun) initialAppLaunchOperations(navigation);
      hasBegun = true;
    };
  });
  useEffect(() => {
    splashScreen.hide();
    const limit = setTimeout(launch, videoLimit);
    return () => clearTimeout(limit);
  }, [launch]);

  return (
    <View style={styles.screen}>
      <VideoOnce source={splashVideo} onDone={launch} />
      {appLaunchLoading && (
        <View
          accessible
          accessibilityRole="progressbar"
          accessibilityLabel={translate('spoken_loading')}
          style={styles.loader}
        >
          <LoaderAnimation size={normalizeSize(100)} />
        </View>
      )}
      {member.givenName.value !== '' && (
        <View style={styles.greeting}>
          <Line text={translate('landing_page_hello')} />
          <Line text={`${member.givenName.value} ${member.surname.value}`} />
        </View>
      )}
      <VersionCheckModal
        isVisible={gates.isVersionCheckModalOpen}
        pressedLater={() => initialPressedLater(navigation)}
      />
      <MaintenanceModal maintenance={gates.maintenance} />
    </View>
  );
}

const Line = ({ text }: { text: string }) => (
  <CustomText label={text} fontSize={20} fontWeight="light" style={[flexHelper.whiteText, flexHelper.centerText]} />
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: customColors.mainBlue },
  loader: { position: 'absolute', bottom: sizes.ns_24, alignSelf: 'center' },
  greeting: { position: 'absolute', bottom: 0, left: 0, right: 0, paddingVertical: sizes.ns_12 },
});
