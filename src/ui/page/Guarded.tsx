import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { logFailure } from '../../platform/logFailure';
import { translate } from '../../texts/localization';
import { CustomText } from '../CustomText';
import { GradientButton } from '../GradientButton';
import { sizes } from '../normalizeSize';
import { customColors } from '../styleUtils';
import { HeaderBar } from './HeaderBar';

type Props = {
  /** Stands in for what can't be drawn: a message with "try again", unless something else is given */
  instead?: (tryAgain: () => void) => ReactNode;
  children: ReactNode;
};

/**
 * What fails to draw in here gives way to a message, and takes nothing along that lies around it. It's drawn again when
 * the traveller asks for it, and when it's given something new to draw.
 *
 * A class, since React tells no function of such a failure.
 */
export class Guarded extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(failure: unknown) {
    logFailure(failure, 'Not drawn');
  }

  componentDidUpdate(before: Props, { hasFailed }: { hasFailed: boolean }) {
    if (hasFailed && this.state.hasFailed && before.children !== this.props.children) this.tryAgain();
  }

  tryAgain = () => this.setState({ hasFailed: false });

  render() {
    const { instead = notDrawn, children } = this.props;
    return this.state.hasFailed ? instead(this.tryAgain) : children;
  }
}

const notDrawn = (tryAgain: () => void) => <NotDrawn tryAgain={tryAgain} />;

/** For what the traveller can do without */
export const nothing = () => null;

type NotDrawnProps = {
  tryAgain: () => void;
  /** Where no other way back stands above it */
  onBack?: () => void;
};

export const NotDrawn = ({ tryAgain, onBack }: NotDrawnProps) => (
  <View style={styles.ground}>
    {onBack && <HeaderBar onLeftButtonPressed={onBack} />}
    <View accessibilityRole="alert" style={styles.message}>
      <CustomText label={translate('something_went_wrong')} fontWeight="light" style={styles.sentence} />
      <GradientButton
        label={translate('config_try_again')}
        textColor={customColors.darkBlue}
        isOval
        isWhiteBackground
        onPress={tryAgain}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  ground: { flexGrow: 1, backgroundColor: customColors.mainBackground },
  message: { flexGrow: 1, justifyContent: 'center', alignItems: 'center', gap: sizes.ns_18, padding: sizes.ns_30 },
  sentence: { color: customColors.darkGrey, textAlign: 'center' },
});
