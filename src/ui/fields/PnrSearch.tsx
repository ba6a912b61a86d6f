import { memo, useRef } from 'react';
import { Keyboard, type TextInputInstance, View } from 'react-native';
import { translate } from '../../texts/localization';
import { GradientButton } from '../GradientButton';
import { type SizeSet, sizes as screenSizes } from '../normalizeSize';
import { customColors } from '../styleUtils';
import { ValidatedTextInput, type ValidatedTextInputProps } from './ValidatedTextInput';
import type { EditType, ValidationField } from './validationUtils';

type FieldName = 'bookingId' | 'name' | 'surname';

type Props = {
  validationModel: Record<FieldName, ValidationField>;
  onValueChanged: (value: string, field: FieldName, editType: Exclude<EditType, 'countryCode'>) => void;
  onPress: () => void;
  /** Asks for the first name too */
  withName?: boolean;
  editable?: boolean;
  sizes?: SizeSet;
};

/** Finds an existing booking by its reference and a name. Whether they're right is judged when they're sent. */
export const PnrSearch = memo(function PnrSearch({
  validationModel,
  onValueChanged,
  onPress,
  withName,
  editable,
  sizes = screenSizes,
}: Props) {
  const name = useRef<TextInputInstance>(null);
  const surname = useRef<TextInputInstance>(null);
  const field = (fieldName: FieldName): ValidatedTextInputProps => ({
    model: validationModel[fieldName],
    onValueChanged: (value, editType) => onValueChanged(value, fieldName, editType),
    autoCapitalize: 'characters',
    blurOnSubmit: false,
    editable,
    sizes,
  });
  return (
    <View style={{ margin: sizes.ns_18, padding: sizes.ns_18, borderRadius: 2, backgroundColor: customColors.white }}>
      <View style={{ gap: sizes.ns_4 }}>
        <ValidatedTextInput
          {...field('bookingId')}
          textLabel={translate('pnr_search_pnr_no')}
          placeholderText={translate('pnr_search_enter')}
          inputType="engAndNoSpace"
          maxLength={6}
          onSubmitEditing={() => (name.current ?? surname.current)?.focus()}
        />
        {withName && (
          <ValidatedTextInput
            {...field('name')}
            inputRef={name}
            textLabel={translate('pnr_search_name')}
            placeholderText={translate('pnr_search_enter')}
            inputType="engAndSpace"
            maxLength={30}
            onSubmitEditing={() => surname.current?.focus()}
          />
        )}
        <ValidatedTextInput
          {...field('surname')}
          inputRef={surname}
          textLabel={translate('pnr_search_surname')}
          placeholderText={translate('name_surname_placeholder')}
          inputType="engAndSpace"
          maxLength={30}
          returnKeyType="done"
          onSubmitEditing={() => {
            Keyboard.dismiss();
            onPress();
          }}
        />
      </View>
      <View style={{ marginTop: sizes.ns_6 }}>
        <GradientButton
          label={translate('online_checkin_button_title')}
          textColor={customColors.white}
          isOval
          paddingVertical={sizes.ns_10}
          onPress={onPress}
          sizes={sizes}
        />
      </View>
    </View>
  );
});
