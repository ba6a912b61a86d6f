import type { Navigation } from '../store/navigationRef';
import { translate } from '../texts/localization';
import { TitledScreen } from '../ui/page/TitledScreen';
import { customColors } from '../ui/styleUtils';
import { ServicesPlusList } from './ServicesPlusList';

/** The catalogue of extra services */
export function ServicesPlusScreen({ navigation }: { navigation: Navigation }) {
  const back = () => navigation.goBack();
  return (
    <TitledScreen onBack={back} title={translate('services_plus_header')} ground={customColors.emptyBody}>
      <ServicesPlusList navigation={navigation} />
    </TitledScreen>
  );
}
