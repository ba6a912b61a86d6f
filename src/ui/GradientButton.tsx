import { type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { Button } from './Button';
import { CustomText } from './CustomText';
import { trailing, useDebounced } from './debounce';
import { GradientFace } from './GradientFace';
import { normalizeSize, type SizeSet, sizes as screenSizes } from './normalizeSize';
import { Picture } from './pictures/Picture';
import type { PictureName } from './pictures/pictures';
import { redrawOnChange } from './redrawOnChange';
import { customColors, customShadowStyle, flexHelper, isAndroid } from './styleUtils';

type Look = {
  label?: string;
  fontSize?: number;
  textColor?: ColorValue;
  isDisabled?: boolean;
  sizes?: SizeSet;
  paddingVertical?: number;
  paddingHorizontal?: number;
  flexDirection?: 'row' | 'column';
  withoutRadius?: boolean;
  /** Fully rounded ends */
  isOval?: boolean;
  isBlueBack?: boolean;
  loyaltyGradient?: boolean;
  /** A white face; the fill shows as its thin rim */
  isWhiteBackground?: boolean;
  withoutShadow?: boolean;
  /** Stands before the label */
  image?: PictureName;
  imageStyle?: StyleProp<ViewStyle>;
  loginCardText?: string;
  /** For screen readers, where the button shows no text or its text alone doesn't tell */
  accessibilityLabel?: string;
};

/** What a press hands over. The first kind that applies counts. */
type Press<Item> =
  | { indexBasedAction: true; bundleBasedAction?: boolean; index: number; onPress: (index: number) => void }
  | {
      indexBasedAction?: false;
      bundleBasedAction: true;
      index: number;
      bundleOnPress: (index: number) => void;
      onPress: (index: number, bundleOnPress: (index: number) => void) => void;
    }
  | { indexBasedAction?: false; bundleBasedAction?: false; item: Item; onPress: (item?: Item) => void }
  | { indexBasedAction?: false; bundleBasedAction?: false; item?: undefined; onPress: () => void };

export type GradientButtonProps<Item> = Look & Press<Item>;

/** The call to action. A burst of presses acts once, 400 ms after its last one, even if the button has gone by then. */
export function GradientButton<Item = undefined>(props: GradientButtonProps<Item>) {
  const press = useDebounced(
    trailing,
    () => {
      if (props.indexBasedAction) props.onPress(props.index);
      else if (props.bundleBasedAction) props.onPress(props.index, props.bundleOnPress);
      else if (props.item) props.onPress(props.item);
      else props.onPress();
    },
    400,
  );
  const { onPress, indexBasedAction, bundleBasedAction, ...look } = props;
  return <Face {...look} press={press} />;
}

const { shadowColor, shadowOffset, shadowOpacity, shadowRadius } = customShadowStyle(4);
const outerShadow = { shadowColor, shadowOffset, shadowOpacity, shadowRadius };

const Face = redrawOnChange(function Face({
  label = '',
  fontSize,
  textColor,
  isDisabled,
  sizes = screenSizes,
  paddingVertical,
  paddingHorizontal,
  flexDirection = 'column',
  withoutRadius,
  isOval,
  isBlueBack,
  loyaltyGradient,
  isWhiteBackground,
  withoutShadow,
  image,
  imageStyle,
  loginCardText,
  accessibilityLabel,
  press,
}: Look & { press: () => void }) {
  const borderRadius = withoutRadius ? 0 : isOval ? 100 : normalizeSize(10);
  const backgroundColor = isWhiteBackground ? customColors.white : customColors.transparent;
  const blend = isBlueBack ? 'flat' : loyaltyGradient ? 'loyalty' : 'blue';
  const elevation = withoutShadow ? 0 : isAndroid ? 2 : 4;
  return (
    <View style={[{ borderRadius }, !withoutShadow && outerShadow]}>
      <Button onPress={press} disabled={isDisabled} accessibilityLabel={accessibilityLabel} style={{ borderRadius }}>
        <GradientFace
          blend={blend}
          style={[
            customShadowStyle(elevation, backgroundColor),
            { borderRadius, padding: sizes.ns_1, alignItems: 'center', justifyContent: 'center' },
          ]}
        >
          <View
            style={{
              alignSelf: 'stretch',
              alignItems: 'center',
              justifyContent: 'center',
              flexDirection,
              paddingVertical: paddingVertical || sizes.ns_12,
              paddingHorizontal: paddingHorizontal || sizes.ns_12,
              borderRadius,
              backgroundColor,
            }}
          >
            {image && (
              <View style={{ flexDirection: 'row', alignItems: 'center' }}>
                <Picture name={image} size={sizes.ns_18} style={imageStyle} />
                {loginCardText && (
                  <CustomText
                    label={loginCardText}
                    fontSize={10}
                    style={[flexHelper.whiteText, flexHelper.centerText]}
                  />
                )}
              </View>
            )}
            {label !== '' && (
              <CustomText
                label={label}
                fontSize={fontSize}
                fontWeight="bold"
                style={{ color: textColor ?? customColors.black, textAlign: 'center' }}
              />
            )}
          </View>
        </GradientFace>
      </Button>
    </View>
  );
});
