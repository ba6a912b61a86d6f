/*
 * Shows one of two bands in the side menu, chosen by loggedIn from the loyalty slice. A guest gets
 * a login and a signup button; a member gets a badge with the name, which opens the member area,
 * and a logout icon. Logging out isn't done here: the icon just calls onLogOut, and the parent
 * decides what follows.
 */
import { StyleSheet, View } from 'react-native';
import type { MenuNavigation } from '../app/MainDrawerNavigation';
import { screenRoutes } from '../store/screenRoutes';
import { useSlices } from '../store/useStore';
import { translate } from '../texts/localization';
import { Button } from '../ui/Button';
import { CustomText } from '../ui/CustomText';
import { GradientButton } from '../ui/GradientButton';
import { GradientFace } from '../ui/GradientFace';
import { sizes } from '../ui/normalizeSize';
import { PictureButton } from '../ui/PictureButton';
import { customColors, flexHelper } from '../ui/styleUtils';
import { initialsOf } from './initialsOf';
import { MemberBadge } from './MemberBadge';

const { LOGIN_NAVIGATOR, LOGIN_SCREEN, REGISTER_SCREEN } = screenRoutes;

type Props = { navigation: MenuNavigation; onLogOut: () => void };

/** The menu's band for the member, or the ways to become one */
export function MenuAccount({ navigation, onLogOut }: Props) {
  const { loggedIn, memberData } = useSlices(({ loyalty }) => ({
    loggedIn: loyalty.loggedIn,
    memberData: loyalty.memberData,
  }));
  // Shared by the guest's login button and the member's name: both go to LOGIN_NAVIGATOR without
  // naming a screen inside it.
  const openMemberArea = () => navigation.navigate(LOGIN_NAVIGATOR);

  // Signup has to name its target level by level, as React Navigation passes screen and params
  // down one navigator at a time: LOGIN_NAVIGATOR opens LOGIN_SCREEN, which is in turn told to
  // show REGISTER_SCREEN.
  if (!loggedIn)
    return (
      <View style={styles.guest}>
        <View style={flexHelper.flex}>
          <GradientButton
            isOval
            fontSize={12}
            paddingHorizontal={sizes.ns_4}
            label={translate('side_drawer_login')}
            textColor={customColors.white}
            onPress={openMemberArea}
          />
        </View>
        <View style={flexHelper.flex}>
          <GradientButton
            isOval
            isWhiteBackground
            fontSize={12}
            paddingHorizontal={sizes.ns_4}
            label={translate('side_drawer_signup')}
            onPress={() =>
              navigation.navigate(LOGIN_NAVIGATOR, { screen: LOGIN_SCREEN, params: { screen: REGISTER_SCREEN } })
            }
          />
        </View>
      </View>
    );

  // filter(Boolean) drops a missing part before joining, so "Mia" without a surname stays "Mia",
  // with no space after it.
  const name = [memberData.givenName, memberData.surname].filter(Boolean).join(' ');
  // The logout icon stands beside the person button, not inside it, so pressing it doesn't open
  // the member area as well.
  return (
    <GradientFace style={styles.member}>
      <Button onPress={openMemberArea} style={styles.person}>
        <MemberBadge initials={initialsOf(memberData)} size={30} fontSize={11} isWhite />
        <CustomText
          label={name.toUpperCase()}
          fontWeight="bold"
          numberOfLines={1}
          style={[flexHelper.whiteText, flexHelper.flex]}
        />
      </Button>
      <PictureButton
        name="qvx_ic_logout"
        size={sizes.ns_20}
        color={customColors.white}
        label={translate('logout_logout')}
        onPress={onLogOut}
      />
    </GradientFace>
  );
}

/**
 * person takes the width that the logout icon leaves, and with numberOfLines at 1 a long name is
 * cut short instead of pushing the icon out.
 */
const styles = StyleSheet.create({
  guest: { flexDirection: 'row', gap: sizes.ns_8, paddingHorizontal: sizes.ns_15, paddingVertical: sizes.ns_14 },
  member: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_14,
    paddingHorizontal: sizes.ns_15,
    paddingVertical: sizes.ns_12,
  },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10 },
});
