import { type ReactElement, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { Port } from '../../gateway/contentRecords';
import { translate } from '../../texts/localization';
import { CustomText, runningLine } from '../../ui/CustomText';
import { useNewest } from '../../ui/debounce';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { InlineLoading } from '../../ui/overlays/InlineLoading';
import { FlightListRow } from './FlightListRow';
import type { JourneyList, OfferedFlight } from './journeyList';

type Props = {
  /** The strip of days whose current one is shown */
  journey: JourneyList[number] | undefined;
  scrollerLoading: boolean;
  flightSelected: (index: number, fareTypeIndex: number) => void;
  infoModalPressed: (option: OfferedFlight) => void;
  ports: readonly Port[];
  defaultLanguage?: string;
  actionType: string;
  /** Stands above the flights and scrolls with them */
  header?: ReactElement;
};

/** The flights of a day, for whoever lets one be chosen */
export function FlightList({ journey, scrollerLoading, flightSelected, infoModalPressed, header, ...shared }: Props) {
  const newest = useNewest({ flightSelected, infoModalPressed });
  // The same for a list's whole life: rows redraw only for their flight
  const [handlers] = useState(() => ({
    flightSelected: (index: number, fareTypeIndex: number) => newest.current.flightSelected(index, fareTypeIndex),
    onInfoModalPressed: (option: OfferedFlight) => newest.current.infoModalPressed(option),
  }));
  const flights = journey?.journeys[journey.currentIndex]?.data;
  return (
    <FlatList
      data={scrollerLoading ? [] : flights}
      renderItem={({ item, index }) => <FlightListRow item={item} index={index} {...handlers} {...shared} />}
      ListHeaderComponent={header}
      ListEmptyComponent={
        <View style={styles.empty}>
          {scrollerLoading ? (
            <InlineLoading isVisible />
          ) : (
            <CustomText
              label={translate('select_no_flight_message')}
              fontSize={14}
              fontWeight="light"
              style={styles.message}
            />
          )}
        </View>
      }
      // What a phone shows comes at once, the flights below it in small steps, and the others on the way there
      initialNumToRender={6}
      maxToRenderPerBatch={4}
      windowSize={5}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  // A footer may stand over the end
  content: { paddingBottom: normalizeSize(120) },
  empty: { marginVertical: normalizeSize(80), marginHorizontal: sizes.ns_30 },
  message: { textAlign: 'center', lineHeight: runningLine(14) },
});
