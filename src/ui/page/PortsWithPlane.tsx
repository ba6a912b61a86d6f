import { memo } from 'react';
import { View } from 'react-native';
import { CustomText } from '../CustomText';
import { type SizeSet, sizes as screenSizes } from '../normalizeSize';
import { Picture } from '../pictures/Picture';
import { customColors } from '../styleUtils';

type Props = {
  depPort: string;
  arrPort: string;
  nonBold?: boolean;
  /** The arrival takes all the room that is left */
  flex?: boolean;
  withDots?: boolean;
  loyaltyScreen?: boolean;
  sizes?: SizeSet;
};

/** A route on one line: from, a plane, to */
export const PortsWithPlane = memo(function PortsWithPlane({
  depPort,
  arrPort,
  nonBold,
  flex,
  withDots,
  loyaltyScreen,
  sizes = screenSizes,
}: Props) {
  const city = { fontWeight: nonBold ? 'regular' : 'bold', numberOfLines: 1 } as const;
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center' }}>
      <CustomText label={depPort} {...city} style={{ flexShrink: 1 }} />
      {withDots && <Dots sizes={sizes} marginLeft={sizes.ns_6} />}
      <Picture
        name={loyaltyScreen ? 'qvx_ic_loyalty_plane' : 'qvx_ic_flight_row_plane_blue'}
        size={sizes.ns_14}
        style={{ marginHorizontal: sizes.ns_6 }}
      />
      {withDots && <Dots sizes={sizes} marginRight={sizes.ns_4} />}
      {/* Cut before the departure is, but never out of sight */}
      <CustomText label={arrPort} {...city} style={flex ? { flex: 1, minWidth: '35%' } : { flexShrink: 1 }} />
    </View>
  );
});

/** Two dashes */
function Dots({ sizes, ...margin }: { sizes: SizeSet; marginLeft?: number; marginRight?: number }) {
  const dash = <View style={{ width: sizes.ns_1, height: 2, borderRadius: 1, backgroundColor: customColors.black }} />;
  return (
    <View style={[{ width: sizes.ns_5, flexDirection: 'row', justifyContent: 'space-between' }, margin]}>
      {dash}
      {dash}
    </View>
  );
}
