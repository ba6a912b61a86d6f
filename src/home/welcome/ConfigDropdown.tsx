import { memo, useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { leading, trailing, useDebounced } from '../../ui/debounce';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ArrowImage } from '../../ui/page/ArrowImage';
import { Picture } from '../../ui/pictures/Picture';
import type { PictureName } from '../../ui/pictures/pictures';
import { LayoutAnimationConfig, whiteCard } from '../../ui/styleUtils';
import { ConfigDropdownOption, type ConfigType } from './ConfigDropdownOption';

type Props = {
  icon: PictureName;
  label: string;
  /** What is chosen, as the traveller reads it */
  value: string;
} & (
  | {
      type: ConfigType;
      data: readonly string[];
      selectedIndex: number;
      configItemClicked: (index: number, type: ConfigType) => void;
    }
  /** Leads to a screen of its own, in place of a list */
  | { customAction: () => void }
);

/** One question of the first run: a card that unfolds its answers */
export const ConfigDropdown = memo(function ConfigDropdown({ icon, label, value, ...answers }: Props) {
  const [open, setOpen] = useState(false);
  const turnTo = (next: boolean) => {
    LayoutAnimation.configureNext(LayoutAnimationConfig);
    setOpen(next);
  };
  const hasList = 'data' in answers;
  // A thumb in a hurry presses twice. The list then opens all the same, and stays under it until the second press is
  // over, which would else hit the next question.
  const toggle = useDebounced(leading, () => turnTo(!open), 300);
  const fold = useDebounced(trailing, () => turnTo(false), 300);
  return (
    <View style={styles.card}>
      <Button
        aria-expanded={hasList ? open : undefined}
        onPress={() => (hasList ? toggle() : answers.customAction())}
        style={styles.question}
      >
        <Picture name={icon} size={sizes.ns_18} />
        <CustomText label={label} fontSize={11} fontWeight="bold" />
        <CustomText label={value} fontSize={11} fontWeight="light" numberOfLines={1} style={styles.value} />
        <ArrowImage isActive={open} source="ic_down_arrow" width={sizes.ns_10} height={sizes.ns_10} />
      </Button>
      {hasList && open && (
        <View accessibilityRole="radiogroup" accessibilityLabel={label}>
          {answers.data.map((item, index) => (
            <ConfigDropdownOption
              key={item}
              item={item}
              index={index}
              selectedIndex={answers.selectedIndex}
              type={answers.type}
              onClick={(chosen, type) => {
                fold();
                answers.configItemClicked(chosen, type);
              }}
            />
          ))}
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    ...whiteCard(4),
    paddingHorizontal: sizes.ns_14,
  },
  question: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10, minHeight: normalizeSize(50) },
  value: { flex: 1, textAlign: 'right' },
});
