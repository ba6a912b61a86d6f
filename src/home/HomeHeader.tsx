/*
 * Draws the home screen's header from two facts in the loyalty slice: whether someone is logged
 * in, and their initials. With a login the right side shows the initials on a disc, otherwise a
 * plain user icon, and both lead to LOGIN_NAVIGATOR. The menu icon dispatches a drawer action
 * instead of navigating. The constants below the component work out touch areas and side widths;
 * they are set while the module loads, before a first render reads them.
 */
import { DrawerActions } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '../store/navigationRef';
import { screenRoutes } from '../store/screenRoutes';
import { useSlices } from '../store/useStore';
import { translate } from '../texts/localization';
import { Button, thumb } from '../ui/Button';
import { normalizeSize, sizes } from '../ui/normalizeSize';
import { PictureButton } from '../ui/PictureButton';
import { HeaderBar } from '../ui/page/HeaderBar';
import { Picture } from '../ui/pictures/Picture';
import { initialsOf } from './initialsOf';
import { MemberBadge } from './MemberBadge';

/** The home screen's top bar: the menu, the mark, the member and the messages */
export const HomeHeader = memo(function HomeHeader({ navigation }: { navigation: Navigation }) {
  const { loggedIn, initials } = useSlices(({ loyalty }) => ({
    loggedIn: loyalty.loggedIn,
    initials: initialsOf(loyalty.memberData).toUpperCase(),
  }));
  const openAccount = () => navigation.navigate(screenRoutes.LOGIN_NAVIGATOR);
  // The spoken label joins the profile text and the initials: "Profile" and "AB" give "Profile
  // AB". Without initials the join leaves a space at the end, which trim takes off.
  return (
    <HeaderBar
      leftComponent={() => (
        <View style={styles.left}>
          <PictureButton
            name="qvx_ic_sidemenu"
            size={sizes.ns_16}
            label={translate('spoken_menu')}
            onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
          />
        </View>
      )}
      centerComponent={() => (
        <Picture name="logo_quilvara" width={normalizeSize(100)} height={normalizeSize(40)} label="Quilvara" />
      )}
      rightComponent={() => (
        <View style={styles.right}>
          {loggedIn ? (
            <Button
              accessibilityLabel={[translate('spoken_profile'), initials].join(' ').trim()}
              onPress={openAccount}
              style={styles.badge}
            >
              <MemberBadge initials={initials} size={disc} fontSize={9} />
            </Button>
          ) : (
            <PictureButton
              name="qvx_ic_user"
              size={sizes.ns_20}
              label={translate('spoken_profile')}
              onPress={openAccount}
            />
          )}
          <PictureButton
            name="qvx_ic_notification"
            size={sizes.ns_20}
            label={translate('spoken_notifications')}
            onPress={() => navigation.navigate(screenRoutes.NOTIFICATION_SCREEN_NAVIGATION)}
          />
        </View>
      )}
    />
  );
});

/**
 * Unscaled, because MemberBadge runs its size through normalizeSize itself. The sums below
 * therefore scale it on their own; a scaled value here would be enlarged twice.
 */
const disc = 25;
/** A thumb finds each of two buttons side by side */
const gap = thumb - sizes.ns_20;
/**
 * What the disc lacks to a full thumb, halved for its two sides: were thumb 45 and the disc drawn
 * at 25, air would be 10. Math.max keeps the padding from turning negative once the scaled disc
 * outgrows thumb.
 */
const air = Math.max(0, (thumb - normalizeSize(disc)) / 2);
/** The mark stands in the middle. */
const side = normalizeSize(disc) + gap + sizes.ns_20 + sizes.ns_12;

/**
 * Both sides take the same width, although the left holds a single icon: the mark's middle place
 * rests on that balance. The badge adds air as padding and takes it back as negative margin, so
 * its touch area grows while its neighbours stay put.
 */
const styles = StyleSheet.create({
  left: { width: side, alignItems: 'flex-start', paddingLeft: normalizeSize(15) },
  right: {
    width: side,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap,
    paddingRight: sizes.ns_12,
  },
  badge: { padding: air, margin: -air, borderRadius: 100 },
});
