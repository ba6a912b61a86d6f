import { SegmentedSwitch } from '../ui/fields/SegmentedSwitch';
import { normalizeSize } from '../ui/normalizeSize';

type Props<Value> = {
  tabs: readonly { label: string; value: Value }[];
  selected: Value;
  onSelect: (value: Value) => void;
};

/** Switches between the lists or forms of one screen. */
export function MemberTabs<Value extends string>({ tabs, selected, onSelect }: Props<Value>) {
  const index = tabs.findIndex(({ value }) => value === selected);
  return (
    <SegmentedSwitch
      loyaltyGradient
      height={normalizeSize(35)}
      fontSize={tabs.length > 2 ? 10 : 11}
      options={tabs}
      initial={index}
      value={index}
      onPress={(value) => {
        // It also reports where the screen has moved it
        if (value !== selected) onSelect(value);
      }}
    />
  );
}
