import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { translate } from '../../texts/localization';
import { CustomButton } from '../../ui/CustomButton';
import { CustomText, runningLine } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Carousel } from '../../ui/page/Carousel';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper, isTablet } from '../../ui/styleUtils';
import { MovingMap } from './MovingMap';
import { WelcomeFrame } from './WelcomeFrame';

const benefits = ['guest_subDefinition', 'guest_subDefinition2', 'guest_subDefinition3'] as const;
const first = 1;

/** Welcomes a traveller who isn't signed in: as a member, as one to be, or as a guest. */
export function GuestScreen({ navigation }: { navigation: Navigation }) {
  const [activeSlide, setActiveSlide] = useState(first);
  const [isLeft, setIsLeft] = useState(false);
  // It stays beneath whatever opens over it
  const isFocused = useIsFocused();
  const { height } = useWindowDimensions();

  return (
    <WelcomeFrame>
      <View style={styles.band}>
        <MovingMap height={isTablet ? normalizeSize(300) : height / 2.4} isStopping={isLeft} />
      </View>
      <View style={styles.foreground}>
        <Picture name="qvx_img_plane" style={flexHelper.flex} />
        <CustomText
          label={translate('guest_welcome')}
          fontSize={15}
          fontWeight="bold"
          accessibilityRole="header"
          style={styles.text}
        />
        <View style={styles.benefits}>
          <Carousel
            pages={benefits}
            firstIndex={first}
            onSettle={setActiveSlide}
            interval={isFocused ? 3000 : undefined}
            renderPage={(key) => <CustomText label={translate(key)} style={[styles.text, styles.benefit]} />}
          />
        </View>
        <View style={styles.dots} aria-hidden>
          {benefits.map((key, index) => (
            <View key={key} style={[styles.dot, index !== activeSlide && styles.restingDot]} />
          ))}
        </View>
        <View style={styles.buttons}>
          <CustomButton
            label={translate('guest_login')}
            isWhiteBackground
            onPress={() => navigation.navigate(screenRoutes.LOGIN_SCREEN)}
          />
          <CustomButton
            label={translate('guest_signup')}
            isWhiteBackground
            onPress={() => navigation.navigate(screenRoutes.REGISTER_SCREEN)}
          />
          <CustomButton
            label={translate('guest_notnow')}
            textColor={customColors.white}
            withBorder
            onPress={() => {
              setIsLeft(true);
              navigation.navigate(screenRoutes.MAIN_DRAWER_NAVIGATION_SCREEN);
            }}
          />
        </View>
      </View>
    </WelcomeFrame>
  );
}

const styles = StyleSheet.create({
  band: { flex: 1, paddingTop: sizes.ns_24 },
  foreground: {
    position: 'absolute',
    top: isTablet ? normalizeSize(-90) : sizes.ns_20,
    left: 0,
    right: 0,
    bottom: 0,
  },
  text: { color: customColors.white, textAlign: 'center' },
  benefits: { marginTop: sizes.ns_8 },
  benefit: { lineHeight: runningLine(12), marginHorizontal: sizes.ns_30 },
  dots: { flexDirection: 'row', justifyContent: 'center', marginVertical: sizes.ns_18 },
  dot: { width: 6, height: 6, marginHorizontal: 2, borderRadius: 3, backgroundColor: 'rgba(255, 255, 255, 0.92)' },
  restingDot: { opacity: 0.4, transform: [{ scale: 0.6 }] },
  buttons: { gap: sizes.ns_10, paddingHorizontal: sizes.ns_24, paddingBottom: sizes.ns_24 },
});
