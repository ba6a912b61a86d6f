import Slider from '@react-native-community/slider';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BaggageOption } from '../../gateway/serviceRecords';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { customColors, flexHelper } from '../../ui/styleUtils';

type Props = {
  steps: readonly BaggageOption[];
  /** Which step is chosen */
  index: number;
  onChange: (index: number) => void;
};

const THUMB = normalizeSize(28);

/**
 * The weights on offer, whatever lies between them: it stops at nothing else. Each stop lies under its label, which can
 * be pressed, too.
 */
export function WeightSlider({ steps, index, onChange }: Props) {
  const [width, setWidth] = useState(0);
  const share = width / steps.length;
  const middleOf = (step: number) => (step + 0.5) * share;
  const unit = translate('ssr_kilogram');
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View style={styles.labels} role="radiogroup">
        {steps.map(({ weight }, step) => {
          const isChosen = step === index;
          return (
            <Button
              key={weight}
              accessibilityRole="radio"
              accessibilityLabel={`+${weight} ${unit}`}
              aria-checked={isChosen}
              onPress={() => onChange(step)}
              style={styles.label}
            >
              <CustomText
                label={`+${weight}`}
                fontSize={isChosen ? 16 : 12}
                fontWeight={isChosen ? 'bold' : 'regular'}
                style={isChosen ? { color: customColors.darkBlue } : flexHelper.darkGreyText}
              />
            </Button>
          );
        })}
      </View>
      {width > 0 && (
        <View aria-hidden style={styles.place}>
          <View style={[styles.track, { left: middleOf(0), width: width - share }]} />
          <View style={[styles.track, styles.chosen, { left: middleOf(0), width: index * share }]} />
          <View style={[styles.thumb, { left: middleOf(index) - THUMB / 2 }]}>
            <CustomText label={unit} fontSize={9} fontWeight="bold" style={flexHelper.whiteText} />
          </View>
          <Slider
            minimumValue={0}
            maximumValue={Math.max(steps.length - 1, 0)}
            step={1}
            value={index}
            onValueChange={(value) => onChange(Math.round(value))}
            disabled={steps.length < 2}
            minimumTrackTintColor={customColors.transparent}
            maximumTrackTintColor={customColors.transparent}
            thumbTintColor={customColors.transparent}
            style={{ height: THUMB, marginHorizontal: Math.max(0, (share - THUMB) / 2) }}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  labels: { flexDirection: 'row', height: normalizeSize(26) },
  label: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  place: { height: THUMB, justifyContent: 'center' },
  track: {
    position: 'absolute',
    height: sizes.ns_5,
    borderRadius: 100,
    backgroundColor: customColors.disabledColor,
  },
  chosen: { backgroundColor: customColors.mainBlue },
  thumb: {
    position: 'absolute',
    width: THUMB,
    height: THUMB,
    borderRadius: 100,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: customColors.mainBlue,
  },
});
