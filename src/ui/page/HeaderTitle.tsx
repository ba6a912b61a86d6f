import { type ColorValue, type StyleProp, type TextStyle, useWindowDimensions, View } from 'react-native';
import { currentLanguage } from '../../texts/localization';
import { CustomText } from '../CustomText';
import { normalizeSize, type SizeSet, sizes as screenSizes } from '../normalizeSize';
import { Picture } from '../pictures/Picture';
import type { PictureName } from '../pictures/pictures';
import { customColors } from '../styleUtils';

export type HeaderTitleProps = {
  title?: string;
  /** A route takes the title's place: two codes or city names */
  headerWithPort?: { depPort: string; arrPort: string };
  /** Stands above the title */
  image?: PictureName;
  color?: ColorValue;
  sizes?: SizeSet;
};

/** The middle of a header bar */
export function HeaderTitle({
  title,
  headerWithPort,
  image,
  color = customColors.black,
  sizes = screenSizes,
}: HeaderTitleProps) {
  const { width } = useWindowDimensions();
  const text = headerWithPort ? `${headerWithPort.depPort} ✈ ${headerWithPort.arrPort}` : title;
  const fontSize = fittingSize(text, width);
  return (
    <View style={{ maxWidth: '100%', alignItems: 'center' }}>
      {image && (
        <Picture
          name={image}
          width={normalizeSize(100)}
          height={normalizeSize(40)}
          style={{ marginBottom: sizes.ns_4 }}
        />
      )}
      {headerWithPort ? (
        <View
          accessible
          accessibilityRole="header"
          accessibilityLanguage={currentLanguage()}
          style={{ maxWidth: '100%', flexDirection: 'row', alignItems: 'center' }}
        >
          <Line text={headerWithPort.depPort} fontSize={fontSize} style={{ color, flexShrink: 1 }} />
          <Picture name="qvx_ic_flight_row_plane_blue" size={sizes.ns_12} style={{ marginHorizontal: sizes.ns_6 }} />
          <Line text={headerWithPort.arrPort} fontSize={fontSize} style={{ color, flexShrink: 1 }} />
        </View>
      ) : (
        title !== '' && <Line text={title} fontSize={fontSize} accessibilityRole="header" style={{ color }} />
      )}
    </View>
  );
}

/** Capitals that fill a bar: fewer on a narrow phone that enlarges all it draws */
const capitalsIn = (width: number) => (width * 0.62) / (normalizeSize(12) * 0.66);

/** A longer title is written smaller, so that it can be read to its end. */
const fittingSize = (title = '', width: number) => Math.max(8, Math.min(12, (12 * capitalsIn(width)) / title.length));

type LineProps = { text?: string; fontSize: number; accessibilityRole?: 'header'; style: StyleProp<TextStyle> };

const Line = ({ text, ...rest }: LineProps) => (
  <CustomText label={text?.toUpperCase()} fontWeight="bold" numberOfLines={1} {...rest} />
);
