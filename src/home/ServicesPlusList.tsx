import { FlatList, StyleSheet } from 'react-native';
import { decideHeader } from '../services/flow/servicesCatalogue';
import { appConstants } from '../store/appConstants';
import type { Navigation } from '../store/navigationRef';
import { useActions, useSlices } from '../store/useStore';
import { inLanguage } from '../texts/appLanguages';
import { sizes } from '../ui/normalizeSize';
import { ServicesPlusRow } from './ServicesPlusRow';

const { webData } = appConstants;

/** The airline's own services belong to a booking; a partner's open the partner's page. */
export function ServicesPlusList({ navigation }: { navigation: Navigation }) {
  const language = useSlices(({ initial }) => initial.defaultLanguage);
  const { mbkHandleServicePlusNavigation } = useActions();

  const open = (service: (typeof webData)[number]) => {
    if (service.nav === 'mb') mbkHandleServicePlusNavigation(navigation);
    else
      navigation.navigate('SPWebviewScreen', {
        url: inLanguage(language, service.uri),
        title: decideHeader(service.type),
      });
  };
  return (
    <FlatList
      data={webData}
      keyExtractor={({ type }) => type}
      renderItem={({ item }) => <ServicesPlusRow type={item.type} onPress={() => open(item)} />}
      contentContainerStyle={styles.rows}
    />
  );
}

const styles = StyleSheet.create({
  rows: { gap: sizes.ns_8, padding: sizes.ns_12, paddingBottom: sizes.ns_20 },
});
