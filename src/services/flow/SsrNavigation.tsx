import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '../../app/navigationRef';
import { translate } from '../../texts/localization';
import { TitledScreen } from '../../ui/page/TitledScreen';

/** The hub of the services */
export function SsrNavigation() {
  const navigation = useNavigation<Navigation>();
  return (
    <TitledScreen title={translate('header_additional_services')} onBack={() => navigation.pop()}>
      {null}
    </TitledScreen>
  );
}
