import { memo } from 'react';
import { Text, type TextProps } from 'react-native';
import { normalizeSize } from './normalizeSize';
import { customColors } from './styleUtils';

/** The fonts that `useKitFonts` loads, by weight name. Each file is one weight, so a style never sets `fontWeight`. */
const families: Readonly<Record<string, string>> = {
  light: 'Inter_400Regular',
  bold: 'Inter_700Bold',
  card: 'RobotoSlab_300Light',
};

type FontWeight = 'light' | 'regular' | 'medium' | 'semi-regular' | 'regular-italic' | 'semi-bold' | 'bold' | 'card';

export type CustomTextProps = TextProps & {
  label?: string | number;
  /** As drawn; scaled here */
  fontSize?: number;
  fontWeight?: FontWeight;
  /** "FR" makes the text a sixth smaller */
  lang?: string;
};

/** Line height of text that runs over several lines. */
export const runningLine = (fontSize: number): number => Math.round(normalizeSize(fontSize) * 1.4);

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
      accessibilityRole={rest.onPress && 'button'}
      {...rest}
      style={[
        {
          fontSize: normalizeSize(lang === 'FR' ? size / 1.2 : size),
          fontFamily: families[fontWeight] ?? 'Inter_500Medium',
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
