import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Money } from '../../gateway/bookingRecord';
import { appConstants } from '../../store/appConstants';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { formatMoney } from '../../trip/prices/money';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Accordion } from '../../ui/page/Accordion';
import { ArrowImage } from '../../ui/page/ArrowImage';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';
import { PlainPrice } from '../flow/PassengerSheet';
import { PillButton } from '../flow/PillButton';
import type { SegmentPassenger } from '../flow/segmentPassenger';
import type { SegmentTabRoute } from '../flow/ssrSlice';
import { checkSsrDeletable } from '../flow/unitLists';
import { totalWeight, unpaidWeight } from './baggageUtils';
import { WeightSlider } from './WeightSlider';

/** The passengers of one flight, and what each can take along besides the allowance */
export function BaggagePage({ route: { key, segment } }: { route: SegmentTabRoute }) {
  const index = Number(key);
  const { passengers, offer } = useSlices(({ ssr, baggage }) => ({
    passengers: ssr.passengerBySegment[index],
    offer: baggage.baggageList[index],
  }));
  const handBag = offer?.CBAG.list.find(({ code }) => code === appConstants.SSR_GROUP_NAMES.CBAG);
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.page}>
      <BaggageInfo />
      <Accordion
        data={passengers}
        screenType="baggage"
        spaceBetweenItems={sizes.ns_3}
        renderHeader={(passenger, _, __, isOpen) => <PassengerHeader passenger={passenger} isOpen={isOpen} />}
        renderContent={(passenger, passengerIndex) => (
          <View style={styles.content}>
            <View style={styles.line} />
            <ExcessBaggage
              passenger={passenger}
              passengerIndex={passengerIndex}
              segmentId={segment.id}
              isKnown={offer?.XBAG.available ?? false}
            />
            {handBag && (
              <HandBaggage
                passenger={passenger}
                passengerIndex={passengerIndex}
                segmentId={segment.id}
                price={handBag.price}
              />
            )}
          </View>
        )}
      />
    </ScrollView>
  );
}

const BaggageInfo = () => (
  <View style={[whiteCard(), styles.info]}>
    <View style={styles.dot} />
    <CustomText
      label={translate('ssr_allowed_free_baggage_info')}
      fontSize={11}
      numberOfLines={6}
      style={[flexHelper.flex, flexHelper.darkGreyText]}
    />
  </View>
);

function PassengerHeader({ passenger, isOpen }: { passenger: SegmentPassenger; isOpen: boolean }) {
  const { givenName = '', surname = '', XBAG } = passenger;
  const weight = totalWeight(XBAG);
  const color = weight ? customColors.white : customColors.darkGrey;
  return (
    <View style={styles.header}>
      <View style={[styles.weight, weight > 0 && styles.someWeight]}>
        <CustomText label={`${weight}`} fontWeight="bold" style={{ color }} />
        <CustomText label={translate('ssr_kilogram')} fontSize={8} style={{ color }} />
      </View>
      <View style={flexHelper.flex}>
        <CustomText label={`${givenName} ${surname}`.toUpperCase()} fontWeight="bold" />
        <CustomText label={translate('ssr_baggage_select_text')} fontSize={10} style={flexHelper.darkGreyText} />
      </View>
      <ArrowImage opposite isActive={isOpen} source="ic_dropdown_up" width={sizes.ns_9} height={sizes.ns_9} />
    </View>
  );
}

type Part = { passenger: SegmentPassenger; passengerIndex: number; segmentId: string };

function ExcessBaggage({ passenger, passengerIndex, segmentId, isKnown }: Part & { isKnown: boolean }) {
  const { baggageModifySsr } = useActions();
  const [chosen, setChosen] = useState(0);
  const { availableBaggage: steps, XBAG = [], givenName } = passenger;
  if (!steps) {
    return isKnown && <CustomText label={translate('ssr_baggage_no_available_baggage_text')} />;
  }
  // What can still be added may have become less
  const index = Math.min(chosen, steps.length - 1);
  const step = steps[index];
  return (
    <>
      {step && <WeightSlider steps={steps} index={index} onChange={setChosen} />}
      <Choice price={<PlainPrice price={step?.price} />}>
        {checkSsrDeletable(XBAG) && (
          <PillButton
            kind="clear"
            label={translate('ssr_clear_item')}
            accessibilityLabel={`${translate('ssr_clear_item')} ${unpaidWeight(XBAG)} kg ${givenName}`}
            onPress={() => baggageModifySsr(passengerIndex, 'CLEAR', unpaidWeight(XBAG), segmentId)}
          />
        )}
        {step && (
          <PillButton
            kind="add"
            label={translate('ssr_add_item')}
            accessibilityLabel={`${translate('ssr_add_item')} ${step.weight} kg ${givenName}`}
            onPress={() => baggageModifySsr(passengerIndex, 'ADD', step.weight, segmentId)}
          />
        )}
      </Choice>
    </>
  );
}

