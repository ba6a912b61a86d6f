import { Button } from '../Button';
import { CustomText } from '../CustomText';
import { GradientFace } from '../GradientFace';
import { normalizeSize } from '../normalizeSize';
import { flexHelper } from '../styleUtils';

/** The one button at the bottom of a sheet */
export function ModalFooter({ footerText, onPress }: { footerText: string; onPress: () => void }) {
  return (
    <Button onPress={() => onPress()}>
      <GradientFace style={{ height: normalizeSize(60), alignItems: 'center', justifyContent: 'center' }}>
        <CustomText label={footerText} fontSize={14} fontWeight="bold" style={flexHelper.whiteText} />
      </GradientFace>
    </Button>
  );
}
