import { View } from 'react-native';
import type { MenuNavigation } from '../app/MainDrawerNavigation';
import { screenRoutes } from '../app/screenRoutes';
import { translate } from '../texts/localization';
import { CustomText } from '../ui/CustomText';
import { sizes } from '../ui/normalizeSize';

/** Stands where the menu will be. */
export const SideDrawerContent = ({ navigation }: { navigation: MenuNavigation }) => (
  <View style={{ gap: sizes.ns_24, padding: sizes.ns_24 }}>
    <CustomText label={translate('side_drawer_home')} onPress={navigation.closeDrawer} />
    <CustomText
      label={translate('side_drawer_timetable')}
      onPress={() => navigation.navigate(screenRoutes.TIMETABLE_NAV)}
    />
    <CustomText label={translate('drawer_settings')} onPress={() => navigation.navigate('SettingScreen')} />
  </View>
);
