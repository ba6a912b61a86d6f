/*
 * Shows the form that looks up a booking, over a background and below a picture and a text. The
 * caller owns the fields' values and the search itself; the only state here is whether the fields
 * can be used yet. Whoever opens the screen chooses its title, picture and text.
 */
import { type ComponentProps, useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { CustomText, runningLine } from '../../ui/CustomText';
import { FormScroll } from '../../ui/fields/FormScroll';
import { PnrSearch } from '../../ui/fields/PnrSearch';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { Picture } from '../../ui/pictures/Picture';
import type { PictureName } from '../../ui/pictures/pictures';
import { customColors, flexHelper } from '../../ui/styleUtils';

/**
 * Taken from the form's own props, so that the types follow it when it changes.
 */
type Props = Pick<ComponentProps<typeof PnrSearch>, 'validationModel' | 'onValueChanged' | 'onPress'> & {
  title: string;
  picture: PictureName;
  /** What the booking is looked for */
  text: string;
  onBack: () => void;
};

/** The screen that finds a booking, before it's managed or checked in */
export function BookingSearch({ title, picture, text, onBack, onPress, ...form }: Props) {
  // The press that has opened the screen may still reach it
  const [editable, setEditable] = useState(false);
  // Runs once, after the first showing. The fields open after 100 ms; if the screen is left
  // sooner, the timer is cleared and sets no state.
  useEffect(() => {
    const timer = setTimeout(() => setEditable(true), 100);
    return () => clearTimeout(timer);
  }, []);
  // The keyboard goes first, so it doesn't cover what the search brings up.
  const search = () => {
    Keyboard.dismiss();
    onPress();
  };
  // The order matters: the gradient and the map come first and so lie behind the rest. In the
  // form, editable and onPress follow the spread props and win over them.
  return (
    <TitledScreen onBack={onBack} title={title}>
      <View style={flexHelper.flex}>
        <Picture name="qvx_bg_gradient" style={StyleSheet.absoluteFill} />
        <FormScroll contentContainerStyle={styles.content}>
          <Picture name="qvx_ic_background_map" style={styles.map} />
          <Picture name={picture} size={normalizeSize(120)} style={styles.picture} />
          <CustomText label={text} fontSize={14} style={styles.text} />
          <PnrSearch {...form} withName editable={editable} onPress={search} />
        </FormScroll>
      </View>
    </TitledScreen>
  );
}

/**
 * The content grows to the full height and sits at its bottom; if it's longer than the screen, it
 * scrolls. The map is positioned absolutely and takes no room from the texts.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'flex-end' },
  map: { position: 'absolute', top: 0, left: -sizes.ns_30, right: 0, height: normalizeSize(260), opacity: 0.5 },
  picture: { alignSelf: 'center', marginTop: sizes.ns_30 },
  text: {
    color: customColors.white,
    textAlign: 'center',
    lineHeight: runningLine(14),
    marginTop: sizes.ns_18,
    marginHorizontal: sizes.ns_30,
  },
});
