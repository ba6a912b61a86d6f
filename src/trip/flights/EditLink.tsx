/*
 * Draws an underlined text and an edit icon as one pressable link. Its height is a minimum, so a
 * small font still gets the full 24 while larger text can grow beyond it. Unlike the gap and the
 * icon, that 24 isn't taken from sizes.
 */
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { customColors } from '../../ui/styleUtils';

/** The least that a thumb or a pointer needs */
export const linkHeight = 24;

type Props = { label: string; fontSize: number; onPress: () => void };

/** Leads back to where something was chosen */
export const EditLink = ({ label, fontSize, onPress }: Props) => (
  <Button
    accessibilityRole="link"
    onPress={onPress}
    style={{ flexDirection: 'row', alignItems: 'center', gap: sizes.ns_4, minHeight: linkHeight }}
  >
    <CustomText
      label={label}
      fontSize={fontSize}
      style={{ color: customColors.linkBlueColor, textDecorationLine: 'underline' }}
    />
    <Picture name="ic_edit" size={sizes.ns_12} />
  </Button>
);
