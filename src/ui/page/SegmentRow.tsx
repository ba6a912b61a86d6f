import { memo } from 'react';
import { View } from 'react-native';
import type { Segment } from '../../gateway/bookingRecord';
import type { Port } from '../../gateway/contentRecords';
import { appConstants } from '../../store/appConstants';
import { cityOrCode } from '../../texts/portNames';
import { Button } from '../Button';
import { CustomText } from '../CustomText';
import { compareWithDateAndTime, dateFormatForCheckIn } from '../dateUtils';
import { GradientFace } from '../GradientFace';
import { normalizeSize, type SizeSet, sizes as screenSizes } from '../normalizeSize';
import { Picture } from '../pictures/Picture';
import type { PictureName } from '../pictures/pictures';
import { customColors, customShadowStyle, flexHelper } from '../styleUtils';
import { PortsWithPlane } from './PortsWithPlane';

type Props = {
  item?: Partial<Pick<Segment, 'depPort' | 'arrPort' | 'depDateTime' | 'airline' | 'flightNumber' | 'aircraft'>>;
  index: number;
  ports: readonly Port[];
  onPress: (index: number) => void;
  /** The card with this index gets the gradient rim */
  selectedIndex?: number;
  /** The card with this index gets the light-blue border */
  changeFlightSelectedIndex?: number;
  /** Dims and locks a flight that has left */
  services?: boolean;
  disabled?: boolean;
  marginBottom?: number;
  marginHorizontal?: number;
  withDots?: boolean;
  loyaltyScreen?: boolean;
  haveIcon?: boolean;
  icon?: PictureName;
  sizes?: SizeSet;
};

/** The card of one flight */
export const SegmentRow = memo(function SegmentRow({
  item,
  index,
  ports,
  onPress,
  selectedIndex,
  changeFlightSelectedIndex,
  services,
  disabled,
  marginBottom,
  marginHorizontal,
  withDots,
  loyaltyScreen,
  haveIcon,
  icon,
  sizes = screenSizes,
}: Props) {
  if (!item) return null;
  const { depPort, arrPort, depDateTime, airline, flightNumber, aircraft } = item;
  const number = [airline, flightNumber].filter(Boolean).join('-');
  const isClosed = Boolean(services && depDateTime && hasLeft(depDateTime));
  const isSelected = index === selectedIndex;
  const isChangeSelected = index === changeFlightSelectedIndex;
  const isChoice = selectedIndex !== undefined || changeFlightSelectedIndex !== undefined;
  const content = (
    <View style={{ borderRadius: 3, padding: sizes.ns_14, backgroundColor: customColors.white }}>
      <PortsWithPlane
        depPort={cityOrCode(ports, depPort)}
        arrPort={cityOrCode(ports, arrPort)}
        flex
        withDots={withDots}
        loyaltyScreen={loyaltyScreen}
        sizes={sizes}
      />
      <CustomText
        label={depDateTime && dateFormatForCheckIn(depDateTime)}
        fontWeight="light"
        style={{ marginTop: sizes.ns_3 }}
      />
      <View style={{ flexDirection: 'row', alignItems: 'center', marginTop: sizes.ns_10 }}>
        <CustomText
          label={[number, aircraft?.type].filter(Boolean).join(' | ')}
          fontSize={10}
          style={[flexHelper.flex, flexHelper.darkGreyText]}
        />
        {haveIcon && icon && <Picture name={icon} size={sizes.ns_20} />}
      </View>
    </View>
  );
  return (
    <Button
      {...(isChoice && { accessibilityRole: 'radio', 'aria-checked': isSelected || isChangeSelected })}
      disabled={disabled || isClosed}
      onPress={() => onPress(index)}
      style={[
        customShadowStyle(4, customColors.white),
        {
          borderRadius: 3,
          borderWidth: 1,
          borderColor: isChangeSelected ? customColors.secondLightBlueGradient : customColors.white,
          marginBottom: marginBottom ?? sizes.ns_12,
          marginHorizontal: marginHorizontal ?? sizes.ns_12,
          opacity: isClosed ? 0.5 : 1,
        },
      ]}
    >
      {isSelected ? <GradientFace style={rim}>{content}</GradientFace> : <View style={rim}>{content}</View>}
    </Button>
  );
});

const rim = { borderRadius: 3, padding: normalizeSize(1) };

/** Whether the flight leaves in this minute or has left. */
const hasLeft = (depDateTime: string): boolean => {
  const [date = '', time = ''] = depDateTime.split(' ');
  return compareWithDateAndTime(date, time.slice(0, 5), appConstants.mbkDateLimit, appConstants.mbkTimeLimit);
};
