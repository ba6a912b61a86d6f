/*
 * Fills a titled screen with the camera's picture and lays a round shutter button over its lower
 * edge. The button appears only after the camera has reported that it's ready. A press hands the
 * camera itself to the caller, who takes the picture and decides what follows.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackCamera, type Camera } from '../../platform/BackCamera';
import { translate } from '../../texts/localization';
import { Button } from '../Button';
import { normalizeSize, sizes } from '../normalizeSize';
import { customColors, flexHelper } from '../styleUtils';
import { TitledScreen } from './TitledScreen';

type Props = {
  flash: 'off' | 'auto';
  onCapture: (camera: Camera) => void;
  onBack: () => void;
};

/** The whole screen is a camera, with its button once it's ready. */
export function CaptureScreen({ flash, onCapture, onBack }: Props) {
  // Never goes back to false while the screen is mounted.
  const [isReady, setIsReady] = useState(false);
  // Null until the camera is mounted, hence the check before `onCapture` is called.
  const camera = useRef<Camera>(null);
  return (
    <TitledScreen onBack={onBack} title={translate('header_checkin_camera')} ground={customColors.black}>
      <View style={flexHelper.flex}>
        <BackCamera ref={camera} flash={flash} onReady={() => setIsReady(true)} />
        {isReady && (
          <Button
            accessibilityLabel={translate('spoken_take_photo')}
            onPress={() => camera.current && onCapture(camera.current)}
            style={styles.ring}
          >
            <View style={styles.disc} />
          </Button>
        )}
      </View>
    </TitledScreen>
  );
}

/**
 * The ring is the disc plus a rim on either side: 60 + 2 × 14 = 88 before scaling. Its radius of
 * 60 is more than half of that, which still gives a full circle.
 */
const disc = normalizeSize(60);
const rim = normalizeSize(14);

const styles = StyleSheet.create({
  ring: {
    position: 'absolute',
    bottom: sizes.ns_24,
    alignSelf: 'center',
    width: disc + 2 * rim,
    height: disc + 2 * rim,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: disc,
    borderWidth: 2,
    borderColor: customColors.mainBlue,
  },
  disc: { width: disc, height: disc, borderRadius: disc / 2, backgroundColor: customColors.white },
});
