import { StyleSheet, View } from 'react-native';
import { Button } from '../Button';
import { CustomText, runningLine } from '../CustomText';
import { normalizeSize, sizes } from '../normalizeSize';
import { Picture } from '../pictures/Picture';
import { customColors, customShadowStyle, flexHelper } from '../styleUtils';
import { Popup, type PopupProps, useClosedWithScreen } from './Popup';

type Choice = { label: string; onPress: () => void };

type Props = Pick<PopupProps, 'isVisible' | 'onBack' | 'onBackdropPress' | 'onModalHide'> & {
  text: string;
  left: Choice;
  right: Choice;
  /** The right answer is the main action; without it, both look alike */
  withMainAction?: boolean;
};

/** A question before something that can't be undone */
export function ConfirmPopup({ text, left, right, withMainAction, ...popup }: Props) {
  useClosedWithScreen(popup.isVisible, popup.onBack);
  return (
    <Popup {...popup} backdropOpacity={withMainAction ? 0.3 : 0.2}>
      <View style={[customShadowStyle(4, customColors.white), styles.card, withMainAction && styles.roundCard]}>
        {withMainAction ? (
          <Picture name="qvx_ic_caution" size={normalizeSize(40)} color={customColors.mainBlue} />
        ) : (
          <Picture name="qvx_ic_warning" size={sizes.ns_30} />
        )}
        <CustomText label={text} fontSize={13} style={styles.question} />
        <View style={styles.choices}>
          {[left, right].map((choice, place) => (
            <Button
              key={choice.label}
              onPress={() => choice.onPress()}
              style={withMainAction ? [styles.bar, place === 1 && styles.mainBar] : styles.pill}
            >
              <CustomText
                label={choice.label}
                fontSize={withMainAction ? 10 : 12}
                fontWeight="bold"
                style={[
                  flexHelper.centerText,
                  withMainAction && place === 1 ? flexHelper.whiteText : flexHelper.blueText,
                ]}
              />
            </Button>
          ))}
        </View>
      </View>
    </Popup>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 4, padding: sizes.ns_12, alignItems: 'center' },
  roundCard: { borderRadius: 5 },
  question: { textAlign: 'center', lineHeight: runningLine(13), marginTop: sizes.ns_22 },
  choices: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'center',
    gap: sizes.ns_6,
    marginTop: sizes.ns_30,
    marginBottom: sizes.ns_15,
  },
  pill: {
    ...customShadowStyle(4, customColors.mainBackground),
    minWidth: normalizeSize(60),
    borderRadius: 20,
    padding: sizes.ns_6,
  },
  bar: {
    flex: 1,
    justifyContent: 'center',
    borderRadius: 100,
    borderWidth: 1,
    borderColor: customColors.mainBlue,
    paddingVertical: sizes.ns_12,
    paddingHorizontal: sizes.ns_8,
  },
  mainBar: { backgroundColor: customColors.mainBlue },
});
