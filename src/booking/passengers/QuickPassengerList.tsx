import { useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { GradientButton } from '../../ui/GradientButton';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';
import { personKey } from './storedPassengers';

/** The passengers that the phone keeps, to be removed */
export function QuickPassengerList() {
  const navigation = useNavigation<Navigation>();
  const { stored } = useSlices(({ passenger }) => ({ stored: passenger.storedPassengerData }));
  const { passRemoveStoredPassenger } = useActions();
  const back = () => navigation.goBack();
  return (
    <TitledScreen onBack={back} title={translate('header_passenger_stored_passenger')}>
      <FlatList
        data={stored}
        // Not by place: a button that was just pressed has to know where its passenger stands once another has gone
        keyExtractor={personKey}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
        renderItem={({ item: { givenName, surname }, index }) => (
          <View style={styles.row}>
            <CustomText label={`${givenName} ${surname}`} fontWeight="semi-bold" style={flexHelper.flex} />
            <GradientButton
              isOval
              indexBasedAction
              index={index}
              onPress={passRemoveStoredPassenger}
              label={translate('passenger_stored_passenger_remove')}
              accessibilityLabel={`${translate('passenger_stored_passenger_remove')} ${givenName} ${surname}`}
              fontSize={11}
              textColor={customColors.white}
              paddingVertical={sizes.ns_6}
            />
          </View>
        )}
      />
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  list: { gap: sizes.ns_8, padding: sizes.ns_12, paddingBottom: normalizeSize(120) },
  row: {
    ...whiteCard(),
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_12,
    padding: sizes.ns_12,
  },
});
