import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { isNotchedIphone } from '../../platform/device';
import type { PushMessage } from '../../platform/push';
import { say } from '../../platform/say';
import { TopLayer } from '../../platform/TopLayer';
import { Button } from '../../ui/Button';
import { CustomText, runningLine } from '../../ui/CustomText';
import { leading, useDebounced } from '../../ui/debounce';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import type { PictureName } from '../../ui/pictures/pictures';
import { customColors, customShadowStyle, flexHelper } from '../../ui/styleUtils';

export type BannerNotice = {
  appIconSource: PictureName;
  appTitle: string;
  timeText: string;
  title: string;
  body: string;
  /** How long it stays, in ms */
  slideOutTime: number;
  /** What a press on the banner hands back */
  notificationData: Partial<PushMessage>;
};

export type Banner = { show: (notice: BannerNotice) => void };

type Props = { ref?: Ref<Banner>; onPress: (notificationData?: Partial<PushMessage>) => void };

/** Tells of a message that arrives while the app is open: it slides in at the top and leaves by itself. */
export function NotificationBanner({ ref, onPress }: Props) {
  const [notice, setNotice] = useState<BannerNotice>();
  useImperativeHandle(ref, () => ({ show: setNotice }), []);

  const [presence] = useState(() => new Animated.Value(0));
  const [slidIn, setSlidIn] = useState<BannerNotice>();
  const leave = useRef(() => {});
  useEffect(() => {
    if (!notice) return;
    const slide = (toValue: number) =>
      Animated.timing(presence, {
        toValue,
        duration: 250,
        easing: Easing.inOut(Easing.cubic),
        useNativeDriver: Platform.OS !== 'web',
      });
    slide(1).start(() => setSlidIn(notice));
    leave.current = () => slide(0).start(({ finished }) => finished && setNotice(undefined));
    const timer = setTimeout(() => leave.current(), notice.slideOutTime);
    return () => clearTimeout(timer);
  }, [notice, presence]);

  // It has left again before a screen reader comes across it
  useEffect(() => (notice ? say(`${notice.title} ${notice.body}`) : undefined), [notice]);

  // A second press would open what it leads to twice
  const press = useDebounced(
    leading,
    () => {
      leave.current();
      onPress(notice?.notificationData);
    },
    600,
  );

  if (!notice) return null;
  const { appIconSource, appTitle, timeText, title, body } = notice;
  return (
    <TopLayer>
      <Animated.View
        accessibilityRole="alert"
        // VoiceOver would leave what the traveller is doing for whatever it finds in a layer that opens
        accessibilityElementsHidden={notice !== slidIn}
        style={[
          styles.banner,
          { transform: [{ translateY: presence.interpolate({ inputRange: [0, 1], outputRange: [-200, 0] }) }] },
        ]}
      >
        <Button onPress={() => press()} style={styles.card}>
          <Picture name={appIconSource} size={sizes.ns_30} />
          <View style={flexHelper.flex}>
            <View style={styles.line}>
              <CustomText label={appTitle} fontSize={10} fontWeight="light" style={flexHelper.darkGreyText} />
              <CustomText label={timeText} fontSize={10} fontWeight="light" style={flexHelper.darkGreyText} />
            </View>
            <CustomText label={title} fontWeight="bold" numberOfLines={1} />
            <CustomText label={body} fontWeight="light" numberOfLines={2} style={{ lineHeight: runningLine(12) }} />
          </View>
        </Button>
      </Animated.View>
    </TopLayer>
  );
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: normalizeSize(isNotchedIphone ? 40 : 12),
    left: sizes.ns_12,
    right: sizes.ns_12,
  },
  card: {
    ...customShadowStyle(4, customColors.white),
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_10,
    padding: sizes.ns_14,
    borderRadius: 8,
  },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
});
