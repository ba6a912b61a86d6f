import { StyleSheet, View } from 'react-native';
import { Line, Svg } from 'react-native-svg';
import type * as actionCreators from '../../store/actionCreators';
import type { Navigation } from '../../store/navigationRef';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { ChoiceButton } from '../../ui/fields/ChoiceButton';
import { type SizeSet, sizes as screenSizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors, customShadowStyle, flexHelper, whiteCard } from '../../ui/styleUtils';
import type { ChosenPort, PortSelectionType } from './portSlice';
import type { PortScreen } from './targetPortLists';

type Props = {
  /** Where the form starts and where it leads, as far as that's chosen */
  depPort?: ChosenPort;
  arrPort?: ChosenPort;
  /** Which pair of the form's airports this is */
  index: number;
  /** The form that asks */
  screen: PortScreen;
  navigation: Pick<Navigation, 'navigate'>;
  isPortPickerChangeable: boolean;
  sizes?: SizeSet;
} & Pick<typeof actionCreators, 'componentToPortPickerScreen' | 'switchPorts'>;

/** The two airports of a form, each a button that opens the picker, and one that exchanges them */
export const PortPicker = redrawOnChange(function PortPicker({
  depPort,
  arrPort,
  index,
  screen,
  navigation,
  isPortPickerChangeable,
  sizes = screenSizes,
  componentToPortPickerScreen,
  switchPorts,
}: Props) {
  const color = screen === 'MISSING_POINTS' ? customColors.loyaltyGradientSecondColor : customColors.mainBlue;
  const canSwap = isPortPickerChangeable && Boolean(depPort?.port && arrPort?.port);
  const open = (type: PortSelectionType) =>
    requestAnimationFrame(() => componentToPortPickerScreen(type, index, navigation, screen));
  const pin = { size: sizes.ns_18, color };
  return (
    <View style={[styles.card, { paddingHorizontal: sizes.ns_14, opacity: isPortPickerChangeable ? 1 : 0.5 }]}>
      <View style={{ alignSelf: 'stretch', alignItems: 'center', gap: sizes.ns_4, paddingVertical: sizes.ns_15 }}>
        <Picture name="ic_location_departure" {...pin} />
        <View style={styles.way}>
          <Svg width={1} height="100%" style={StyleSheet.absoluteFill}>
            <Line x1={0.5} x2={0.5} y2="100%" stroke={customColors.grayishCyan} strokeDasharray="4 3" />
          </Svg>
        </View>
        <Picture name="qvx_ic_location" {...pin} />
      </View>
      <View style={[flexHelper.flex, { marginLeft: sizes.ns_12, marginRight: sizes.ns_10 }]}>
        <ChoiceButton
          caption={translate('search_from')}
          value={nameOf(depPort)}
          isChosen={Boolean(depPort?.port)}
          numberOfLines={1}
          disabled={!isPortPickerChangeable}
          onPress={() => open('departure')}
          sizes={sizes}
        />
        <View style={styles.rule} />
        <ChoiceButton
          caption={translate('search_to')}
          value={nameOf(arrPort)}
          isChosen={Boolean(arrPort?.port)}
          disabled={!isPortPickerChangeable || !depPort?.port}
          onPress={() => open('return')}
          sizes={sizes}
        />
      </View>
      <Button
        accessibilityLabel={translate('spoken_swap_airports')}
        disabled={!canSwap}
        onPress={() => requestAnimationFrame(() => switchPorts(index, screen))}
        style={[styles.swap, { padding: sizes.ns_8 }]}
      >
        <Picture name="ic_swap" size={sizes.ns_18} color={color} />
      </Button>
    </View>
  );
});

/** "TUNIS - TUN" */
function nameOf({ port, code, cityName, portName }: ChosenPort = {}): string {
  if (!port && !cityName) return translate('booking_bundle_select');
  return [cityName || portName, port || code].filter(Boolean).join(' - ').toUpperCase();
}

const styles = StyleSheet.create({
  card: {
    ...whiteCard(4),
    flexDirection: 'row',
    alignItems: 'center',
  },
  way: { flex: 1, width: 1 },
  rule: { height: 1, backgroundColor: customColors.disabledColor },
  swap: {
    borderRadius: 100,
    borderWidth: 1,
    borderColor: customColors.disabledColor,
    ...customShadowStyle(2, customColors.white),
  },
});
