import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { Linking, Platform } from 'react-native';
import { alert } from '../../platform/alert';
import { KeyboardAvoidingView } from '../../platform/keyboard';
import { WebPage } from '../../platform/WebPage';
import type { Navigation } from '../../store/navigationRef';
import { translate } from '../../texts/localization';
import { customColors, flexHelper, isAndroid } from '../styleUtils';
import { BackPressWrapper } from './BackPressWrapper';
import { HeaderBar } from './HeaderBar';

export type WebviewParams = {
  /** The page's address, or with `htmlBody` the page itself. Some languages have none. */
  url?: string;
  title?: string;
  htmlBody?: boolean;
};

/** What iOS opens in an app of its own */
const forOtherApps = /^(tel:|mailto:|maps:|geo:|sms:|itms-appss)/;

const report = () => alert(translate('something_went_wrong'));

function handleRefused(address: string): void {
  if (Platform.OS === 'ios' && forOtherApps.test(address)) Linking.openURL(address).catch(report);
  else if (address.startsWith('blob')) report();
}

/** A page of the airline or of a partner under the app's header. Back leaves it, however far its links have led. */
export function WebviewScreen() {
  const navigation = useNavigation<Navigation>();
  const { url, title, htmlBody } = useRoute<RouteProp<{ WebviewScreen: WebviewParams }>>().params;
  const back = () => navigation.goBack();
  return (
    <BackPressWrapper onBack={back}>
      <KeyboardAvoidingView
        behavior="padding"
        enabled={isAndroid}
        automaticOffset={isAndroid}
        style={[flexHelper.flex, { backgroundColor: customColors.white }]}
      >
        <HeaderBar title={title} onLeftButtonPressed={back} />
        <WebPage {...(htmlBody ? { html: url ?? '' } : { url })} onRefused={handleRefused} />
      </KeyboardAvoidingView>
    </BackPressWrapper>
  );
}