function HandBaggage({ passenger, passengerIndex, segmentId, price }: Part & { price?: Money }) {
  const { handBagModifySsr } = useActions();
  const { CBAG = [] } = passenger;
  const [bag] = CBAG;
  const state = bag?.isBundle
    ? translate('ssr_hand_baggage_bundle_included')
    : bag && !bag.free
      ? translate('ssr_hand_baggage_selected')
      : translate('ssr_hand_baggage_explanation');
  const title = translate('ssr_baggage_hand_baggage_plus');
  return (
    <>
      <View style={styles.line} />
      <View style={styles.handBag}>
        <Picture name="ic_hand_baggage" size={sizes.ns_18} />
        <View style={flexHelper.flex}>
          <CustomText label={title} fontWeight="bold" />
          <CustomText
            label={state}
            fontSize={10}
            style={bag && (bag.isBundle || !bag.free) ? styles.held : flexHelper.darkGreyText}
          />
        </View>
      </View>
      <Choice price={price && (!bag || bag.needPayment) && <FormattedPrice price={price} />}>
        {checkSsrDeletable(CBAG) && (
          <PillButton
            kind="clear"
            label={translate('ssr_clear_item')}
            accessibilityLabel={`${translate('ssr_clear_item')} ${title}`}
            onPress={() => handBagModifySsr(passengerIndex, 'CLEAR', segmentId)}
          />
        )}
        {!bag && (
          <PillButton
            kind="add"
            label={translate('ssr_add_item')}
            accessibilityLabel={`${translate('ssr_add_item')} ${title}`}
            onPress={() => handBagModifySsr(passengerIndex, 'ADD', segmentId)}
          />
        )}
      </Choice>
    </>
  );
}

function FormattedPrice({ price: { value, currency } }: { price: Money }) {
  const [amount, sign = ''] = formatMoney(value, currency).split(/(?= \D+$)/);
  const style = { color: customColors.darkBlue };
  return (
    <CustomText label={amount} fontSize={16} fontWeight="bold" style={style}>
      <CustomText label={sign} fontSize={10} fontWeight="bold" style={style} />
    </CustomText>
  );
}

const Choice = ({ price, children }: { price: React.ReactNode; children: React.ReactNode }) => (
  <View style={styles.choice}>
    <View style={flexHelper.flex}>{price}</View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  // The footer lies over the end
  page: { paddingTop: sizes.ns_12, paddingBottom: normalizeSize(80) },
  info: {
    flexDirection: 'row',
    gap: sizes.ns_6,
    marginHorizontal: normalizeSize(12),
    marginBottom: sizes.ns_4,
    padding: sizes.ns_14,
  },
  // Beside the first line
  dot: {
    width: sizes.ns_5,
    height: sizes.ns_5,
    marginTop: sizes.ns_5,
    borderRadius: 100,
    backgroundColor: customColors.mainBlue,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_10,
    padding: sizes.ns_14,
    paddingVertical: sizes.ns_10,
  },
  weight: {
    width: normalizeSize(34),
    height: normalizeSize(34),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: customColors.disabledColor,
    borderRadius: 100,
  },
  someWeight: { backgroundColor: '#44743f', borderColor: '#44743f' },
  content: { gap: sizes.ns_12, paddingHorizontal: sizes.ns_14, paddingBottom: sizes.ns_14 },
  line: { height: 1, backgroundColor: customColors.disabledColor },
  handBag: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10 },
  held: { color: '#44743f' },
  choice: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_8, minHeight: normalizeSize(24) },
});
