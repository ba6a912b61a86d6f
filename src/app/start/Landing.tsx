import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { LoaderAnimation } from '../../ui/overlays/LoaderAnimation';
import { saysLoading } from '../../ui/overlays/saysLoading';
import { Guarded, nothing } from '../../ui/page/Guarded';
import { flexHelper } from '../../ui/styleUtils';
import { MaintenanceModal } from './MaintenanceModal';
import { useOpeningFilm } from './OpeningFilm';
import { VersionCheckModal } from './VersionCheckModal';

/** The first screen, with the opening film behind it: the launch begins when that has ended. */
export function Landing({ navigation }: { navigation: Navigation }) {
  const { appLaunchLoading, ...gates } = useSlices(({ initial }) => ({
    appLaunchLoading: initial.appLaunchLoading,
    isVersionCheckModalOpen: initial.isVersionCheckModalOpen,
    maintenance: initial.maintenance,
  }));
  const { initialAppLaunchOperations, initialPressedLater } = useActions();

  const { ended, close } = useOpeningFilm();
  const [launch] = useState(() => () => initialAppLaunchOperations(navigation));
  useEffect(() => {
    ended.then(launch);
    return close;
  }, [ended, close, launch]);

  return (
    <View style={flexHelper.flex}>
      {appLaunchLoading && (
        <View {...saysLoading()} style={styles.loader}>
          <LoaderAnimation size={normalizeSize(100)} />
        </View>
      )}
      <Guarded instead={nothing}>
        <Greeting />
      </Guarded>
      <VersionCheckModal
        isVisible={gates.isVersionCheckModalOpen}
        pressedLater={() => initialPressedLater(navigation)}
      />
      <MaintenanceModal maintenance={gates.maintenance} />
    </View>
  );
}

function Greeting() {
  const { givenName, surname } = useSlices(({ loyalty }) => loyalty.personalInfoValidationModel);
  if (givenName.value === '') return null;
  return (
    <View style={styles.greeting}>
      <Line text={translate('landing_page_hello')} />
      <Line text={`${givenName.value} ${surname.value}`} />
    </View>
  );
}

const Line = ({ text }: { text: string }) => (
  <CustomText label={text} fontSize={20} fontWeight="light" style={[flexHelper.whiteText, flexHelper.centerText]} />
);

const styles = StyleSheet.create({
  loader: { position: 'absolute', bottom: sizes.ns_24, alignSelf: 'center' },
  greeting: { position: 'absolute', bottom: 0, left: 0, right: 0, paddingVertical: sizes.ns_12 },
});
