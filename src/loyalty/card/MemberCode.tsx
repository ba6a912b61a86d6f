import { View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { pictures } from '../../ui/pictures/pictures';
import { customColors } from '../../ui/styleUtils';

type Props = { text: string; size: number; logoSize: number; margin: number };

/** Tells a machine who the member is. */
export const MemberCode = ({ text, size, logoSize, margin }: Props) => (
  <View aria-hidden style={{ padding: margin, borderRadius: 6, backgroundColor: customColors.white }}>
    <QRCode
      value={text}
      size={size}
      // As much is left readable as the mark covers
      ecl="Q"
      logo={pictures.logo_quilvara_qr.source}
      logoSize={logoSize}
      logoBackgroundColor={customColors.transparent}
    />
  </View>
);
