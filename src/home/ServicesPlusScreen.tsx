import { StyleSheet, View } from 'react-native';
import type { Navigation } from '../app/navigationRef';
import { translate } from '../texts/localization';
import { BackPressWrapper } from '../ui/page/BackPressWrapper';
import { HeaderBar } from '../ui/page/HeaderBar';
import { customColors } from '../ui/styleUtils';
import { ServicesPlusList } from './ServicesPlusList';

/** The catalogue of extra services */
export function ServicesPlusScreen({ navigation }: { navigation: Navigation }) {
  const back = () => navigation.goBack();
  return (
    <BackPressWrapper onBack={back}>
      <View style={styles.screen}>
        <HeaderBar title={translate('services_plus_header')} onLeftButtonPressed={back} />
        <ServicesPlusList navigation={navigation} />
      </View>
    </BackPressWrapper>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: customColors.emptyBody } });
