import { useId, useState } from 'react';
import { Image, type ImageSourcePropType, View } from 'react-native';
import { translate } from '../../texts/localization';
import { Button } from '../Button';
import { CustomText, emptyLine, type FontWeight } from '../CustomText';
import { normalizeSize, type SizeSet, sizes as screenSizes } from '../normalizeSize';
import { PictureButton } from '../PictureButton';
import { Picture } from '../pictures/Picture';
import type { PictureName } from '../pictures/pictures';
import { customColors, flexHelper } from '../styleUtils';
import { FieldError, spokenError } from './FieldError';
import { FieldText, type FieldTextProps } from './FieldText';

export type CustomTextInputProps = FieldTextProps & {
  textLabel?: string;
  /** False keeps the label's line, but leaves it empty */
  showLabel?: boolean;
  /** Of the label */
  fontWeight?: FontWeight;
  error?: boolean;
  /** Key of the error's text, or the text itself */
  errorMessage?: string;
  /** For fields that share an error's line: its id */
  errorLine?: string;
  icon?: PictureName;
  /** Sets the icon in from the edge */
  searchInput?: boolean;
  /** A country's flag before the text */
  flagImage?: ImageSourcePropType;
  /** Half as large as the text */
  rightIcon?: PictureName;
  /** An eye shows and hides what was typed */
  visibilityOption?: boolean;
  greyedBackground?: boolean;
  /** "checkin": no line, and everything closer together */
  screenType?: string;
  /** Makes the whole field a button */
  onPress?: () => void;
  sizes?: SizeSet;
};

/** A press on the label meets the text too. */
const reach = { top: normalizeSize(12) };

/** A text field with its label above and its error below. It judges nothing; forms take `ValidatedTextInput`. */
export function CustomTextInput({
  textLabel,
  showLabel = true,
  fontWeight = 'light',
  error = false,
  errorMessage,
  errorLine,
  icon,
  searchInput,
  flagImage,
  rightIcon,
  visibilityOption,
  greyedBackground,
  screenType,
  onPress,
  sizes = screenSizes,
  ...text
}: CustomTextInputProps) {
  const [isEyeOpen, setIsEyeOpen] = useState(false);
  const ownLine = useId();
  const failure = { id: errorLine ?? ownLine, error, errorMessage };
  const isCheckin = screenType === 'checkin';
  const { fontSize = 12, accessibilityLabel, secureTextEntry } = text;

  const frame = (
    <View
      style={{
        borderBottomWidth: isCheckin ? 0 : 1,
        borderColor: error ? customColors.errorRed : customColors.greyBottom,
        opacity: greyedBackground ? 0.5 : 1,
      }}
    >
      {textLabel !== undefined && (
        <CustomText
          label={(showLabel && textLabel.toUpperCase()) || emptyLine}
          fontSize={10}
          fontWeight={fontWeight}
          style={error ? flexHelper.errorRedText : isCheckin ? flexHelper.greyText : flexHelper.blackText}
        />
      )}
      <View style={{ flexDirection: 'row', alignItems: 'center' }}>
        {icon && (
          <Picture
            name={icon}
            size={normalizeSize(fontSize)}
            style={{ marginLeft: searchInput ? sizes.ns_10 : 0, marginRight: sizes.ns_4 }}
          />
        )}
        {flagImage && (
          <Image
            source={flagImage}
            resizeMode="contain"
            style={{ width: sizes.ns_14, height: sizes.ns_16, marginHorizontal: sizes.ns_4 }}
          />
        )}
        <FieldText
          hitSlop={reach}
          {...text}
          {...spokenError(failure)}
          accessibilityLabel={accessibilityLabel ?? textLabel}
          secureTextEntry={secureTextEntry === true || (visibilityOption === true && !isEyeOpen)}
          style={{ paddingVertical: isCheckin ? 4 : 11 }}
        />
        {rightIcon && (
          <Picture
            name={rightIcon}
            size={normalizeSize(fontSize / 2)}
            style={{ marginLeft: sizes.ns_4, marginVertical: sizes.ns_4 }}
          />
        )}
        {visibilityOption && (
          <PictureButton
            name={isEyeOpen ? 'ic_visible' : 'ic_hide'}
            size={sizes.ns_14}
            label={translate(isEyeOpen ? 'spoken_hide_password' : 'spoken_show_password')}
            onPress={() => setIsEyeOpen(!isEyeOpen)}
          />
        )}
      </View>
    </View>
  );

  return (
    <View>
      {onPress ? (
        <Button accessibilityLabel={accessibilityLabel} onPress={() => onPress()}>
          {frame}
        </Button>
      ) : (
        frame
      )}
      {!errorLine && <FieldError {...failure} textAlign={isCheckin ? 'left' : 'right'} sizes={sizes} />}
    </View>
  );
}
