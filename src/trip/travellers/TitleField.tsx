import { useId } from 'react';
import { View } from 'react-native';
import { CustomText } from '../../ui/CustomText';
import { CircleCheckBox } from '../../ui/fields/CircleCheckBox';
import { FieldError, spokenError } from '../../ui/fields/FieldError';
import type { ValidationField } from '../../ui/fields/validationUtils';
import { sizes } from '../../ui/normalizeSize';
import { flexHelper } from '../../ui/styleUtils';

const letters = ['M', 'F'] as const;
type Title = (typeof letters)[number];

type Props = {
  /** Holds "M" or "F" */
  model: ValidationField;
  caption: string;
  titles: Record<Title, string>;
  onPick: (title: Title) => void;
  loyaltyGradient?: boolean;
};

/** How somebody is addressed */
export function TitleField({ model, caption, titles, onPick, loyaltyGradient }: Props) {
  const failure = { id: useId(), error: model.error, errorMessage: model.errorMessage };
  return (
    <View>
      <CustomText
        label={model.mandatory ? `${caption} *` : caption}
        fontSize={10}
        fontWeight="light"
        style={model.error && flexHelper.errorRedText}
      />
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel={caption}
        {...spokenError(failure)}
        style={{ flexDirection: 'row', gap: sizes.ns_30, marginTop: sizes.ns_8 }}
      >
        {letters.map((title) => (
          <CircleCheckBox
            key={title}
            label={titles[title]}
            isChecked={model.value === title}
            loyaltyGradient={loyaltyGradient}
            onPress={() => onPick(title)}
          />
        ))}
      </View>
      <FieldError {...failure} />
    </View>
  );
}
