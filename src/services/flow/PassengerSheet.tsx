import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform, ScrollView, StyleSheet, View } from 'react-native';
import type { Money } from '../../gateway/bookingRecord';
import { appConstants } from '../../store/appConstants';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { CountView } from '../../ui/fields/CountView';
import { useSaidChange } from '../../ui/LiveText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { SheetScreen } from '../../ui/overlays/SheetScreen';
import { PictureButton } from '../../ui/PictureButton';
import { BackPressWrapper } from '../../ui/page/BackPressWrapper';
import { Guarded } from '../../ui/page/Guarded';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, customShadowStyle, flexHelper } from '../../ui/styleUtils';
import type { SegmentPassenger } from './segmentPassenger';

type Props = {
  /** Heads the sheet */
  header: ReactNode;
  footerText: string;
  onClosed: () => void;
  children: ReactNode;
};

/** A sheet over a group's screen, on which the passengers choose one after the other */
export function PassengerSheet({ header, footerText, onClosed, children }: Props) {
  const [risen] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(risen, { toValue: 1, duration: 500, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [risen]);
  const translateY = risen.interpolate({ inputRange: [0, 1], outputRange: [24, 0] });
  return (
    <SheetScreen onClosed={onClosed}>
      {(close) => (
        <BackPressWrapper onBack={close}>
          <View style={styles.panel}>
            <View style={styles.header}>
              <Animated.View style={[flexHelper.flex, { opacity: risen }]}>{header}</Animated.View>
              <PictureButton
                name="qvx_ic_cancel_yellow"
                size={sizes.ns_16}
                label={translate('spoken_close')}
                onPress={close}
              />
            </View>
            <ScrollView bounces={false} contentContainerStyle={styles.lines}>
              <Animated.View style={[styles.lineGaps, { transform: [{ translateY }] }]}>
                <Guarded>{children}</Guarded>
              </Animated.View>
            </ScrollView>
            <ScreenFooter visible label={footerText} onPress={close} />
          </View>
        </BackPressWrapper>
      )}
    </SheetScreen>
  );
}

/** As the airline tells it */
export const PlainPrice = ({ price, size = 16 }: { price?: Money; size?: number }) =>
  price && (
    <CustomText label={price.value} fontSize={size} fontWeight="bold" style={styles.price}>
      <CustomText label={` ${price.currency}`} fontSize={10} fontWeight="bold" style={styles.price} />
    </CustomText>
  );

type LineProps = {
  passenger: SegmentPassenger;
  /** What the passenger has: a number of units, or a seat */
  badge?: string;
  /** The buttons */
  children: ReactNode;
};

/** Infants have none. */
export const passengersWithLines = (passengers: readonly SegmentPassenger[] = []) =>
  passengers.flatMap((passenger, passengerIndex) =>
    passenger.passengerType === appConstants.PASSENGER_TYPES.INFT ? [] : [{ passenger, passengerIndex }],
  );

const BADGE = normalizeSize(26);
/** Of a bold capital, in font sizes */
const CAPITAL = 0.8;

/** Names may take two lines, but only break between words. */
function widthInTwoLines(name: string): number {
  const words = name.split(/[\s-]/);
  const lengthOf = (line: string[]) => line.join(' ').length;
  const lines = words.map((_, place) => Math.max(lengthOf(words.slice(0, place)), lengthOf(words.slice(place))));
  return normalizeSize(12) * CAPITAL * Math.min(...lines);
}

/**
 * A passenger and what can be done for them. Names line up, with a badge or without. Buttons that leave a name too little
 * room go below it.
 */
export function PassengerLine({ passenger, badge, children }: LineProps) {
  useSaidChange(badge ?? '');
  const { givenName = '', surname = '', hasInfant } = passenger;
  const name = `${givenName} ${surname}`.toUpperCase();
  const infant = hasInfant ? sizes.ns_16 + sizes.ns_6 : 0;
  return (
    <View style={styles.line}>
      <View style={[styles.person, { flexBasis: BADGE + sizes.ns_8 + widthInTwoLines(name) + infant }]}>
        <View accessibilityLiveRegion="polite" style={styles.badge}>
          {badge && <CountView label={badge} />}
        </View>
        <View style={styles.name}>
          <CustomText label={name} fontWeight="bold" style={styles.nameText} />
          {hasInfant && <Picture name="ic_adultwittinfant" size={sizes.ns_16} label={translate('ssr_seat_infant')} />}
        </View>
      </View>
      <View style={styles.buttons}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    maxHeight: '80%',
    minHeight: normalizeSize(210),
    overflow: 'hidden',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: customColors.mainBackground,
  },
  header: {
    ...customShadowStyle(2, customColors.white),
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_10,
    paddingVertical: sizes.ns_12,
    paddingHorizontal: sizes.ns_18,
  },
  price: { color: customColors.darkBlue },
  // The footer lies over the end
  lines: { padding: sizes.ns_12, paddingBottom: normalizeSize(70) },
  lineGaps: { gap: sizes.ns_6 },
  line: {
    ...customShadowStyle(2, customColors.white),
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    gap: sizes.ns_8,
    minHeight: normalizeSize(46),
    paddingVertical: sizes.ns_8,
    paddingHorizontal: sizes.ns_10,
    borderRadius: 6,
  },
  person: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: sizes.ns_8 },
  badge: { width: BADGE },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: sizes.ns_6 },
  nameText: { flexShrink: 1, minWidth: 0 },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_6, marginLeft: 'auto' },
});
