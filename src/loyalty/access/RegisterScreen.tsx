import { useLayoutEffect } from 'react';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { MemberFormScreen } from '../profile/MemberFormScreen';

/** Makes a member of a traveller. */
export function RegisterScreen({ navigation }: { navigation: Navigation }) {
  const { form, confirmConditions, conditions } = useSlices(({ loyalty, initial }) => ({
    form: loyalty.signUpValidationModel,
    confirmConditions: loyalty.confirmConditions,
    conditions: initial.cmsWebviewContent.termsAndConditions,
  }));
  const { lyConfirmConditions, lyResetSignUpProps, lySignUp, lySignupValueChanged } = useActions();
  useLayoutEffect(() => void lyResetSignUpProps(), [lyResetSignUpProps]);
  const readConditions = () => {
    if (!conditions?.link) return;
    navigation.navigate(screenRoutes.WEBVIEW_SCREEN, { url: conditions.link, title: conditions.title });
  };
  return (
    <MemberFormScreen
      loyaltyMemberScreen={false}
      title={translate('header_register')}
      onBack={() => navigation.goBack()}
      navigation={navigation}
      personalInfoValidationModel={form}
      memberFormValueChanged={lySignupValueChanged}
      label={translate('loyalty_register_footer_text')}
      onSubmit={() => lySignUp(navigation)}
      terms={{
        isChecked: confirmConditions,
        readTerms: translate('loyalty_register_i_have_read_the'),
        firstLink: translate('loyalty_register_privacy_policy'),
        onCheckBoxClicked: () => lyConfirmConditions(!confirmConditions),
        onFirstLinkClicked: readConditions,
      }}
    />
  );
}
