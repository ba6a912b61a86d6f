import { View } from 'react-native';
import { CustomText } from '../../ui/CustomText';
import { CircleCheckBox } from '../../ui/fields/CircleCheckBox';
import { FieldError } from '../../ui/fields/FieldError';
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
export const TitleField = ({ model, caption, titles, onPick, loyaltyGradient }: Props) => (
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
    <FieldError error={model.error} errorMessage={model.errorMessage} />
  </View>
);
