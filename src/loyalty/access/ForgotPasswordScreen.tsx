import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { FormScroll } from '../../ui/fields/FormScroll';
import { ValidatedTextInput } from '../../ui/fields/ValidatedTextInput';
import { sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { whiteCard } from '../../ui/styleUtils';

/** Has a new PIN sent to the member. */
export function ForgotPasswordScreen({ navigation }: { navigation: Navigation }) {
  const { membershipId } = useSlices(({ loyalty }) => loyalty.forgetPasswordValidationModel);
  const { lyForgetPassword, lyForgotPasswordValueChanged, lyResetForgetPasswordProps } = useActions();
  useLayoutEffect(() => void lyResetForgetPasswordProps(), [lyResetForgetPasswordProps]);
  const submit = () => lyForgetPassword(navigation);
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_loyalty_forgot_password')}>
      <FormScroll contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <ValidatedTextInput
            noCapital
            model={membershipId}
            maxLength={50}
            autoComplete="username"
            returnKeyType="send"
            textLabel={translate('loyalty_forgot_password_membership_number')}
            placeholderText={translate('loyalty_forgot_password_enter')}
            onSubmitEditing={submit}
            onValueChanged={(text, editType) => lyForgotPasswordValueChanged(text, 'membershipId', editType)}
          />
        </View>
      </FormScroll>
      <ScreenFooter visible loyaltyGradient label={translate('loyalty_forgot_password_footer_text')} onPress={submit} />
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  content: { padding: sizes.ns_12 },
  card: { ...whiteCard(), padding: sizes.ns_14 },
});
