/*
 * Draws the pictures of the kit with their names, split by natural size into icons and larger
 * drawings, and then two marks tinted white. Both groups filter the same list, one by isIcon and
 * the other by its negation, so each picture lands in exactly one of them and a newly added
 * picture appears without a change here. Frame picks the ground behind a picture by asking
 * isWhite.
 */
import { View } from 'react-native';
import { CustomText } from '../coreComponents';
import { normalizeSize, sizes } from '../normalizeSize';
import { Picture } from '../pictures/Picture';
import { type PictureName, pictureSize, pictures } from '../pictures/pictures';
import { customColors } from '../styleUtils';
import { Row, Sample } from './Sample';

/**
 * The cast is needed because Object.keys is typed as returning plain strings.
 */
const names = Object.keys(pictures) as PictureName[];
const isIcon = (name: PictureName) => {
  const { width, height } = pictureSize(name);
  // A 24 × 24 picture is an icon; 24 × 20 is not square and 50 × 50 is too large, so both count as
  // drawings.
  return width === height && width < 50;
};
/** White pictures belong on blue. */
const isWhite = (name: PictureName) => {
  const picture = pictures[name];
  // Some entries have no color key, and the in test lets TypeScript read it; those entries count
  // as not white.
  return 'color' in picture && picture.color === customColors.white;
};

export function PicturesPage() {
  return (
    <>
      <Sample name="Icons, at 18 and 40">
        <Row>
          {names.filter(isIcon).map((name) => (
            <Frame key={name} name={name} width={normalizeSize(72)}>
              <Picture name={name} size={sizes.ns_18} />
              <Picture name={name} size={normalizeSize(40)} />
            </Frame>
          ))}
        </Row>
      </Sample>
      <Sample name="Drawings">
        <Row>
          {names
            .filter((name) => !isIcon(name))
            .map((name) => {
              const { width, height } = pictureSize(name);
              // Narrow or upright pictures get the small width. Before scaling, 300 × 200 is shown
              // 150 wide and 300 × 400 only 72. The height below keeps the proportions: 150 * 200
              // / 300 gives 100.
              const shown = normalizeSize(width < 200 || height > width ? 72 : 150);
              return (
                <Frame key={name} name={name} width={shown}>
                  <Picture name={name} width={shown} height={(shown * height) / width} />
                </Frame>
              );
            })}
        </Row>
      </Sample>
      <Sample name="Marks on dark ground">
        <View style={{ backgroundColor: customColors.selectedColor, padding: sizes.ns_12 }}>
          <Picture name="qvx_logo_quilvara" width={150} height={40} color={customColors.white} />
        </View>
        <View style={{ backgroundColor: customColors.loyaltyGradientSecondColor, padding: sizes.ns_12 }}>
          <Picture name="qvx_logo_tolvine" width={150} height={40} color={customColors.white} />
        </View>
      </Sample>
    </>
  );
}

function Frame({ name, width, children }: { name: PictureName; width: number; children: React.ReactNode }) {
  return (
    <View style={{ width, gap: sizes.ns_2 }}>
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-around',
          backgroundColor: isWhite(name) ? customColors.mainBlue : customColors.white,
        }}
      >
        {children}
      </View>
      <CustomText label={name} fontSize={6} />
    </View>
  );
}
