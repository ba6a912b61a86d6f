import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { rewriteDate } from '../../ui/dateUtils';
import { sizes } from '../../ui/normalizeSize';
import { ArrowImage } from '../../ui/page/ArrowImage';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper } from '../../ui/styleUtils';
import { CityName } from './CityName';
import type { JourneyHeaderProps } from './CompactJourneyHeader';
import { DottedLine } from './DottedLine';
import { EditLink, linkHeight } from './EditLink';
import { HeaderStrip } from './HeaderStrip';
import { timeOf } from './hops';

type Props = JourneyHeaderProps & {
  isFirst: boolean;
  duration: string;
  hasArrow: boolean;
  /** The room that the link over the header takes */
  linkWidth?: number;
};

/** Which way, when, from where to where and how long */
export function FullJourneyHeader({
  journey,
  depCity,
  arrCity,
  isOpen,
  isCancelled,
  isFirst,
  duration,
  hasArrow,
  linkWidth = 0,
}: Props) {
  const time = { fontSize: 12, fontWeight: 'bold', style: { color: customColors.darkBlue } } as const;
  return (
    <HeaderStrip
      width={sizes.ns_24}
      isCancelled={isCancelled}
      icon={<Picture name={isCancelled ? 'ic_cancel_blue' : 'qvx_ic_check'} size={sizes.ns_12} color="white" />}
    >
      <View style={styles.content}>
        <View style={styles.titleRow}>
          <CustomText
            label={translate(isFirst ? 'departure_collapsible_departure' : 'departure_collapsible_return')}
            fontSize={11}
            fontWeight="bold"
            style={[flexHelper.flex, { marginRight: linkWidth }]}
          >
            <CustomText
              label={` ${rewriteDate(journey.depDateTime, 'DD.MM.YYYY', 'DD MMM, ddd')}`}
              fontSize={11}
              fontWeight="light"
              style={flexHelper.darkGreyText}
            />
          </CustomText>
          {hasArrow && (
            <ArrowImage source="ic_dropdown_up" opposite isActive={isOpen} width={sizes.ns_9} height={sizes.ns_9} />
          )}
        </View>
        <Stretch from={<CityName name={depCity} />} to={<CityName name={arrCity} />}>
          <Picture name="qvx_ic_flight_row_plane_blue" size={sizes.ns_12} />
        </Stretch>
        <Stretch
          from={<CustomText label={timeOf(journey.depDateTime)} {...time} />}
          to={<CustomText label={timeOf(journey.arrDateTime)} {...time} />}
        >
          <CustomText label={duration} fontSize={8} style={flexHelper.darkGreyText} />
        </Stretch>
      </View>
    </HeaderStrip>
  );
}

/** Leads back to where the journey can be chosen again. It lies over the header, before the arrow. */
export const EditJourneyLink = ({ onPress, onLayout }: Pick<ViewProps, 'onLayout'> & { onPress: () => void }) => (
  <View onLayout={onLayout} style={styles.link}>
    <EditLink label={translate('booking_flight_summary_edit')} fontSize={11} onPress={onPress} />
  </View>
);

const Stretch = ({ from, to, children }: { from: ReactNode; to: ReactNode; children: ReactNode }) => (
  <View style={styles.stretch}>
    {from}
    <DottedLine style={styles.dots} />
    {children}
    <DottedLine style={styles.dots} />
    {to}
  </View>
);

const styles = StyleSheet.create({
  content: { flex: 1, gap: sizes.ns_6, padding: sizes.ns_12, paddingTop: sizes.ns_8 },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_8,
    minHeight: linkHeight + sizes.ns_6,
    paddingBottom: sizes.ns_6,
    borderBottomWidth: 1,
    borderColor: customColors.disabledColor,
  },
  link: { position: 'absolute', top: sizes.ns_8, right: sizes.ns_12 + sizes.ns_9 + sizes.ns_8 },
  stretch: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_8 },
  dots: { flex: 1, minWidth: sizes.ns_12 },
});
