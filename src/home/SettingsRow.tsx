import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '../ui/Button';
import { CustomText } from '../ui/CustomText';
import { leading, useDebounced } from '../ui/debounce';
import { sizes } from '../ui/normalizeSize';
import { Picture } from '../ui/pictures/Picture';
import type { PictureName } from '../ui/pictures/pictures';
import { flexHelper } from '../ui/styleUtils';
import { SettingsOptionRow } from './SettingsOptionRow';
import { settingsStyles } from './settingsStyles';

type Props<Option> = {
  image: PictureName;
  label: string;
  /** What holds now, as the options name it */
  defaultValue: string;
} & (
  | { data: readonly Option[]; nameOf: (option: Option) => string; onPress: (option: Option) => void }
  /** Leads to a screen of its own, in place of a list */
  | { data?: undefined; onPress: () => void }
);

/** A setting whose options unfold under it. Where there's only one, nothing can be pressed. */
export function SettingsRow<Option>({ image, label, defaultValue, ...choice }: Props<Option>) {
  const [enabled, setEnabled] = useState(false);
  // A thumb in a hurry presses twice, and wants to see the options all the same
  const toggle = useDebounced(leading, () => setEnabled(!enabled), 300);
  const canPress = !choice.data || choice.data.length > 1;
  return (
    <View style={settingsStyles.card}>
      <Button
        disabled={!canPress}
        aria-expanded={choice.data && enabled}
        onPress={() => (choice.data ? toggle() : choice.onPress())}
        style={settingsStyles.line}
      >
        <Picture name={image} size={sizes.ns_18} />
        <CustomText label={label} fontSize={11} fontWeight="bold" numberOfLines={1} style={flexHelper.flex} />
        <CustomText label={defaultValue} fontSize={11} fontWeight="light" />
        {canPress && (
          <Picture
            name="qvx_arrow_right"
            size={sizes.ns_14}
            style={{ transform: [{ rotate: enabled ? '270deg' : '90deg' }] }}
          />
        )}
      </Button>
      {enabled && choice.data && (
        <View accessibilityRole="radiogroup" accessibilityLabel={label}>
          {choice.data.map((option) => {
            const name = choice.nameOf(option);
            return (
              <SettingsOptionRow
                key={name}
                label={name}
                isChosen={name === defaultValue}
                onPress={() => choice.onPress(option)}
              />
            );
          })}
        </View>
      )}
    </View>
  );
}
