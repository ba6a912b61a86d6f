import { useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate, withColon } from '../../texts/localization';
import { LeaveBookingModal } from '../../trip/travellers/LeaveBookingModal';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Breadcrumb } from '../../ui/page/Breadcrumb';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { Picture } from '../../ui/pictures/Picture';
import { flexHelper, whiteCard } from '../../ui/styleUtils';

const PASSENGERS_STEP = 3;

/** Everybody who flies, to be looked over and put right */
export function PassengerInformationScreen() {
  const navigation = useNavigation<Navigation>();
  const { passengerPressed, passCheckAndNavigate, bkShowHideBookingEndModal } = useActions();
  const back = () => bkShowHideBookingEndModal(true);
  return (
    <TitledScreen
      onBack={back}
      title={translate('header_passenger_information')}
      always={<LeaveBookingModal />}
      rightComponent={() => <Picture name="qvx_ic_user" size={sizes.ns_20} />}
    >
      <Breadcrumb visible index={PASSENGERS_STEP} />
      <PassengerList onPress={(index) => requestAnimationFrame(() => passengerPressed(index, navigation))} />
      <ScreenFooter
        visible
        footerWithPrice
        label={translate('passengers_continue')}
        onPress={() => requestAnimationFrame(() => passCheckAndNavigate(navigation))}
      />
    </TitledScreen>
  );
}

function PassengerList({ onPress }: { onPress: (index: number) => void }) {
  const { passengers } = useSlices(({ passenger }) => ({
    passengers: passenger.passengerValidationModel.map(({ type, givenName, surname }, index) => ({
      type: type.value,
      name: `${givenName.value} ${surname.value}`,
      isIncomplete: passenger.errorArray[index]?.error ?? false,
    })),
  }));
  return (
    <FlatList
      data={passengers}
      keyExtractor={(_, index) => String(index)}
      contentContainerStyle={styles.list}
      ListHeaderComponent={
        <CustomText
          label={translate('passengers_passenger_information').toUpperCase()}
          fontSize={11}
          fontWeight="light"
          style={flexHelper.darkGreyText}
        />
      }
      renderItem={({ item, index }) => <PassengerCard {...item} number={index + 1} onPress={() => onPress(index)} />}
    />
  );
}

type PassengerCardProps = {
  type: Parameters<typeof translate>[0];
  name: string;
  isIncomplete: boolean;
  number: number;
  onPress: () => void;
};

const PassengerCard = ({ type, name, isIncomplete, number, onPress }: PassengerCardProps) => (
  <Button onPress={onPress} style={styles.card}>
    <Picture name={isIncomplete ? 'ic_unticked' : 'qvx_ic_checkin_check_green'} size={sizes.ns_18} />
    <View style={[flexHelper.flex, { gap: sizes.ns_4 }]}>
      <CustomText
        label={`${withColon(`${translate('passengers_passenger')} ${number}`)} `.toUpperCase()}
        fontSize={10}
        fontWeight="light"
        style={flexHelper.darkGreyText}
      >
        {translate(type)}
      </CustomText>
      {isIncomplete ? (
        <CustomText
          label={translate('passengers_check_information').toUpperCase()}
          fontSize={10}
          fontWeight="bold"
          style={flexHelper.darkGreyText}
        />
      ) : (
        <CustomText label={name.toUpperCase()} fontSize={11} fontWeight="bold" />
      )}
    </View>
  </Button>
);

const styles = StyleSheet.create({
  list: { gap: sizes.ns_8, paddingHorizontal: sizes.ns_12, paddingBottom: normalizeSize(120) },
  card: {
    ...whiteCard(),
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_12,
    padding: sizes.ns_14,
  },
});
