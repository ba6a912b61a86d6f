import { StyleSheet, View } from 'react-native';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { ContactForm } from '../../trip/travellers/ContactForm';
import { FormScroll } from '../../ui/fields/FormScroll';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { whiteCard } from '../../ui/styleUtils';

/** Puts right whom the airline reaches about the booking. */
export function ChangeContactScreen({ navigation }: { navigation: Navigation }) {
  const { form, defaultLanguage } = useSlices(({ manageBooking, initial }) => ({
    form: manageBooking.contactPersonValidationForm,
    defaultLanguage: initial.defaultLanguage,
  }));
  const { mbkContactValueChanged, mbkModifyContact } = useActions();
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_change_contact')}>
      <FormScroll contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <ContactForm
            validationModel={form}
            passValueChanged={mbkContactValueChanged}
            flow={appConstants.MANAGE_ACTION}
            navigation={navigation}
            defaultLanguage={defaultLanguage}
          />
        </View>
      </FormScroll>
      <ScreenFooter
        visible
        label={translate('mbk_change_contact_footer_text')}
        onPress={() => mbkModifyContact(navigation)}
      />
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  content: { padding: sizes.ns_12, paddingBottom: normalizeSize(100) },
  card: { ...whiteCard(), padding: sizes.ns_14 },
});
