import { useNavigation } from '@react-navigation/native';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import { translate, withColon } from '../../texts/localization';
import { LeaveBookingModal } from '../../trip/travellers/LeaveBookingModal';
import { CustomText } from '../../ui/CustomText';
import { useNewest } from '../../ui/debounce';
import { FormScroll } from '../../ui/fields/FormScroll';
import { GradientButton } from '../../ui/GradientButton';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { PictureButton } from '../../ui/PictureButton';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, firstLetterUppercase, flexHelper, whiteCard } from '../../ui/styleUtils';
import { lacksOnlyHelp } from './judgePassenger';
import { PassengerForm } from './PassengerForm';
import { StoredPassengerChips } from './StoredPassengerChips';

/** Who one of the passengers is */
export function PassengerScreen() {
  const navigation = useNavigation<Navigation>();
  // The next form opens above this one, which goes on showing its own passenger
  const [index] = useState(useSlices(({ passenger }) => passenger.screenIndex));
  const { count, flowEnd, hasStored, isEndWrong } = useSlices(({ passenger }) => ({
    isEndWrong: passenger.passengerValidationModel.slice(index, index + 1).some(lacksOnlyHelp),
    count: passenger.passengerList.length,
    flowEnd: passenger.flowEnd,
    hasStored: passenger.storedPassengerData.length > 0,
  }));
  const { passengerNextScreen, updateErrorList, passResetIndex, bkShowHideBookingEndModal } = useActions();
  useEffect(() => () => void passResetIndex(), [passResetIndex]);

  const back = () => {
    if (flowEnd) updateErrorList(index, navigation);
    else if (index > 0) navigation.goBack();
    else bkShowHideBookingEndModal(true);
  };
  const scroll = useRef<ComponentRef<typeof FormScroll>>(null);
  const [showEnd] = useState(() => () => scroll.current?.scrollToEnd());
  const showMistakes = useNewest(() => (isEndWrong ? showEnd() : scroll.current?.scrollTo({ y: 0 })));
  const confirm = () => {
    passengerNextScreen(navigation);
    requestAnimationFrame(() => showMistakes.current());
  };
  const isLast = flowEnd || index + 1 >= count;
  return (
    <TitledScreen
      onBack={back}
      title={translate('header_passenger')}
      always={<LeaveBookingModal />}
      extraData={hasStored}
      rightComponent={hasStored ? () => <StoredPassengersButton navigation={navigation} /> : undefined}
    >
      <FormScroll ref={scroll} contentContainerStyle={styles.content}>
        {index === 0 && <LoginBanner navigation={navigation} />}
        <PassengerChips index={index} />
        <PassengerTitle index={index} />
        <PassengerForm index={index} onGrow={showEnd} />
      </FormScroll>
      <ScreenFooter
        visible
        withRightArrow
        label={
          isLast
            ? translate('passengers_footer_done')
            : `${translate('passengers_footer_proceed_to_passenger')} ${index + 2}`
        }
        onPress={() => requestAnimationFrame(confirm)}
      />
    </TitledScreen>
  );
}

const StoredPassengersButton = ({ navigation }: { navigation: Navigation }) => (
  <PictureButton
    name="ic_edit_passenger"
    size={sizes.ns_22}
    label={translate('header_passenger_stored_passenger')}
    onPress={() => navigation.navigate(screenRoutes.QUICK_PASSENGER_LIST)}
  />
);

/** A member's own form fills itself. */
function LoginBanner({ navigation }: { navigation: Navigation }) {
  const { loggedIn } = useSlices(({ loyalty }) => ({ loggedIn: loyalty.loggedIn }));
  if (loggedIn) return null;
  const logIn = () => {
    const { LOGIN_SCREEN: screen, LOGIN_NAVIGATOR } = screenRoutes;
    navigation.navigate(LOGIN_NAVIGATOR, { screen, params: { screen, params: { flow: appConstants.BOOKING_ACTION } } });
  };
  return (
    <View style={styles.banner}>
      <CustomText label={translate('passenger_info_log_in')} fontSize={11} style={flexHelper.flex} />
      <GradientButton
        isOval
        loyaltyGradient
        isWhiteBackground
        image="qvx_ic_tolvin"
        accessibilityLabel={translate('header_loyalty_login')}
        paddingVertical={sizes.ns_6}
        paddingHorizontal={sizes.ns_18}
        onPress={logIn}
      />
    </View>
  );
}

function PassengerChips({ index }: { index: number }) {
  const { loggedIn, storedPassengerData, passengerType, selectedIndex } = useSlices(({ loyalty, passenger }) => ({
    loggedIn: loyalty.loggedIn,
    storedPassengerData: passenger.storedPassengerData,
    passengerType: passenger.passengerList[index]?.passengerType,
    selectedIndex: passenger.passengerValidationModel[index]?.savePassengerInformation.selectedIndex,
  }));
  const { passOnStoredPassPressed } = useActions();
  // A member's first form is their own
  const areOffered = loggedIn ? index > 0 : passengerType !== 'INFT';
  if (!areOffered || !passengerType || selectedIndex === undefined) return null;
  return (
    <StoredPassengerChips
      storedPassengerData={storedPassengerData}
      selectedIndex={selectedIndex}
      screenIndex={index}
      currentPassengerType={passengerType}
      onStoredPassengerPressed={(stored, position) => passOnStoredPassPressed(stored, index, position)}
    />
  );
}

function PassengerTitle({ index }: { index: number }) {
  const { type } = useSlices(({ passenger }) => ({ type: passenger.passengerValidationModel[index]?.type.value }));
  if (!type) return null;
  const place = withColon(`${translate('passengers_selected_passenger')} ${index + 1}`);
  return (
    <View style={styles.title}>
      <Picture name="ic_passenger" size={sizes.ns_14} color={customColors.checkedBox} />
      <CustomText
        label={`${place} ${firstLetterUppercase(translate(type))}`}
        fontWeight="semi-bold"
        style={flexHelper.orangeText}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: sizes.ns_12, padding: sizes.ns_12, paddingBottom: normalizeSize(100) },
  banner: {
    ...whiteCard(),
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_12,
    padding: sizes.ns_14,
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_8 },
});
