import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { goHome, type Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText, runningLine } from '../../ui/CustomText';
import { useNewest } from '../../ui/debounce';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { BackPressWrapper } from '../../ui/page/BackPressWrapper';
import { Guarded } from '../../ui/page/Guarded';
import { HeaderBar } from '../../ui/page/HeaderBar';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { useAtRest } from '../../ui/page/useAtRest';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, firstLetterUppercaseForLongString, flexHelper, SCREEN_HEIGHT } from '../../ui/styleUtils';
import type { CheckinTraveller } from '../checkinTraveller';
import { BoardingPassCard } from './BoardingPassCard';
import { passOf } from './passOf';
import { VisitCountersModal } from './VisitCountersModal';

/** The end of a check-in: everybody's boarding pass, and the way home. There's no way back into it. */
export function CheckinResult() {
  const navigation = useNavigation<Navigation>();
  const { visitCounterModal } = useSlices(({ checkin }) => ({ visitCounterModal: checkin.visitCounterModal }));
  const { ciShowHideVisitCountersModal } = useActions();
  const travellers = useCheckedIn();
  const scroll = useRef<ScrollViewInstance>(null);
  return (
    <BackPressWrapper>
      <View style={styles.screen}>
        <HeaderBar title={translate('header_checkin_result')} leftComponent="none" />
        {travellers && (
          <ScrollView ref={scroll} contentContainerStyle={styles.content}>
            <Picture name="qvx_ic_background_map" color={customColors.darkGrey} style={styles.map} />
            <View style={styles.sign}>
              <Picture name="qvx_ic_success" size={normalizeSize(50)} />
            </View>
            <CustomText label={translate('checkin_result_success_text')} fontSize={13} style={styles.text} />
            <Guarded>
              <Passes travellers={travellers} onCutOff={(y) => scroll.current?.scrollTo({ y })} />
            </Guarded>
          </ScrollView>
        )}
        <ScreenFooter
          visible
          label={translate('checkin_result_footer_text')}
          onPress={() => goHome(navigation.getParent())}
        />
        <VisitCountersModal isVisible={visitCounterModal} closeModal={() => ciShowHideVisitCountersModal(false)} />
      </View>
    </BackPressWrapper>
  );
}

/** Those whom this check-in was for. Their passes are asked for once the screen has slid in. */
function useCheckedIn(): CheckinTraveller[] | undefined {
  const { passengers } = useSlices(({ checkin }) => ({ passengers: checkin.passengers }));
  const { getBoardingPass } = useActions();
  const newest = useNewest(passengers);
  const [travellers, setTravellers] = useState<CheckinTraveller[]>();
  const isAtRest = useAtRest();
  useEffect(() => {
    if (!isAtRest) return;
    getBoardingPass();
    setTravellers(newest.current.filter(({ selected }) => selected));
  }, [isAtRest, getBoardingPass, newest]);
  return travellers;
}

type PassesProps = { travellers: CheckinTraveller[]; onCutOff: (top: number) => void };

function Passes({ travellers, onCutOff }: PassesProps) {
  const { passes, openIndex } = useSlices(({ checkin }) => ({
    passes: checkin.boardingPassList,
    openIndex: checkin.boardingSelectedIndex,
  }));
  const { getBoardingPass, ciSetBoardingSelectedIndex, ciShowHideVisitCountersModal } = useActions();
  const press = (index: number) => {
    if (!travellers[index].isBoardingCardPrintable) {
      ciShowHideVisitCountersModal(true);
      return;
    }
    const opens = index !== openIndex;
    ciSetBoardingSelectedIndex(opens ? index : -1);
    // They haven't arrived: there's no other way to them
    if (opens && !passes.length) getBoardingPass();
  };
  return travellers.map(({ id, givenName, surname, isBoardingCardPrintable = false }, index) => (
    <BoardingPassCard
      key={id}
      label={[givenName, surname].map(firstLetterUppercaseForLongString).join(' ')}
      isBoardingCardPrintable={isBoardingCardPrintable}
      isOpen={index === openIndex}
      pass={passOf(index, travellers, passes)}
      onClick={() => press(index)}
      onCutOff={onCutOff}
    />
  ));
}

const styles = StyleSheet.create({
  screen: { ...flexHelper.flex, backgroundColor: customColors.mainBackground },
  content: { gap: sizes.ns_10, paddingBottom: normalizeSize(100) },
  map: { position: 'absolute', top: 0, left: 0, right: 0, height: SCREEN_HEIGHT / 3 },
  sign: { height: SCREEN_HEIGHT / 3, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center', lineHeight: runningLine(13), marginHorizontal: sizes.ns_24, marginBottom: sizes.ns_18 },
});
