import { memo } from 'react';
import { View } from 'react-native';
import { normalizeSize } from '../normalizeSize';
import { Picture } from '../pictures/Picture';
import type { PictureName } from '../pictures/pictures';
import { customColors, isAndroid } from '../styleUtils';
import { FieldText, type FieldTextProps } from './FieldText';

type Props = Omit<FieldTextProps, 'autoFocus' | 'value'> & { icon?: PictureName };

/**
 * The box above a list that is searched. It keeps what was typed; whoever searches gets it without the blank that phone
 * keyboards put after a suggested word.
 */
export const SearchInput = memo(function SearchInput({ icon, onValueChanged, ...text }: Props) {
  const inset = normalizeSize(isAndroid ? 6 : 20);
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        paddingHorizontal: normalizeSize(12),
        borderBottomWidth: 0.2,
        borderColor: 'gray',
        backgroundColor: customColors.white,
      }}
    >
      {icon && <Picture name={icon} size={normalizeSize(14)} color={customColors.placeholder} />}
      <FieldText
        accessibilityLabel={text.placeholderText}
        {...text}
        onValueChanged={(typed) => onValueChanged?.(typed.trim())}
        style={{ marginLeft: normalizeSize(12), paddingVertical: inset }}
      />
    </View>
  );
});
