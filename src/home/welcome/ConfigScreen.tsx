import { ScrollView, StyleSheet, View } from 'react-native';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText, runningLine } from '../../ui/CustomText';
import { GradientButton } from '../../ui/GradientButton';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper, isTablet, whiteCard } from '../../ui/styleUtils';
import { ConfigDropdown } from './ConfigDropdown';
import { WelcomeFrame } from './WelcomeFrame';

const { CONFIG_TYPES, PORT_SELECTION_TYPE, SCREEN_TYPES } = appConstants;

/** Asks a first-time traveller for language, currency and usual airport. */
export function ConfigScreen({ navigation }: { navigation: Navigation }) {
  const { languages, currencies, airport, languageIndex, currencyIndex, isComplete } = useSlices(
    ({ initial, port: { configDefaultDepPort } }) => ({
      languages: initial.configData.LANGUAGE ?? [],
      currencies: initial.configData.CURRENCY ?? [],
      languageIndex: initial.configLanguageIndex,
      currencyIndex: initial.configCurrencyIndex,
      // The city's name comes from another service than the airport, and may be missing
      airport: configDefaultDepPort[0]?.cityName || configDefaultDepPort[0]?.port || '',
      isComplete: initial.configValidationStatus,
    }),
  );
  const { initialConfigSetOption, componentToPortPickerScreen, initialConfigContinueClicked } = useActions();
  const language = languages[languageIndex];

  return (
    <WelcomeFrame>
      <View style={flexHelper.flex}>
        <Picture name="qvx_ic_background_map" style={styles.map} />
      </View>
      <View style={styles.main}>
        <CustomText
          label={translate('guest_welcome')}
          fontSize={14}
          fontWeight="bold"
          accessibilityRole="header"
          style={styles.white}
        />
        <CustomText label={translate('guest_welcome_intro')} fontSize={13} style={[styles.white, styles.intro]} />
        <ScrollView contentContainerStyle={styles.choices}>
          {currencies.length > 0 ? (
            <>
              <ConfigDropdown
                icon="ic_language"
                label={translate('config_label_language')}
                value={language ? translate(`lang_type_${language.toLowerCase()}`) : ''}
                data={languages}
                type={CONFIG_TYPES.LANGUAGE}
                selectedIndex={languageIndex}
                configItemClicked={initialConfigSetOption}
              />
              <ConfigDropdown
                icon="ic_currency"
                label={translate('config_label_currency')}
                value={currencies[currencyIndex] ?? ''}
                data={currencies}
                type={CONFIG_TYPES.CURRENCY}
                selectedIndex={currencyIndex}
                configItemClicked={initialConfigSetOption}
              />
              <ConfigDropdown
                icon="qvx_ic_location"
                label={translate('config_label_default_location')}
                value={airport.toUpperCase()}
                customAction={() =>
                  componentToPortPickerScreen(PORT_SELECTION_TYPE.DEPARTURE, 0, navigation, SCREEN_TYPES.CONFIG)
                }
              />
            </>
          ) : (
            <NothingToChoose />
          )}
          {isComplete && (
            <View style={styles.footer}>
              <GradientButton
                label={translate('select_footer_text')}
                fontSize={12}
                textColor={customColors.darkBlue}
                isOval
                isWhiteBackground
                onPress={() => initialConfigContinueClicked(navigation)}
              />
            </View>
          )}
        </ScrollView>
      </View>
    </WelcomeFrame>
  );
}

/** A first start without the airline's lists */
function NothingToChoose() {
  const { getInitialServices } = useActions();
  return (
    <View style={styles.nothing}>
      <CustomText label={translate('config_no_choices')} fontWeight="light" style={styles.sentence} />
      <GradientButton
        label={translate('config_try_again')}
        textColor={customColors.white}
        isOval
        onPress={getInitialServices}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1, alignSelf: 'center', width: normalizeSize(isTablet ? 400 : 300), marginVertical: sizes.ns_12 },
  main: { flex: 3 },
  white: { color: customColors.white, textAlign: 'center' },
  intro: { lineHeight: runningLine(13), marginTop: sizes.ns_8, marginHorizontal: normalizeSize(36) },
  choices: { gap: sizes.ns_8, padding: sizes.ns_12, paddingTop: sizes.ns_24 },
  footer: { margin: sizes.ns_10 },
  nothing: {
    ...whiteCard(4),
    gap: sizes.ns_18,
    padding: sizes.ns_18,
  },
  sentence: { textAlign: 'center', lineHeight: runningLine(12), color: customColors.darkGrey },
});
