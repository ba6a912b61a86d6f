/*
 * Shows the forbidden goods as rows of tiles and holds back check-in until the rules are accepted.
 * The consent is kept in the checkin slice, so it would outlive the screen; gaining focus and
 * going back both clear it. One exception is settled at mount, when the chosen flight is already
 * loaded but its seat map is missing. The footer's button then hands the navigation object to
 * onContinueCheckin, which takes over from there.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Navigation } from '../store/navigationRef';
import { screenRoutes } from '../store/screenRoutes';
import { useActions, useSlices } from '../store/useStore';
import type { TextKey } from '../texts/enTranslations';
import { translate } from '../texts/localization';
import { CustomText, runningLine } from '../ui/CustomText';
import { normalizeSize, sizes } from '../ui/normalizeSize';
import { ScreenFooter } from '../ui/page/ScreenFooter';
import { TitledScreen } from '../ui/page/TitledScreen';
import { Picture } from '../ui/pictures/Picture';
import type { PictureName } from '../ui/pictures/pictures';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '../ui/styleUtils';
import { chosenFlight } from './checkinSlice';

type Tile = { picture: PictureName; text: TextKey; numberOfLines?: number };

/**
 * The first text of a row serves as the row's React key and each text as its tile's, so texts must
 * not repeat. A row with fewer than three tiles gets extra side margins.
 */
const rows: Tile[][] = [
  [
    { picture: 'ic_explosives', text: 'checkin_prohibited_item_explosives' },
    { picture: 'ic_flammable_solids', text: 'checkin_prohibited_item_flammable_solids', numberOfLines: 2 },
    { picture: 'ic_radioactive_materials', text: 'checkin_prohibited_item_radioactive_materials', numberOfLines: 2 },
  ],
  [
    { picture: 'ic_corrosive_materials', text: 'checkin_prohibited_item_corrosive_materials' },
    { picture: 'ic_flammable_liquids', text: 'checkin_prohibited_item_flammable_liquids', numberOfLines: 2 },
    { picture: 'ic_flammable_gases', text: 'checkin_prohibited_item_flammable_gases', numberOfLines: 2 },
  ],
  [
    { picture: 'ic_poisons', text: 'checkin_prohibited_item_poisons' },
    { picture: 'ic_oxidizers', text: 'checkin_prohibited_item_oxidizers', numberOfLines: 2 },
  ],
];

/**
 * What may not come on board. Nobody goes on without having accepted the rules, each time: only who comes back because
 * the seats couldn't be loaded has done so already.
 */
export function CheckinDangerousGoodsScreen() {
  const navigation = useNavigation<Navigation>();
  // lackedSeats holds when the first segment in the ssr slice is the flight chosen for check-in
  // and yet no seat map stands first in the list: the flight was got ready, its seats were not.
  const { isAccepted, lackedSeats, rules } = useSlices(({ checkin, initial, seatmap, ssr }) => ({
    isAccepted: checkin.hasAcceptedRules,
    lackedSeats: ssr.segmentList[0]?.id === chosenFlight(checkin)?.id && !seatmap.seatMapList[0],
    rules: initial.cmsWebviewContent.checkinRules,
  }));
  const { setCheckinRules, onContinueCheckin } = useActions();
  // useRef takes its argument on the first render alone, so the exception is judged as the screen
  // mounts. Seat data that changes later can't switch it on again.
  const keepsConsent = useRef(lackedSeats);
  // The callback has to keep its identity. useFocusEffect runs again whenever it gets a new
  // function while focused, so an inline one would clear the tick on the very render that follows
  // ticking it.
  useFocusEffect(
    useCallback(() => {
      // A screen mounted with lackedSeats true skips the reset at its first focus and then drops
      // the exception. A later focus, such as coming back from the rules page, finds false and
      // clears the consent.
      if (!keepsConsent.current) setCheckinRules(false);
      keepsConsent.current = false;
    }, [setCheckinRules]),
  );
  const back = () => {
    navigation.goBack();
    setCheckinRules(false);
  };
  const openRules = () => {
    // The rules' content may not be there; the empty object lets the destructuring pass, and
    // without a link the press does nothing.
    const { link: url, title } = rules ?? {};
    if (url) navigation.navigate(screenRoutes.WEBVIEW_SCREEN, { url, title });
  };
  // Unlike a button that complains when pressed, this one is disabled until the tick is set, so
  // onContinueCheckin needs no check of consent here.
  return (
    <TitledScreen onBack={back} title={translate('header_check_in')}>
      <ScrollView contentContainerStyle={styles.content}>
        <CustomText
          label={translate('check_in_prohibited_items_title')}
          fontSize={14}
          fontWeight="semi-bold"
          style={styles.title}
        />
        {rows.map((tiles) => (
          <View key={tiles[0].text} style={[styles.tiles, tiles.length < 3 && styles.lastTiles]}>
            {tiles.map(({ picture, text, numberOfLines }) => (
              <View key={text} style={styles.tile}>
                <Picture name={picture} size={normalizeSize(72)} />
                <CustomText
                  label={translate(text)}
                  fontSize={10}
                  fontWeight="semi-bold"
                  numberOfLines={numberOfLines}
                  style={styles.name}
                />
              </View>
            ))}
          </View>
        ))}
      </ScrollView>
      <ScreenFooter
        visible
        withRightArrow
        label={translate('check_in_continue')}
        isDisabled={!isAccepted}
        onPress={() => onContinueCheckin(navigation)}
        hasCheckBox
        isChecked={isAccepted}
        readTerms={translate('checkin_rules_title')}
        firstLink={translate('checkin_dangerous_goods_rules_link_text')}
        onCheckBoxClicked={() => setCheckinRules(!isAccepted)}
        onFirstLinkClicked={openRules}
      />
    </TitledScreen>
  );
}

/**
 * Tiles are a quarter of the screen wide. At a width of 400, three of 100 leave four gaps of 25;
 * in a row of two, the side margins of 50 leave 300, hence three gaps of about 33. Without those
 * margins the two would drift apart, with gaps of about 67.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: normalizeSize(130) },
  title: { textAlign: 'center', lineHeight: runningLine(14), margin: sizes.ns_18 },
  tiles: { flexDirection: 'row', justifyContent: 'space-evenly' },
  lastTiles: { marginHorizontal: SCREEN_WIDTH / 8 },
  tile: { width: SCREEN_WIDTH / 4, height: SCREEN_HEIGHT / 5.2, flexShrink: 1, alignItems: 'center' },
  name: { textAlign: 'center', marginTop: sizes.ns_6 },
});
