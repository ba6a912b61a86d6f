import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateInputField } from '../ui/fields/DateInputField';
import type { ValidationField } from '../ui/fields/validationUtils';
import { normalizeSize, sizes } from '../ui/normalizeSize';
import { ModalHeader } from '../ui/overlays/ModalHeader';
import { SheetScreen } from '../ui/overlays/SheetScreen';
import { BackPressWrapper } from '../ui/page/BackPressWrapper';
import { ScreenFooter } from '../ui/page/ScreenFooter';
import { customColors } from '../ui/styleUtils';
import { IconRow } from './IconRow';

type End = 'startDate' | 'endDate';

type Props = {
  title: string;
  period: Record<End, ValidationField>;
  labels: Record<End | 'select' | 'search', string>;
  onChange: (date: string, end: End) => void;
  onSearch: () => void;
  onClosed: () => void;
  /** What is asked besides */
  children?: ReactNode;
};

const ends: End[] = ['startDate', 'endDate'];

/** Asks for a period, on a sheet over the list that it narrows. */
export const PeriodSheet = ({ title, period, labels, onChange, onSearch, onClosed, children }: Props) => (
  <BackPressWrapper onBack={onClosed}>
    <SheetScreen onClosed={onClosed}>
      {(close) => (
        <View style={styles.panel}>
          <ModalHeader headerText={title} onPress={close} />
          <View style={styles.content}>
            {children}
            {ends.map((end) => (
              <IconRow key={end} icon="qvx_ic_calendar">
                <DateInputField
                  loyaltyColor
                  item="limitless"
                  model={period[end]}
                  textLabel={labels[end]}
                  placeholderText={labels.select}
                  onValueChanged={(date) => onChange(date, end)}
                />
              </IconRow>
            ))}
          </View>
          <ScreenFooter
            visible
            loyaltyGradient
            label={labels.search}
            isDisabled={ends.some((end) => period[end].value === '')}
            onPress={onSearch}
          />
        </View>
      )}
    </SheetScreen>
  </BackPressWrapper>
);

const styles = StyleSheet.create({
  panel: {
    overflow: 'hidden',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: customColors.mainBackground,
  },
  // The button lies over the end
  content: { gap: sizes.ns_12, padding: sizes.ns_18, paddingBottom: normalizeSize(64) },
});
