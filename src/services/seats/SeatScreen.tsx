import { useNavigation } from '@react-navigation/native';
import { memo, useMemo, useState } from 'react';
import { SectionList } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { PictureButton } from '../../ui/PictureButton';
import { NoOffer } from '../flow/NoOffer';
import { ServiceTabsScreen } from '../flow/ServiceTabsScreen';
import { useServiceParams } from '../flow/useServiceParams';
import { SeatInfoModal } from './SeatInfoModal';
import { ROW_HEIGHT, SeatColumnHeader, SeatRowView } from './SeatRowView';
import type { SeatMapCell, SeatMapSection } from './seatMap';

/** The seats of each flight. A press on one asks who sits there. */
export function SeatScreen() {
  const [isSeatInfoModalOpen, setSeatInfoModalOpen] = useState(false);
  return (
    <>
      <ServiceTabsScreen
        group="SEAT"
        renderPage={({ key }) => <SeatMapPage segmentIndex={Number(key)} />}
        rightComponent={() => (
          <PictureButton
            name="qvx_ic_info_yellow"
            size={sizes.ns_18}
            label={translate('seat_info')}
            onPress={() => setSeatInfoModalOpen(true)}
          />
        )}
      />
      <SeatInfoModal visible={isSeatInfoModalOpen} closeModal={() => setSeatInfoModalOpen(false)} />
    </>
  );
}

/** Where the list's pieces lie, so that it needn't measure them: each section's letters, its rows and an empty end */
function placesOf(sections: readonly SeatMapSection[] = []) {
  let offset = TOP;
  return sections
    .flatMap(({ data }) => [ROW_HEIGHT, ...data.map(() => ROW_HEIGHT), 0])
    .map((length, index) => {
      offset += length;
      return { length, offset: offset - length, index };
    });
}

const TOP = sizes.ns_4;

const SeatMapPage = memo(function SeatMapPage({ segmentIndex }: { segmentIndex: number }) {
  const navigation = useNavigation<Navigation>();
  const { actionType } = useServiceParams();
  const { sections } = useSlices(({ seatmap }) => ({ sections: seatmap.seatMapList[segmentIndex] }));
  const { seatMapSelection } = useActions();
  const press = (seat: SeatMapCell, cellIndex: number, index: number, section: number) =>
    seatMapSelection(seat, navigation, segmentIndex, cellIndex, index, section, actionType);
  // What a list calls a key has to be a text of its own
  const parts = useMemo(
    () => sections?.map(({ key: columns, ...section }) => ({ ...section, columns, key: `${section.index}` })),
    [sections],
  );
  const places = useMemo(() => placesOf(sections), [sections]);
  if (!parts) return null;
  if (!parts.some(({ data }) => data.some(({ seats }) => seats.length)))
    return <NoOffer text={translate('ssr_screen_no_available_ssr')} />;
  return (
    <SectionList
      sections={parts}
      keyExtractor={({ number }) => `${number}`}
      renderSectionHeader={({ section }) => <SeatColumnHeader data={section.columns} />}
      renderItem={({ item, index, section }) => (
        <SeatRowView
          number={item.number}
          seats={item.seats}
          actionType={actionType}
          onSeatPressed={(seat, cellIndex) => press(seat, cellIndex, index, section.index)}
        />
      )}
      initialNumToRender={16}
      getItemLayout={(_, index) => places[index]}
      stickySectionHeadersEnabled={false}
      bounces={false}
      contentContainerStyle={{
        flexGrow: 1,
        justifyContent: 'center',
        paddingTop: TOP,
        paddingBottom: normalizeSize(70),
      }}
    />
  );
});
