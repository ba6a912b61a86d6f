import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { actionTypes } from '../../store/actionTypes';
import { translate } from '../../texts/localization';
import {
  Breadcrumb,
  Checkbox,
  CheckRow,
  CircleCheckBox,
  HeaderBar,
  HeaderWithPNR,
  PictureButton,
  ScreenFooter,
  SegmentedSwitch,
} from '../coreComponents';
import { normalizeSize, sizes } from '../normalizeSize';
import { Picture } from '../pictures/Picture';
import { Row, Sample } from './Sample';

const nothing = () => {};

/** Bars reach from edge to edge. */
const Wide = ({ children, height }: { children: ReactNode; height?: number }) => (
  <View style={{ marginHorizontal: -sizes.ns_12, gap: sizes.ns_8, height: height && normalizeSize(height) }}>
    {children}
  </View>
);

export function BarsPage() {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch({ type: actionTypes.PAY_SET_TOTAL_AMOUNT, payload: 2788.25 });
    dispatch({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: 'TND' });
  }, [dispatch]);
  const [backs, setBacks] = useState(0);
  const [isTicked, setTicked] = useState(true);
  const [title, setTitle] = useState('M');
  const [trip, setTrip] = useState('ONE_WAY');
  const [tab, setTab] = useState(1);
  const back = () => setBacks(backs + 1);
  const tick = () => setTicked(!isTicked);
  return (
    <>
      <Sample name={`HeaderBar: ${backs} back`}>
        <Wide>
          <HeaderBar title={translate('header_search_screen')} onLeftButtonPressed={back} />
          <HeaderBar
            title={translate('header_checkin_camera')}
            onLeftButtonPressed={back}
            rightComponent={() => (
              <PictureButton name="qvx_ic_info_yellow" size={sizes.ns_20} label="Info" onPress={nothing} />
            )}
          />
          <HeaderBar headerWithPort={{ depPort: 'Tunis', arrPort: 'Paris' }} onLeftButtonPressed={back} />
          <HeaderBar headerWithPort={{ depPort: 'Monastir', arrPort: 'Francfort' }} onLeftButtonPressed={back} />
          <HeaderBar
            headerWithPort={{ depPort: 'Djerba - Zarzis', arrPort: 'Palma de Majorque' }}
            onLeftButtonPressed={back}
          />
          <HeaderBar
            leftComponent="none"
            centerComponent={() => (
              <Picture name="logo_quilvara" width={normalizeSize(100)} height={normalizeSize(40)} />
            )}
          />
          <HeaderWithPNR bookingId="Q7K2MD" />
        </Wide>
      </Sample>
      <Sample name="Breadcrumb">
        <Breadcrumb visible index={1} />
        <Breadcrumb visible index={3} />
        <Breadcrumb checkIn index={2} />
      </Sample>
      <Sample name={`SegmentedSwitch: ${trip}`}>
        <SegmentedSwitch
          options={[
            { label: translate('timetable_one_way'), value: 'ONE_WAY' },
            { label: translate('timetable_round_trip'), value: 'ROUND_TRIP' },
          ]}
          onPress={setTrip}
          height={normalizeSize(35)}
          fontSize={9}
          borderRadius={100}
          hasPadding
          valuePadding={4}
        />
        <SegmentedSwitch
          options={[
            { label: translate('loyalty_missing_points_ticket_number'), value: 0 },
            { label: translate('loyalty_missing_points_booking_id'), value: 1 },
            { label: translate('loyalty_missing_points_route'), value: 2 },
          ]}
          initial={tab}
          value={tab}
          onPress={setTab}
          height={normalizeSize(35)}
          fontSize={9}
          borderRadius={100}
          hasPadding
          valuePadding={4}
          loyaltyGradient
        />
      </Sample>
      <Sample name="Checkbox, CircleCheckBox, CheckRow">
        <Row>
          <Checkbox label="Ticked" isChecked={isTicked} onPress={tick} />
          <Checkbox label="Other" isChecked={!isTicked} onPress={tick} />
          <Checkbox label="Loading" isChecked loading onPress={nothing} />
          <CircleCheckBox label={translate('passengers_mr')} isChecked={title === 'M'} onPress={() => setTitle('M')} />
          <CircleCheckBox
            label={translate('passengers_mrs_miss')}
            isChecked={title === 'F'}
            onPress={() => setTitle('F')}
          />
          <CircleCheckBox label="Tolvin" isChecked loyaltyGradient onPress={nothing} />
          <CircleCheckBox label="isDisable" isChecked={false} isDisable onPress={nothing} />
        </Row>
        <CheckRow label={translate('passenger_set_passenger_data')} isChecked={isTicked} onPress={tick} />
        <CheckRow label="error" isChecked={!isTicked} failure={{ id: '', error: true }} onPress={tick} />
      </Sample>
      <Sample name="ScreenFooter">
        <Wide height={130}>
          <ScreenFooter
            visible
            label={translate('summary_continue')}
            withRightArrow
            footerWithPrice
            hasReservationButton
            onReservationPressed={nothing}
            onPress={nothing}
          />
        </Wide>
        <Wide height={60}>
          <ScreenFooter visible label={translate('search_search_flight')} isDisabled onPress={nothing} />
        </Wide>
        <Wide height={60}>
          <ScreenFooter
            visible
            label={translate('loyalty_personal_information_footer_text')}
            loyaltyGradient
            onPress={nothing}
          />
        </Wide>
        <Wide height={130}>
          <ScreenFooter
            visible
            label={translate('contact_continue')}
            withRightArrow
            hasCheckBox
            isChecked={isTicked}
            readTerms={translate('payment_terms_read_terms')}
            firstLink={translate('payment_terms_of_sale')}
            secondLink={translate('payment_conditions_carriage')}
            onCheckBoxClicked={tick}
            onFirstLinkClicked={nothing}
            onSecondLinkClicked={nothing}
            onPress={nothing}
          />
        </Wide>
      </Sample>
    </>
  );
}
