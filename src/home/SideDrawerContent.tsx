import { useDrawerStatus } from '@react-navigation/drawer';
import { memo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { MenuNavigation } from '../app/MainDrawerNavigation';
import type { CmsPage } from '../gateway/contentRecords';
import { screenRoutes } from '../store/screenRoutes';
import { useActions, useSlices } from '../store/useStore';
import { translate } from '../texts/localization';
import { CustomText } from '../ui/CustomText';
import { normalizeSize, sizes } from '../ui/normalizeSize';
import { BackPressWrapper } from '../ui/page/BackPressWrapper';
import { HeaderBar } from '../ui/page/HeaderBar';
import { Picture } from '../ui/pictures/Picture';
import { flexHelper } from '../ui/styleUtils';
import { DrawerMenuItem } from './DrawerMenuItem';
import { LogoutModal } from './LogoutModal';
import { MenuAccount } from './MenuAccount';

/**
 * The menu beside the home screen. Its navigation opens any route of the main stack and closes the menu. Drawn again as
 * it opens, not at each step of the screens beside it.
 */
export const SideDrawerContent = memo(function SideDrawerContent({ navigation }: { navigation: MenuNavigation }) {
  const { isLogoutModalOpen, cmsWebviewContent } = useSlices(({ loyalty, initial }) => ({
    isLogoutModalOpen: loyalty.isLogoutModalOpen,
    cmsWebviewContent: initial.cmsWebviewContent,
  }));
  const isOpen = useDrawerStatus() === 'open';
  const { lyLogoutOperations, lyShowHideLogoutModal, pointsOfSaleOperations } = useActions();
  const { customerAssistance, contactUs, privacyPolicy } = cmsWebviewContent;

  // The content service may have no such page, or one without an address
  const openPage = (page?: Partial<CmsPage>) => () => {
    if (page?.link) navigation.navigate(screenRoutes.WEBVIEW_SCREEN, { url: page.link, title: page.title });
  };

  return (
    <View style={flexHelper.flex}>
      {/* Only then: the last screen to listen is asked first, and that must not be a closed menu */}
      {isOpen && <BackPressWrapper onBack={navigation.closeDrawer} />}
      <HeaderBar
        onLeftButtonPressed={navigation.closeDrawer}
        centerComponent={() => (
          <Picture name="qvx_logo_quilvara" width={normalizeSize(90)} height={normalizeSize(40)} label="Quilvara" />
        )}
      />
      <MenuAccount navigation={navigation} onLogOut={() => lyShowHideLogoutModal(true)} />
      <ScrollView>
        <DrawerMenuItem label={translate('side_drawer_home')} icon="qvx_home" onPress={navigation.closeDrawer} />
        <DrawerMenuItem
          label={translate('side_drawer_timetable')}
          icon="qvx_ic_calendar"
          onPress={() => navigation.navigate(screenRoutes.TIMETABLE_NAV)}
        />
        <DrawerMenuItem
          label={translate('side_drawer_pointsOfSales')}
          icon="qvx_ic_pointsofsale"
          onPress={() => pointsOfSaleOperations(navigation)}
        />
        <DrawerMenuItem
          label={translate('side_drawer_customerAssistance')}
          icon="qvx_ic_customer"
          onPress={openPage(customerAssistance)}
        />
        <DrawerMenuItem label={translate('drawer_contact_us')} icon="qvx_ic_contact" onPress={openPage(contactUs)} />
        <DrawerMenuItem
          label={translate('drawer_settings')}
          icon="qvx_ic_settings"
          onPress={() => navigation.navigate('SettingScreen')}
        />
        <CustomText
          label={translate('drawer_privacy_policy')}
          fontSize={11}
          fontWeight="light"
          accessibilityRole="link"
          onPress={openPage(privacyPolicy)}
          style={styles.link}
        />
      </ScrollView>
      {isOpen && (
        <LogoutModal
          isVisible={isLogoutModalOpen}
          closeModal={lyShowHideLogoutModal}
          logoutOperations={lyLogoutOperations}
          navigation={navigation}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  link: { alignSelf: 'center', padding: sizes.ns_18, textDecorationLine: 'underline' },
});
