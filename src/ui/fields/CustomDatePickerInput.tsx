import dayjs, { type Dayjs } from 'dayjs';
import { type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { openDateDialog, SystemDatePicker } from '../../platform/SystemDatePicker';
import { currentLanguage, translate } from '../../texts/localization';
import { Button } from '../Button';
import { CustomText } from '../CustomText';
import { useNewest } from '../debounce';
import { GradientFace } from '../GradientFace';
import { sizes } from '../normalizeSize';
import { FlowShows } from '../overlays/FlowShows';
import { Popup } from '../overlays/Popup';
import { customColors, flexHelper } from '../styleUtils';
import type { DateRange } from './dateRange';

type Props = DateRange & {
  onDateChanged: (picked: { date: Dayjs }) => void;
  isDisabled?: boolean;
  loyaltyColor?: boolean;
  accessibilityLabel?: string;
  /** What is asked, said by the picker itself */
  question?: string;
  /** The field that opens the picker */
  children: ReactNode;
};

const noonOf = (day: Dayjs) => day.startOf('day').hour(12).toDate();

/** Makes a field open the phone's date picker: Android's own dialog, a sheet elsewhere. */
export function CustomDatePickerInput({
  startDate,
  minDate,
  maxDate,
  onDateChanged,
  isDisabled,
  loyaltyColor,
  accessibilityLabel,
  question,
  children,
}: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const report = useNewest((day: Date) => onDateChanged({ date: dayjs(day) }));

  // A day that was turned to stays for the next opening, as long as the same is asked
  const range = [startDate, minDate, maxDate].map((day) => day.format('YYYYMMDD')).join();
  const [turned, setTurned] = useState<{ range: string; day: Date }>();
  const turnTo = (day: Date) => setTurned({ range, day });
  const choice = {
    day: turned?.range === range ? turned.day : noonOf(startDate),
    earliest: noonOf(minDate),
    latest: noonOf(maxDate),
  };

  // The system's dialog lies above all screens, and would go on asking over another errand
  const closeDialog = useRef<() => void>(undefined);
  const flowShows = useContext(FlowShows);
  useEffect(() => (flowShows ? () => closeDialog.current?.() : undefined), [flowShows]);

  const open = () => {
    Keyboard.dismiss();
    if (!openDateDialog) return setIsOpen(true);
    const onPicked = (day: Date) => {
      turnTo(day);
      report.current(day);
    };
    const texts = { confirm: translate('date_modal_confirm'), cancel: translate('date_modal_cancel') };
    closeDialog.current = openDateDialog({ ...choice, onPicked }, texts, () => setTurned(undefined));
  };
  const close = () => setIsOpen(false);
  const confirm = () => {
    report.current(choice.day);
    close();
  };

  return (
    <>
      <Button disabled={isDisabled} accessibilityLabel={accessibilityLabel} onPress={open}>
        {children}
      </Button>
      <Popup isVisible={isOpen} place="bottom" backdropOpacity={0.4} onBack={close} onBackdropPress={close}>
        <View style={styles.sheet}>
          <GradientFace blend={loyaltyColor ? 'loyalty' : 'blue'} style={styles.bar}>
            <BarButton label={translate('date_modal_cancel')} onPress={close} />
            <BarButton label={translate('date_modal_confirm')} onPress={confirm} />
          </GradientFace>
          <SystemDatePicker {...choice} language={currentLanguage() ?? 'en'} label={question} onPicked={turnTo} />
        </View>
      </Popup>
    </>
  );
}

const BarButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Button onPress={onPress} style={styles.barButton}>
    <CustomText label={label} fontSize={14} fontWeight="bold" style={flexHelper.whiteText} />
  </Button>
);

const styles = StyleSheet.create({
  sheet: { height: 260, backgroundColor: customColors.white },
  // Begins beyond the screen, so that the first button too stands on a deep colour
  bar: { flexDirection: 'row', justifyContent: 'space-between', marginLeft: '-30%', paddingLeft: '30%' },
  barButton: { paddingVertical: sizes.ns_12, paddingHorizontal: sizes.ns_18 },
});
