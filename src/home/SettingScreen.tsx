import { ScrollView, StyleSheet } from 'react-native';
import { versionName } from '../platform/appVersion';
import { appConstants } from '../store/appConstants';
import type { Navigation } from '../store/navigationRef';
import { useActions, useSlices } from '../store/useStore';
import { type ByLanguage, inLanguage } from '../texts/appLanguages';
import { translate } from '../texts/localization';
import { CustomText } from '../ui/CustomText';
import { sizes } from '../ui/normalizeSize';
import { TitledScreen } from '../ui/page/TitledScreen';
import { customColors, flexHelper } from '../ui/styleUtils';
import { PushNotificationSwitch } from './PushNotificationSwitch';
import { SettingsRow } from './SettingsRow';

const { PORT_SELECTION_TYPE, SCREEN_TYPES } = appConstants;

/** Each in its own words, for whoever has ended up in the wrong one */
const languageNames: ByLanguage<string> = { en: 'ENGLISH', fr: 'FRANÇAIS' };

const languageName = ({ code }: { code: string }) => inLanguage(code, languageNames);
const currencyName = ({ code }: { code: string }) => code;

/** Language, currency, usual airport and messages, as the first run and the phone have set them */
export function SettingScreen({ navigation }: { navigation: Navigation }) {
  const { languageList, defaultLanguage, currencyList, defaultCurrency, airport, pushNotificationsEnabled } = useSlices(
    ({ initial, port, firebase }) => ({
      languageList: initial.languageList,
      defaultLanguage: initial.defaultLanguage,
      currencyList: initial.currencyList,
      defaultCurrency: initial.defaultCurrency,
      airport: port.configDefaultDepPort[0]?.cityName ?? '',
      pushNotificationsEnabled: firebase.pushNotificationsEnabled,
    }),
  );
  const {
    initialSwitchDefaultLanguage,
    initialSwitchDefaultCurrency,
    componentToPortPickerScreen,
    firebaseSetPushNotificationsEnabled,
  } = useActions();
  const back = () => navigation.goBack();

  return (
    <TitledScreen onBack={back} title={translate('header_settings')}>
      <ScrollView style={flexHelper.flex} contentContainerStyle={styles.rows}>
        <SettingsRow
          image="ic_language"
          label={translate('settings_languages')}
          defaultValue={inLanguage(defaultLanguage, languageNames)}
          data={languageList}
          nameOf={languageName}
          onPress={initialSwitchDefaultLanguage}
        />
        <SettingsRow
          image="ic_currency"
          label={translate('settings_currencies')}
          defaultValue={defaultCurrency.code}
          data={currencyList}
          nameOf={currencyName}
          onPress={initialSwitchDefaultCurrency}
        />
        <SettingsRow
          image="qvx_ic_location"
          label={translate('config_label_default_location')}
          defaultValue={airport.toUpperCase()}
          onPress={() => componentToPortPickerScreen(PORT_SELECTION_TYPE.DEPARTURE, 0, navigation, SCREEN_TYPES.CONFIG)}
        />
        <PushNotificationSwitch
          pushNotificationsEnabled={pushNotificationsEnabled}
          onChange={firebaseSetPushNotificationsEnabled}
        />
      </ScrollView>
      <CustomText label={versionName} fontSize={13} style={styles.version} />
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  rows: { gap: sizes.ns_8, padding: sizes.ns_12, paddingTop: sizes.ns_18 },
  version: { alignSelf: 'center', margin: sizes.ns_18, color: customColors.darkGrey },
});
