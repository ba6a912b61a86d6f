/*
 * Draws a settings row that works as a switch. The state belongs to the parent: a press just
 * reports the opposite value through onChange, and the thumb slides once the prop comes back
 * changed. If the parent keeps the old value, nothing moves.
 */
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { translate } from '../texts/localization';
import { Button } from '../ui/Button';
import { CustomText } from '../ui/CustomText';
import { normalizeSize, sizes } from '../ui/normalizeSize';
import { Picture } from '../ui/pictures/Picture';
import { customColors, flexHelper } from '../ui/styleUtils';
import { settingsStyles } from './settingsStyles';

type Props = { pushNotificationsEnabled: boolean; onChange: (isEnabled: boolean) => void };

const height = normalizeSize(20);
/**
 * How far the thumb travels. The track is height + way wide with a padding of 2 at both ends, and
 * the thumb is height - 4, so exactly way is left over: at scale 1, 36 - 4 - 16 = 16.
 */
const way = normalizeSize(16);

/** Whether the airline may send messages to this phone. The whole row switches. */
export function PushNotificationSwitch({ pushNotificationsEnabled, onChange }: Props) {
  const place = pushNotificationsEnabled ? way : 0;
  // Created once, already at its place, so a switch that is on when first drawn doesn't slide
  // there.
  const [translateX] = useState(() => new Animated.Value(place));
  useEffect(() => {
    // The native driver is left off on the web, where there is none.
    const move = Animated.timing(translateX, {
      toValue: place,
      duration: 150,
      useNativeDriver: Platform.OS !== 'web',
    });
    move.start();
    // A change in mid-slide stops the running animation, and the next one goes on from where the
    // thumb is.
    return () => move.stop();
  }, [translateX, place]);

  return (
    <View style={settingsStyles.card}>
      <Button
        accessibilityRole="switch"
        aria-checked={pushNotificationsEnabled}
        onPress={() => onChange(!pushNotificationsEnabled)}
        style={settingsStyles.line}
      >
        <Picture name="ic_bell" size={sizes.ns_18} />
        <CustomText
          label={translate('settings_notifications')}
          fontSize={11}
          fontWeight="bold"
          style={flexHelper.flex}
        />
        <View style={[styles.track, pushNotificationsEnabled && styles.enabledTrack]}>
          <Animated.View style={[styles.thumb, { transform: [{ translateX }] }]} />
        </View>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { width: height + way, height, padding: 2, borderRadius: height, backgroundColor: customColors.placeholder },
  enabledTrack: { backgroundColor: customColors.mainBlue },
  thumb: { width: height - 4, height: height - 4, borderRadius: height, backgroundColor: customColors.white },
});
