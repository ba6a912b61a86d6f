/*
 * Shows that an errand has succeeded: a title, a success picture, a message, whatever the caller
 * puts beneath, and a footer button that ends it. Header and footer are drawn at once, while the
 * content waits until the screen is at rest. The same moment is reported to the caller through
 * `onOpened`. The header has no back button, which leaves the footer's `onFinish` as the way on.
 */
import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CustomText, runningLine } from '../ui/CustomText';
import { normalizeSize, sizes } from '../ui/normalizeSize';
import { BackPressWrapper } from '../ui/page/BackPressWrapper';
import { Guarded } from '../ui/page/Guarded';
import { HeaderBar } from '../ui/page/HeaderBar';
import { ScreenFooter } from '../ui/page/ScreenFooter';
import { useAtRest } from '../ui/page/useAtRest';
import { Picture } from '../ui/pictures/Picture';
import { customColors, flexHelper } from '../ui/styleUtils';

type Props = {
  title: string;
  message: string;
  /** On the button that ends the errand */
  footer: string;
  withRightArrow?: boolean;
  onFinish: () => void;
  /** The screen has slid in. */
  onOpened?: () => void;
  children: ReactNode;
};

/** What was asked for is done. There's no way back into it. */
export function ResultScreen({ title, message, footer, withRightArrow, onFinish, onOpened, children }: Props) {
  const isAtRest = useAtRest();
  useEffect(() => {
    // Runs again whenever `onOpened` is a new function, so a caller that wants it called once
    // should pass a stable one.
    if (isAtRest) onOpened?.();
  }, [isAtRest, onOpened]);
  return (
    <BackPressWrapper>
      <View style={styles.screen}>
        <HeaderBar title={title} leftComponent="none" />
        {isAtRest && (
          <ScrollView contentContainerStyle={styles.content}>
            <Picture name="qvx_ic_success" size={normalizeSize(40)} />
            <CustomText label={message} fontSize={13} style={styles.message} />
            <Guarded>{children}</Guarded>
          </ScrollView>
        )}
        <ScreenFooter visible withRightArrow={withRightArrow} label={footer} onPress={onFinish} />
      </View>
    </BackPressWrapper>
  );
}

/** Whom it concerns, in a few words */
export const ResultNote = ({ label }: { label: string }) => (
  <CustomText label={label} fontSize={10} style={[flexHelper.infoRedText, styles.message]} />
);

/**
 * `message` also styles the smaller `ResultNote`, so a change to its margins or line height moves
 * both.
 */
const styles = StyleSheet.create({
  screen: { ...flexHelper.flex, backgroundColor: customColors.mainBackground },
  content: { alignItems: 'center', gap: sizes.ns_10, paddingTop: sizes.ns_24, paddingBottom: normalizeSize(100) },
  message: { marginHorizontal: sizes.ns_24, textAlign: 'center', lineHeight: runningLine(13) },
});
