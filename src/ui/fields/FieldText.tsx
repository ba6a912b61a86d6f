import type { Ref } from 'react';
import {
  type ColorValue,
  type StyleProp,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { currentLanguage } from '../../texts/localization';
import { CustomText, emptyLine, fontFamily } from '../CustomText';
import { normalizeSize } from '../normalizeSize';
import { customColors } from '../styleUtils';

const caretColor = '#0054A6';

type PassedOn = Pick<
  TextInputProps,
  | 'accessibilityLabel'
  | 'accessible'
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoFocus'
  | 'blurOnSubmit'
  | 'editable'
  | 'hitSlop'
  | 'keyboardType'
  | 'maxLength'
  | 'onSubmitEditing'
  | 'returnKeyType'
  | 'secureTextEntry'
  | 'testID'
>;

export type FieldTextProps = PassedOn & {
  value?: string;
  placeholderText?: string;
  onValueChanged?: (text: string) => void;
  onEndEdit?: () => void;
  onFocus?: () => void;
  /** As drawn; scaled here */
  fontSize?: number;
  textColor?: ColorValue;
  placeholderTextColor?: ColorValue;
  /** Nothing is typed here: what stands around it is one button */
  isButton?: boolean;
  noCapital?: boolean;
  inputRef?: Ref<TextInputInstance>;
};

/** What is typed, or was chosen, on the line of a field. */
export function FieldText({
  value,
  placeholderText,
  onValueChanged,
  onEndEdit,
  onFocus,
  fontSize = 12,
  textColor = customColors.black,
  placeholderTextColor = customColors.placeholder,
  isButton,
  noCapital,
  inputRef,
  autoCapitalize,
  style,
  ...rest
}: FieldTextProps & { style?: StyleProp<TextStyle> }) {
  if (isButton)
    return (
      <CustomText
        testID={rest.testID}
        label={value || placeholderText || emptyLine}
        fontSize={fontSize}
        fontWeight="bold"
        numberOfLines={1}
        style={[{ flex: 1, color: value ? textColor : placeholderTextColor }, style]}
      />
    );
  return (
    <TextInput
      returnKeyType="next"
      autoComplete="off"
      autoCorrect={false}
      allowFontScaling={false}
      accessibilityLanguage={currentLanguage()}
      underlineColorAndroid={customColors.transparent}
      selectionColor={caretColor}
      {...rest}
      ref={inputRef}
      value={value}
      placeholder={placeholderText}
      placeholderTextColor={placeholderTextColor}
      autoCapitalize={noCapital ? 'none' : autoCapitalize}
      onChangeText={(text) => onValueChanged?.(text)}
      // The browser knows no end of editing
      onBlur={() => onEndEdit?.()}
      onFocus={() => onFocus?.()}
      style={[
        {
          flex: 1,
          minWidth: 0,
          padding: 0,
          includeFontPadding: false,
          fontFamily: fontFamily('bold'),
          fontSize: normalizeSize(fontSize),
          color: textColor,
        },
        style,
      ]}
    />
  );
}
