import { SegmentedSwitch } from '../../ui/fields/SegmentedSwitch';
import { normalizeSize, sizes } from '../../ui/normalizeSize';

type Props<Value> = {
  options: readonly { label: string; value: Value }[];
  value: Value;
  onChange: (value: Value) => void;
};

/** Follows the value, and tells only what the traveller changes. */
export function TimetableSwitch<Value>({ options, value, onChange }: Props<Value>) {
  const chosen = options.findIndex((option) => option.value === value);
  return (
    <SegmentedSwitch
      options={options}
      initial={chosen}
      value={chosen}
      onPress={(pressed) => {
        if (pressed !== value) onChange(pressed);
      }}
      height={normalizeSize(35)}
      fontSize={9}
      borderRadius={100}
      hasPadding
      valuePadding={sizes.ns_3}
    />
  );
}
