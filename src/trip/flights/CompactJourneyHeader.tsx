/*
 * Draws the short header of a journey: both cities with a plane between dotted lines, the
 * departure below them and an arrow at the side. It holds no state and handles no press, so
 * whoever shows it decides whether the journey is open.
 */
import { StyleSheet, View } from 'react-native';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { ArrowImage } from '../../ui/page/ArrowImage';
import { Picture } from '../../ui/pictures/Picture';
import { flexHelper } from '../../ui/styleUtils';
import { CityName } from './CityName';
import { DottedLine } from './DottedLine';
import { HeaderStrip } from './HeaderStrip';
import { dateOf, type ShownJourney, timeOf } from './hops';

export type JourneyHeaderProps = {
  journey: ShownJourney;
  /**
   * Both cities are written in capitals, and one of more than 10 characters may shrink: at 11 it
   * gives way, at 10 it keeps its width.
   */
  depCity: string;
  arrCity: string;
  /**
   * Reaches only the arrow. The rest of the header looks the same open or closed.
   */
  isOpen: boolean;
  /**
   * Handed on to the strip around the content, the texts in here don't change with it.
   */
  isCancelled: boolean;
};

/** From where to where, and when it leaves */
export function CompactJourneyHeader({ journey, depCity, arrCity, isOpen, isCancelled }: JourneyHeaderProps) {
  // Date and time are joined after empty ones are dropped, so a missing time leaves the date
  // alone, without a dash behind it.
  return (
    <HeaderStrip width={sizes.ns_5} isCancelled={isCancelled}>
      <View style={styles.content}>
        <View style={[flexHelper.flex, { gap: sizes.ns_4 }]}>
          <View style={styles.cities}>
            <CityName name={depCity} />
            <DottedLine style={styles.dots} />
            <Picture name="qvx_ic_flight_row_plane_blue" size={sizes.ns_12} />
            <DottedLine style={styles.dots} />
            <CityName name={arrCity} />
          </View>
          <CustomText
            label={[dateOf(journey.depDateTime), timeOf(journey.depDateTime)].filter(Boolean).join(' - ')}
            fontSize={10}
            fontWeight="light"
            style={flexHelper.darkGreyText}
          />
        </View>
        <ArrowImage source="ic_dropdown_up" opposite isActive={isOpen} width={sizes.ns_9} height={sizes.ns_9} />
      </View>
    </HeaderStrip>
  );
}

/**
 * The dots need a width here: DottedLine brings only its height, and its drawing fills whatever
 * width it gets. content takes all the space in the strip, which pushes the arrow to the far edge.
 */
const styles = StyleSheet.create({
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_14,
    paddingVertical: sizes.ns_10,
    paddingLeft: sizes.ns_13,
    paddingRight: sizes.ns_14,
  },
  cities: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_6 },
  dots: { width: sizes.ns_13 },
});
