import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Guarded } from '../../ui/page/Guarded';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { flexHelper } from '../../ui/styleUtils';
import { BoardingPassCard } from './BoardingPassCard';
import { passName } from './passName';

/** The boarding passes that the phone keeps. It needs no network. */
export function BoardingPassScreen() {
  const navigation = useNavigation<Navigation>();
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_boarding_pass')}>
      <KeptPasses />
    </TitledScreen>
  );
}

export function KeptPasses() {
  const { passes, openIndex } = useSlices(({ checkin }) => ({
    passes: checkin.cachedBoardingPassList,
    openIndex: checkin.boardingPassScreenIndex,
  }));
  const { setBoardingPassScreenIndex, listBoardingPasses } = useActions();
  const scroll = useRef<ScrollViewInstance>(null);
  // Before the first picture: whichever was open last
  useLayoutEffect(() => void setBoardingPassScreenIndex(-1), [setBoardingPassScreenIndex]);
  useEffect(() => {
    listBoardingPasses();
  }, [listBoardingPasses]);
  return passes.length ? (
    // Few: old ones drop out
    <ScrollView ref={scroll} showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
      {passes.map((pass, index) => (
        // A pass may be kept twice
        <Guarded key={index}>
          <BoardingPassCard
            label={passName(pass) || pass.bookingId}
            isBoardingCardPrintable
            seatNumber={pass.selectedSeat?.seat?.seatNumber ?? pass.seatName}
            isOpen={index === openIndex}
            pass={pass}
            onClick={() => setBoardingPassScreenIndex(index === openIndex ? -1 : index)}
            onCutOff={(y) => scroll.current?.scrollTo({ y })}
          />
        </Guarded>
      ))}
    </ScrollView>
  ) : (
    <View style={flexHelper.centering}>
      <CustomText label={translate('boarding_pass_no_available_boarding')} style={flexHelper.centerText} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: sizes.ns_10, paddingTop: sizes.ns_10, paddingBottom: normalizeSize(120) },
});
