import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardAvoidingView } from '../../platform/keyboard';
import { settings } from '../../platform/settings';
import { WebPage } from '../../platform/WebPage';
import type { Navigation } from '../../store/navigationRef';
import { useActions } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { BackPressWrapper } from '../../ui/page/BackPressWrapper';
import { HeaderBar } from '../../ui/page/HeaderBar';
import { customColors, isAndroid } from '../../ui/styleUtils';
import type { PaymentFlow } from './paymentActions';

export type PaymentPageParams = {
  url: string;
  flow: PaymentFlow;
  title?: string;
  /** The phone had ended the page, and nobody has paid on it */
  isBegunAnew?: boolean;
};

/** The page on which the traveller pays. It says when it mustn't be left, and when the payment has ended. */
export function PaymentWebView() {
  const navigation = useNavigation<Navigation>();
  const { url, flow, isBegunAnew = false } = useRoute<RouteProp<{ PaymentWebView: PaymentPageParams }>>().params;
  const { payRetrievePaymentResult } = useActions();
  const [canLeave, setCanLeave] = useState(true);
  const listen = (message: string) => {
    if (message === 'hideBack') setCanLeave(false);
    else if (message === 'showBack') setCanLeave(true);
    else if (message === settings.peers.paymentLastMessage) {
      // Should the result not be readable, the page needn't say anything more
      setCanLeave(true);
      payRetrievePaymentResult(navigation, flow);
    }
  };
  const askFirst = () => {
    setCanLeave(true);
    payRetrievePaymentResult(navigation, flow, isBegunAnew ? 'endedAgain' : 'ended');
  };
  return (
    <BackPressWrapper>
      <KeyboardAvoidingView behavior="padding" enabled={isAndroid} automaticOffset={isAndroid} style={styles.screen}>
        <HeaderBar
          title={translate('header_payment_webview')}
          onLeftButtonPressed={() => navigation.goBack()}
          leftComponent={canLeave ? undefined : 'none'}
        />
        <View style={styles.page}>
          <WebPage
            key={`${isBegunAnew}`}
            url={url}
            onMessage={listen}
            onEnded={askFirst}
            // Nothing is left that could show the way back again
            onFailed={() => setCanLeave(true)}
          />
        </View>
      </KeyboardAvoidingView>
    </BackPressWrapper>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: customColors.white },
  page: { flex: 1 },
});
