import { translate } from '../../texts/localization';
import { Button } from '../Button';
import { CustomText } from '../CustomText';
import { normalizeSize, type SizeSet, sizes as screenSizes } from '../normalizeSize';
import { Picture } from '../pictures/Picture';
import { customColors, customShadowStyle, flexHelper } from '../styleUtils';

type Props = { headerText: string; onPress: () => void; sizes?: SizeSet };

/** The title bar of a sheet. A press anywhere on it closes the sheet. */
export function ModalHeader({ headerText, onPress, sizes = screenSizes }: Props) {
  return (
    <Button
      onPress={() => onPress()}
      accessibilityHint={translate('spoken_close')}
      style={[
        customShadowStyle(2, customColors.white),
        {
          height: normalizeSize(50),
          flexDirection: 'row',
          alignItems: 'center',
          paddingHorizontal: sizes.ns_18,
          zIndex: 5,
        },
      ]}
    >
      <CustomText label={headerText} fontWeight="bold" style={flexHelper.flex} />
      <Picture name="qvx_ic_cancel_yellow" size={sizes.ns_16} />
    </Button>
  );
}
