/*
 * Shows a sheet in which flights are narrowed by route or by flight number, and starts the search.
 * What is chosen and typed lives in the store; this screen reads it and sends actions. The kind
 * chosen decides both which input is drawn and which lock applies to the search button. The head's
 * button asks the sheet to close, and the screen is popped in onClosed, while the back press pops
 * it directly.
 */
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { KeyboardAvoidingView } from '../../platform/keyboard';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { PortPicker } from '../../trip/ports/PortPicker';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { CircleCheckBox } from '../../ui/fields/CircleCheckBox';
import { ValidatedTextInput } from '../../ui/fields/ValidatedTextInput';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { SheetScreen } from '../../ui/overlays/SheetScreen';
import { BackPressWrapper } from '../../ui/page/BackPressWrapper';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { Picture } from '../../ui/pictures/Picture';
import { customColors } from '../../ui/styleUtils';

const { ROUTE, FLIGHT_NUMBER } = appConstants.FLIGHT_STATUS_SEARCH_TYPES;

/**
 * Pairs of kind and text key, in the order in which the radio buttons stand.
 */
const kinds = [
  [ROUTE, 'flight_status_route'],
  [FLIGHT_NUMBER, 'flight_status_flight_numberTab'],
] as const;

/** Narrows the flights to a route or to a flight number. */
export function FlightStatusFilterScreen({ navigation }: { navigation: Navigation }) {
  // Each kind has its own entry in searchValidated, and here true disables the button. Reading it
  // by the chosen kind keeps a faulty flight number from blocking a route.
  const { kind, isLocked } = useSlices(({ flightStatus }) => ({
    kind: flightStatus.selectedSearchType,
    isLocked: flightStatus.searchValidated[flightStatus.selectedSearchType],
  }));
  const { fsSetSearchType, fsFlightSearchValidation, onFsFlightSearch } = useActions();
  // The check takes no argument, so the new kind has to be in the store before it runs.
  const choose = (type: typeof kind) => {
    fsSetSearchType(type);
    fsFlightSearchValidation();
  };
  // The navigation object is handed to the action, as nothing here leaves the screen after a
  // search.
  const search = () => {
    Keyboard.dismiss();
    onFsFlightSearch(navigation);
  };
  // With "box-none" the area around the panel takes no touches itself, so they reach what lies
  // behind. With "handled" a tap on a button works at once while the keyboard is up, where it
  // would otherwise only put the keyboard away.
  return (
    <BackPressWrapper onBack={() => navigation.pop()}>
      <SheetScreen onClosed={() => navigation.pop()}>
        {(close) => (
          <KeyboardAvoidingView behavior="padding" automaticOffset pointerEvents="box-none" style={styles.place}>
            <View style={styles.panel}>
              <Button onPress={close} accessibilityHint={translate('spoken_close')} style={styles.head}>
                <CustomText label={translate('flight_status_filter')} fontSize={11} fontWeight="bold" />
                <Picture name="ic_down_arrow" size={sizes.ns_8} />
              </Button>
              <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
                <View accessibilityRole="radiogroup" style={styles.kinds}>
                  {kinds.map(([type, label]) => (
                    <CircleCheckBox
                      key={type}
                      label={translate(label)}
                      labelFontSize={11}
                      isChecked={type === kind}
                      onPress={() => choose(type)}
                    />
                  ))}
                </View>
                {kind === ROUTE ? <Route navigation={navigation} /> : <FlightNumber />}
              </ScrollView>
              <ScreenFooter visible label={translate('flightStatus_button')} isDisabled={isLocked} onPress={search} />
            </View>
          </KeyboardAvoidingView>
        )}
      </SheetScreen>
    </BackPressWrapper>
  );
}

/**
 * One picker for each departure port. The two lists belong together by position: entry 0 of the
 * arrivals goes with entry 0 of the departures, so they must keep the same order.
 */
function Route({ navigation }: { navigation: Navigation }) {
  const { statusDepPortList, statusArrPortList } = useSlices(({ port }) => ({
    statusDepPortList: port.statusDepPortList,
    statusArrPortList: port.statusArrPortList,
  }));
  const { componentToPortPickerScreen, switchPorts } = useActions();
  // The index and the screen's name go along, to tell this pair from others that use the same
  // picker.
  return statusDepPortList.map((depPort, index) => (
    <PortPicker
      key={index}
      isPortPickerChangeable
      depPort={depPort}
      arrPort={statusArrPortList[index]}
      index={index}
      screen="FLIGHT_STATUS"
      navigation={navigation}
      componentToPortPickerScreen={componentToPortPickerScreen}
      switchPorts={switchPorts}
    />
  ));
}

/**
 * The field draws its model from the store and sends each change back under the name
 * "flightNumber". It is unmounted while a route is chosen, and since it holds no text itself, that
 * alone loses nothing.
 */
function FlightNumber() {
  const model = useSlices(({ flightStatus }) => flightStatus.flightStatusFlightNumberValidation.flightNumber);
  const { flightStatusValueChanged } = useActions();
  return (
    <ValidatedTextInput
      model={model}
      textLabel={translate('flight_status_flight_num')}
      placeholderText={translate('flight_status_enter')}
      autoCapitalize="characters"
      returnKeyType="done"
      onValueChanged={(text, editType) => flightStatusValueChanged(text, 'flightNumber', editType)}
    />
  );
}

/**
 * The panel sits at the bottom and may shrink when the keyboard takes room; its content then
 * scrolls. Its overflow cuts the head's white ground to the round corners.
 */
const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'flex-end' },
  panel: {
    minHeight: normalizeSize(200),
    maxHeight: normalizeSize(380),
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: customColors.lightGrayish,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: sizes.ns_14,
    borderBottomWidth: 1,
    borderColor: customColors.placeholder,
    backgroundColor: customColors.white,
  },
  // The button lies over the end
  content: { gap: sizes.ns_14, padding: sizes.ns_14, paddingBottom: normalizeSize(70) },
  kinds: { flexDirection: 'row', gap: sizes.ns_18 },
});
