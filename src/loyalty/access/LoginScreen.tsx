import { useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText, runningLine } from '../../ui/CustomText';
import { FormScroll } from '../../ui/fields/FormScroll';
import { ValidatedTextInput } from '../../ui/fields/ValidatedTextInput';
import { GradientButton } from '../../ui/GradientButton';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';

/** "BOOKING" leads back to the passengers, with the first one filled in. */
export type LoginParams = { flow?: string };

type Props = { navigation: Navigation; route: { params?: LoginParams } };

/** By membership number or e-mail address, and PIN */
export function LoginScreen({ navigation, route }: Props) {
  const { username, pin } = useSlices(({ loyalty }) => loyalty.logInValidationModel);
  const { lyLogin, lyLoginValueChanged } = useActions();
  const pinInput = useRef<TextInputInstance>(null);
  const submit = () => lyLogin(navigation, route.params?.flow);
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_loyalty_login')}>
      <View style={flexHelper.flex}>
        <Picture name="qvx_loyalty_bg" style={StyleSheet.absoluteFill} />
        <FormScroll contentContainerStyle={styles.content}>
          <Picture
            name="qvx_logo_tolvine"
            width={normalizeSize(120)}
            height={normalizeSize(70)}
            color={customColors.white}
            label="Tolvin"
          />
          <View style={styles.welcome}>
            <CustomText label={translate('loyalty_login_text')} fontSize={16} fontWeight="bold" style={styles.text} />
            <CustomText label={translate('loyalty_login_second_text')} fontSize={16} style={styles.text} />
            <CustomText label={translate('loyalty_login_third_text')} style={[styles.text, styles.sentence]} />
          </View>
          <View style={styles.card}>
            <ValidatedTextInput
              noCapital
              model={username}
              maxLength={50}
              autoComplete="username"
              returnKeyType="next"
              blurOnSubmit={false}
              textLabel={translate('loyalty_login_phone_number')}
              placeholderText={translate('loyalty_login_enter')}
              onSubmitEditing={() => pinInput.current?.focus()}
              onValueChanged={(text, editType) => lyLoginValueChanged(text, 'username', editType)}
            />
            <ValidatedTextInput
              noCapital
              secureTextEntry
              model={pin}
              maxLength={30}
              autoComplete="current-password"
              returnKeyType="go"
              blurOnSubmit={false}
              inputRef={pinInput}
              textLabel={translate('loyalty_login_password')}
              placeholderText={translate('loyalty_login_enter')}
              onSubmitEditing={submit}
              onValueChanged={(text, editType) => lyLoginValueChanged(text, 'pin', editType)}
            />
            <Button
              accessibilityRole="link"
              onPress={() => navigation.navigate(screenRoutes.FORGOT_PASSWORD_SCREEN)}
              style={styles.forgotten}
            >
              <CustomText label={translate('loyalty_login_forget_password')} fontSize={11} style={styles.link} />
            </Button>
            <GradientButton
              isOval
              loyaltyGradient
              label={translate('loyalty_login_button_text')}
              textColor={customColors.white}
              onPress={submit}
            />
          </View>
          <Button onPress={() => navigation.navigate(screenRoutes.REGISTER_SCREEN)} style={styles.signUp}>
            <CustomText
              label={translate('loyalty_login_sign_up_text')}
              fontSize={14}
              fontWeight="bold"
              style={flexHelper.whiteText}
            />
          </Button>
        </FormScroll>
      </View>
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: sizes.ns_12, padding: sizes.ns_12, paddingBottom: sizes.ns_30 },
  welcome: { gap: sizes.ns_4, marginHorizontal: sizes.ns_18 },
  text: { color: customColors.white, textAlign: 'center' },
  sentence: { lineHeight: runningLine(12), marginTop: sizes.ns_6 },
  card: { ...whiteCard(4), alignSelf: 'stretch', gap: sizes.ns_8, padding: sizes.ns_14 },
  forgotten: { alignSelf: 'flex-end', marginBottom: sizes.ns_12 },
  link: { color: customColors.linkBlueColor, textDecorationLine: 'underline' },
  signUp: { padding: sizes.ns_12 },
});
