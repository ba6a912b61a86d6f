import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { FlatList, type FlatListInstance, StyleSheet, View } from 'react-native';
import type { Navigation } from '../../app/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { flexHelper } from '../../ui/styleUtils';
import { BoardingPassCard } from './BoardingPassCard';
import { passName } from './passName';

/** The boarding passes that the phone keeps. It needs no network. */
export function BoardingPassScreen() {
  const navigation = useNavigation<Navigation>();
  const { passes, openIndex } = useSlices(({ checkin }) => ({
    passes: checkin.cachedBoardingPassList,
    openIndex: checkin.boardingPassScreenIndex,
  }));
  const { setBoardingPassScreenIndex } = useActions();
  const list = useRef<FlatListInstance>(null);
  // Before the first picture: whichever was open last
  useLayoutEffect(() => void setBoardingPassScreenIndex(-1), [setBoardingPassScreenIndex]);
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_boarding_pass')}>
      {passes.length ? (
        <FlatList
          ref={list}
          data={passes}
          extraData={openIndex}
          // A pass may be kept twice
          keyExtractor={(_, index) => String(index)}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
          renderItem={({ item, index }) => (
            <BoardingPassCard
              label={passName(item)}
              isBoardingCardPrintable
              seatNumber={item.selectedSeat?.seat?.seatNumber ?? item.seatName}
              isOpen={index === openIndex}
              pass={item}
              onClick={() => setBoardingPassScreenIndex(index === openIndex ? -1 : index)}
              // Once the list knows the new heights, too
              onCutOff={() => requestAnimationFrame(() => list.current?.scrollToIndex({ index }))}
            />
          )}
        />
      ) : (
        <View style={flexHelper.centering}>
          <CustomText label={translate('boarding_pass_no_available_boarding')} style={flexHelper.centerText} />
        </View>
      )}
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  list: { gap: sizes.ns_10, paddingTop: sizes.ns_10, paddingBottom: normalizeSize(120) },
});
