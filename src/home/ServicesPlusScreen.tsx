import { FlatList, StyleSheet, View } from 'react-native';
import { appConstants } from '../app/appConstants';
import type { Navigation } from '../app/navigationRef';
import { decideHeader } from '../services/flow/servicesCatalogue';
import { useActions, useSlices } from '../store/useStore';
import { translate } from '../texts/localization';
import { BackPressWrapper } from '../ui/BackPressWrapper';
import { HeaderBar } from '../ui/HeaderBar';
import { sizes } from '../ui/normalizeSize';
import { customColors } from '../ui/styleUtils';
import { ServicesPlusRow } from './ServicesPlusRow';

const { LANGUAGES, webData } = appConstants;

/** The catalogue of extra services: the airline's own belong to a booking, a partner's open the partner's page. */
export function ServicesPlusScreen({ navigation }: { navigation: Navigation }) {
  const { isFrench } = useSlices(({ initial }) => ({
    isFrench: initial.defaultLanguage.toUpperCase() === LANGUAGES.FR,
  }));
  const { mbkHandleServicePlusNavigation } = useActions();
  const back = () => navigation.goBack();

  const open = (service: (typeof webData)[number]) => {
    if (service.nav === 'mb') mbkHandleServicePlusNavigation(navigation);
    else
      navigation.navigate('SPWebviewScreen', {
        url: isFrench ? service.uri.fr : service.uri.en,
        title: decideHeader(service.type),
      });
  };
  return (
    <BackPressWrapper onBack={back}>
      <View style={styles.screen}>
        <HeaderBar title={translate('services_plus_header')} onLeftButtonPressed={back} />
        <FlatList
          data={webData}
          keyExtractor={({ type }) => type}
          renderItem={({ item }) => <ServicesPlusRow type={item.type} onPress={() => open(item)} />}
          contentContainerStyle={styles.list}
        />
      </View>
    </BackPressWrapper>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: customColors.emptyBody },
  list: { gap: sizes.ns_8, padding: sizes.ns_12, paddingBottom: sizes.ns_20 },
});
