import { memo } from 'react';
import { Text, type TextProps } from 'react-native';
import { currentLanguage } from '../texts/localization';
import { normalizeSize } from './normalizeSize';
import { customColors } from './styleUtils';

/** The fonts that `useKitFonts` loads, by weight name. Each file is one weight, so a style never sets `fontWeight`. */
const families: Readonly<Record<string, string>> = {
  light: 'Inter_400Regular',
  bold: 'Inter_700Bold',
  card: 'RobotoSlab_300Light',
};

export type FontWeight =
  'light' | 'regular' | 'medium' | 'semi-regular' | 'regular-italic' | 'semi-bold' | 'bold' | 'card';

/** The font for a weight name, for text fields. */
export const fontFamily = (weight: FontWeight): string => families[weight] ?? 'Inter_500Medium';

export type CustomTextProps = TextProps & {
  label?: string | number;
  /** As drawn; scaled here */
  fontSize?: number;
  fontWeight?: FontWeight;
  /** "FR" makes the text a sixth smaller */
  lang?: string;
};

/** Keeps a line's height where there's nothing to say. */
export const emptyLine = '\u00a0';

/** Line height of text that runs over several lines. */
export const runningLine = (fontSize: number): number => Math.round(normalizeSize(fontSize) * 1.4);

/** Makes text that can be pressed a button, for screen readers and for the browser's keyboard. */
const pressable = { accessibilityRole: 'button', tabIndex: 0 } as const;

/** Every text of the app. Children follow the label on its line: a currency after its amount, say. */
export const CustomText = memo(function CustomText({
  label,
  fontSize,
  fontWeight = 'regular',
  lang,
  style,
  children,
  ...rest
}: CustomTextProps) {
  const size = fontSize || 12;
  return (
    <Text
      allowFontScaling={false}
      accessibilityLanguage={currentLanguage()}
      {...(rest.onPress && pressable)}
      {...rest}
      style={[
        {
          fontSize: normalizeSize(lang === 'FR' ? size / 1.2 : size),
          fontFamily: fontFamily(fontWeight),
          color: customColors.black,
        },
        style,
      ]}
    >
      {label}
      {children}
    </Text>
  );
});
