/*
 * Lays out the start page: header, announcement, price cards, four tiles, two buttons and, when a
 * boarding pass is cached, a button floating above them. Header, announcement and cards each sit
 * in a Guarded of their own, while tiles and buttons share one. Data arrives from the store
 * through useSlices, and presses leave as navigation or as store actions that are handed the
 * navigation object. Campaigns selects the price data itself, so HomeScreen passes it nothing but
 * navigation.
 */
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PricedCampaign } from '../app/initialSlice';
import type { Navigation } from '../store/navigationRef';
import { screenRoutes } from '../store/screenRoutes';
import { useActions, useSlices } from '../store/useStore';
import { translate } from '../texts/localization';
import { GradientButton } from '../ui/GradientButton';
import { normalizeSize, sizes } from '../ui/normalizeSize';
import { InlineLoading } from '../ui/overlays/InlineLoading';
import { BackPressWrapper } from '../ui/page/BackPressWrapper';
import { Guarded, nothing } from '../ui/page/Guarded';
import { MainBox } from '../ui/page/MainBox';
import { customColors } from '../ui/styleUtils';
import { AnnouncementModal } from './AnnouncementModal';
import { BestPrices } from './BestPrices';
import { FloatingBoardingPassButton } from './FloatingBoardingPassButton';
import { HomeHeader } from './HomeHeader';

/** Where every errand begins, and where all of them lead back to */
export function HomeScreen({ navigation }: { navigation: Navigation }) {
  // hasBoardingPass is a plain boolean: going from one cached pass to two leaves it unchanged, and
  // it flips just when the list becomes empty or stops being so.
  const { announcement, hasBoardingPass } = useSlices(({ initial, checkin }) => ({
    announcement: initial.announcement,
    hasBoardingPass: checkin.cachedBoardingPassList.length > 0,
  }));
  const { firebaseGetFCMToken, getBestPrice, getFsFlights, initialSetAnnouncementVisibility } = useActions();
  // Bound to mounting, not to focus: coming back from another screen doesn't run this again,
  // unlike the price request below.
  useEffect(() => {
    firebaseGetFCMToken();
  }, [firebaseGetFCMToken]);
  // Those that are there already aren't asked for again
  useFocusEffect(
    useCallback(() => {
      // useFocusEffect runs again whenever it is given a new function, so without useCallback
      // every render in focus would ask for prices. The braces matter too: a returned value would
      // be taken for the cleanup.
      getBestPrice();
    }, [getBestPrice]),
  );
  // The hook redraws the screen when focus changes, which AnnouncementModal needs to learn of it
  // through a prop. The press handlers call navigation.isFocused() instead, since they need the
  // answer at the moment of the press.
  const isOnTop = useIsFocused();

  // What moves by itself isn't drawn again for a change elsewhere
  const closeAnnouncement = useCallback(
    () => initialSetAnnouncementVisibility(false),
    [initialSetAnnouncementVisibility],
  );
  const openBoardingPasses = useCallback(() => navigation.navigate('BoardingPassScreen'), [navigation]);

  // The buttons answer late: by then another press may have led away
  const open = (route: 'Book' | 'Checkin' | 'ManageBookingSearch' | 'ServicesPlus' | 'LoyaltyNavigator') => () => {
    // With two quick presses on Book and Checkin, the first navigates and takes the focus away;
    // the second then finds isFocused() false and does nothing. The flight status tile makes the
    // same check before it calls getFsFlights.
    if (navigation.isFocused()) navigation.navigate(route);
  };
  // The box with flex: 1 lies outside the Guarded around Campaigns, so it holds its height
  // whatever is drawn inside, and the tiles and buttons stay at the bottom. The overlay covers the
  // whole screen, and box-none lets touches beside the floating button through to what lies
  // beneath.
  return (
    <BackPressWrapper>
      <View style={styles.screen}>
        <Guarded instead={nothing}>
          <HomeHeader navigation={navigation} />
        </Guarded>
        <Guarded instead={nothing}>
          <AnnouncementModal announcement={announcement} isOnTop={isOnTop} closeModal={closeAnnouncement} />
        </Guarded>
        <View style={styles.bestPrices}>
          <Guarded instead={nothing}>
            <Campaigns navigation={navigation} />
          </Guarded>
        </View>
        <Guarded>
          <View style={styles.tiles}>
            <MainBox
              image="qvx_ic_managebooking"
              label={translate('home_managebooking')}
              onPress={open(screenRoutes.MANAGE_BOOKING_SEARCH)}
            />
            <MainBox image="qvx_ic_servicesplus" label={translate('home_services')} onPress={open('ServicesPlus')} />
            <MainBox
              image="qvx_ic_flightstatus"
              label={translate('home_flight_status')}
              onPress={() => navigation.isFocused() && getFsFlights(navigation)}
            />
            <MainBox
              image="qvx_ic_tolvin"
              label={translate('home_loyalty_program')}
              onPress={open(screenRoutes.LOGIN_NAVIGATOR)}
            />
          </View>
          <View style={styles.buttons}>
            <GradientButton
              isOval
              fontSize={12}
              label={translate('home_home_book_a_flight')}
              textColor={customColors.white}
              onPress={open(screenRoutes.BOOKING_SCREEN)}
            />
            <GradientButton
              isOval
              isWhiteBackground
              fontSize={12}
              label={translate('home_online_checkin')}
              textColor={customColors.darkBlue}
              onPress={open(screenRoutes.CHECKIN_SCREEN)}
            />
          </View>
        </Guarded>
        {hasBoardingPass && (
          <View pointerEvents="box-none" style={styles.overlay}>
            <FloatingBoardingPassButton onPress={openBoardingPasses} />
          </View>
        )}
      </View>
    </BackPressWrapper>
  );
}

function Campaigns({ navigation }: { navigation: Navigation }) {
  const { isLoading, list, isActive } = useSlices(({ initial }) => ({
    isLoading: initial.bestPriceLoading,
    list: initial.bestPriceList,
    isActive: initial.isBestPriceActive,
  }));
  const { bkHandleBestPriceClicked } = useActions();
  // The navigation object goes along with the pressed campaign, as this component doesn't navigate
  // by itself.
  const open = useCallback(
    (item: PricedCampaign) => bkHandleBestPriceClicked(item, navigation),
    [bkHandleBestPriceClicked, navigation],
  );
  // Returning the spinner unmounts BestPrices, so after a load that sets isLoading the cards start
  // afresh in any case. The key below matters when the list is exchanged without that step.
  if (isLoading) return <InlineLoading isVisible />;
  // Ids 1 and 2 give the key "1,2"; a list of 3 and 1 gives "3,1", and React mounts a new
  // BestPrices. The same ids in the same order keep the mounted one and its state, even if other
  // fields of the campaigns have changed.
  return (
    <BestPrices
      // Another list begins with its first card
      key={list.map(({ id }) => id).join()}
      bestPriceList={list}
      isBestPriceActive={isActive}
      onItemPress={open}
    />
  );
}

const edge = normalizeSize(15);

/**
 * In overlay, top has to follow the spread, because absoluteFill brings a top of 0 that would
 * otherwise win. The negative value lets the layer begin above the screen box's upper edge.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: customColors.mainBackground },
  bestPrices: { flex: 1, marginTop: sizes.ns_12 },
  tiles: { flexDirection: 'row', alignItems: 'flex-end', marginLeft: edge, marginRight: edge - sizes.ns_4 },
  buttons: { gap: sizes.ns_8, margin: edge, marginTop: sizes.ns_12 },
  overlay: { ...StyleSheet.absoluteFill, top: normalizeSize(-30) },
});
