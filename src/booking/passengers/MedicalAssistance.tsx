/*
 * Draws a folding section in which a passenger's wheelchair and other services are ticked. The
 * answers and their error belong to the caller's form; only the fold is kept here. A tick goes
 * through press, which holds the section open and reports the opposite answer, and the rows change
 * when the new props arrive. Folding and the wheelchair tick also pass through resize first, as
 * the animation has to be ordered before the layout changes.
 */
import { useId, useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import type { WchData } from '../../services/flow/ssrSlice';
import { appConstants } from '../../store/appConstants';
import type { TextKey } from '../../texts/enTranslations';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { CheckRow } from '../../ui/fields/CheckRow';
import { FieldError } from '../../ui/fields/FieldError';
import { sizes } from '../../ui/normalizeSize';
import { ArrowImage } from '../../ui/page/ArrowImage';
import { Picture } from '../../ui/pictures/Picture';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors, flexHelper, LayoutAnimationConfig } from '../../ui/styleUtils';
import { isNeeded, type Need, needOf } from './assistanceNeeds';
import type { passValueChanged } from './passengerActions';
import type { PassengerModel } from './passengerModels';

type Props = {
  /** What the airline offers on every flight of the booking */
  wchData: WchData;
  /**
   * Carries both the answers and the error about them; the error alone is enough to open the
   * section.
   */
  disabled: PassengerModel['disabled'];
  /** The passenger's place in the booking */
  screenIndex: number;
  passValueChanged: typeof passValueChanged;
  /** It has grown, maybe to below the edge of the screen. */
  onGrow: () => void;
};

/** Asks what help a passenger needs. It opens by itself where an answer is missing. */
export const MedicalAssistance = redrawOnChange(function MedicalAssistance({
  wchData,
  disabled,
  screenIndex,
  passValueChanged,
  onGrow,
}: Props) {
  // Only what the traveller did; isOpen adds the error to it.
  const [isUnfolded, setUnfolded] = useState(false);
  // One id for the wheelchair row and the error text, which ties the message to its checkbox.
  const failure = { id: useId(), error: disabled.error, errorMessage: disabled.errorMessage };
  const { wheelChairList, wchList } = wchData;
  // With nothing on offer there is no section. This has to stay below the hooks, which React needs
  // in the same order on every render.
  if (!wheelChairList.length && !wchList.length) return null;

  // While the error lasts the section stays open, whatever isUnfolded says.
  const isOpen = isUnfolded || disabled.error;
  const { usesWheelChair } = disabled.wheelChair;
  // The animation applies to the next layout change only. Growth is reported a frame later, so
  // that the caller can scroll to the larger section; shrinking isn't reported.
  const resize = (isLarger: boolean) => {
    LayoutAnimation.configureNext(LayoutAnimationConfig);
    if (isLarger) requestAnimationFrame(onGrow);
  };
  // Turns what is seen, not isUnfolded, which may be false while an error holds the section open.
  const toggle = () => {
    resize(!isOpen);
    setUnfolded(!isOpen);
  };
  const press = (need: Need) => {
    // With the answer that was missing it would fold by itself
    setUnfolded(true);
    passValueChanged(!isNeeded(disabled, need), screenIndex, 'disabled', 'passenger', need);
  };
  // Serves both lists; the style indents the kinds below the wheelchair row.
  const rows = (services: Props['wchData']['wchList'], style?: object) =>
    services.map(({ code }) => {
      // A code without a need is still listed, but stays unticked and ignores presses.
      const need = needOf(code);
      return (
        <CheckRow
          key={code}
          label={labelOf(code)}
          isChecked={need !== undefined && isNeeded(disabled, need)}
          onPress={() => need && press(need)}
          style={style}
        />
      );
    });

  return (
    <View style={styles.section}>
      <Button aria-expanded={isOpen} onPress={toggle} style={styles.header}>
        <Picture name="qvx_ic_medical_blue" size={sizes.ns_18} />
        <CustomText
          label={translate('booking_passengers_medicalAssistance')}
          fontWeight="semi-bold"
          style={flexHelper.flex}
        />
        <ArrowImage source="ic_down_arrow" isActive={isOpen} width={sizes.ns_9} height={sizes.ns_9} />
      </Button>
      {isOpen && (
        <View style={styles.body}>
          {wheelChairList.length > 0 && (
            <CheckRow
              label={translate('booking_passengers_wheelChair')}
              isChecked={usesWheelChair}
              failure={failure}
              onPress={() => {
                // Still the answer from before the press: false means the kinds are about to
                // appear, so the section grows.
                resize(!usesWheelChair);
                press('usesWheelChair');
              }}
            />
          )}
          {usesWheelChair && rows(wheelChairList, styles.kind)}
          {disabled.error && <FieldError {...failure} textAlign="left" />}
          {wchList.length > 0 && <View style={styles.others}>{rows(wchList)}</View>}
        </View>
      )}
    </View>
  );
});

/**
 * Widened so that any code can be looked up; one without a text gives undefined.
 */
const keys: Partial<Record<string, TextKey>> = appConstants.WCH_LANG_KEY;

/**
 * Shows the bare code where there is no text, so no row is left without a label.
 */
function labelOf(code: string): string {
  const key = keys[code];
  return key ? translate(key) : code;
}

const styles = StyleSheet.create({
  section: { marginBottom: sizes.ns_6, borderBottomWidth: 1, borderColor: customColors.disabledColor },
  header: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10, paddingVertical: sizes.ns_14 },
  body: { gap: sizes.ns_10, paddingBottom: sizes.ns_14 },
  others: { gap: sizes.ns_10, marginTop: sizes.ns_4 },
  kind: { marginLeft: sizes.ns_24 },
});
