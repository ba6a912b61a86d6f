import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '../../app/navigationRef';
import { translate } from '../../texts/localization';
import { TitledScreen } from '../../ui/page/TitledScreen';

export function InsuranceScreen() {
  const navigation = useNavigation<Navigation>();
  return (
    <TitledScreen title={translate('header_insu_ssr')} onBack={() => navigation.pop()}>
      {null}
    </TitledScreen>
  );
}
