import { expect, test } from 'vitest';
import { apiService } from '../../gateway/apiService';
import type { SpecialRequestMap } from '../../gateway/bookingRecord';
import { settings } from '../../platform/settings';
import { randomNumbers } from '../../store/randomNumbers';
import { testAirline } from '../../store/testAirline';
import { generateInitializePaymentBody } from '../../trip/payment/generateInitializePaymentBody';
import type { PaymentState } from '../../trip/payment/paymentSlice';
import { addUp } from '../../trip/prices/money';
import { baggageModifySsr, handBagModifySsr } from '../baggage/baggageActions';
import { itemCreators } from '../items/itemCreators';
import { type ItemKind, itemKinds } from '../items/itemKinds';
import { offerSeat } from '../seats/seatChoice';
import { addSeatToBasketAction, changeSeatAction, deleteSeatAction } from '../seats/seatMapActions';
import { passengerSegmentKey, unitsOf } from './segmentPassenger';
import { type ServiceGroupName, serviceGroups } from './serviceGroups';
import { ssrContinuePress } from './ssrActions';
import { openServices } from './testServices';
import { checkSsrDeletable } from './unitLists';

// A walk's number says what is chosen: it's the same each time.
const WALKS = 40;
const VISITS = 8;

const airline = await testAirline({ now: '2030-02-01T09:00' });

const bookings = [
  ['ABC123', 'Doe'],
  ['MNG111', 'Lopez'],
  ['BUN666', 'Lopez'],
  ['SEG222', 'Lopez'],
  ['OWE222', 'Doe'],
] as const;
const groups = Object.keys(serviceGroups) as ServiceGroupName[];
const troubles = [{ status: 500 }, { cut: 'before' }, { cut: 'after' }, { body: '<h1>Welcome</h1>' }] as const;
const calls = [
  'addBatchSsr',
  'deleteBatchSsr',
  'modifySsr',
  'deleteSsr',
  'getBooking',
  'getSeatMap',
  'getSsrSeperately',
  'getBaggageBySegment',
] as const;

async function openApp(seed: number) {
  const { random, below, oneOf } = randomNumbers(seed);
  const [bookingId, surname] = oneOf(bookings);
  const { dispatch, state, segmentList, settled, navigation } = await openServices({ bookingId, surname });

  /** One press for one passenger, of those that the screens offer */
  function choose(group: ServiceGroupName, place: number) {
    const passengers = state().ssr.passengerBySegment[place];
    const index = oneOf(passengers.flatMap(({ passengerType }, at) => (passengerType === 'INFT' ? [] : at)));
    const passenger = passengers[index];
    if (group === 'SEAT') {
      const seats = (state().seatmap.seatMapList[place] ?? []).flatMap(({ data, index: section }) =>
        data.flatMap((row, rowIndex) =>
          row.seats.flatMap((seat, cellIndex) => {
            const press = { add: addSeatToBasketAction, change: changeSeatAction, clear: deleteSeatAction };
            const offer = seat.status === 'A' ? offerSeat(passenger, seat, 'MANAGE') : 'nothing';
            return offer in press
              ? { offer, act: press[offer as keyof typeof press](rowIndex, seat, index, place, section, cellIndex) }
              : [];
          }),
        ),
      );
      const cleared = random() < 0.3 && seats.find(({ offer }) => offer === 'clear');
      return (cleared || oneOf(seats))?.act;
    }
    const { id } = segmentList[place];
    if (group === 'BAG') {
      if (random() < 0.3) return handBagModifySsr(index, unitsOf(passenger, 'CBAG')?.length ? 'CLEAR' : 'ADD', id);
      const owed = unitsOf(passenger, 'XBAG')?.find(({ needPayment }) => needPayment);
      return owed && random() < 0.5
        ? baggageModifySsr(index, 'CLEAR', Number.parseInt(`${owed.selectedValue}`, 10), id)
        : baggageModifySsr(index, 'ADD', oneOf([10, 20, 30]), id);
    }
    const kind: ItemKind = group;
    const offers = itemKinds[kind].lists(state())[place]?.availSsrList ?? [];
    const at = below(offers.length);
    const item = offers[at];
    if (!item) return undefined;
    const units = unitsOf(passenger, item.code) ?? [];
    if (checkSsrDeletable(units) && random() < 0.5) return itemCreators[kind].remove(at, item, index, place);
    return item.quantityPerPass > units.length ? itemCreators[kind].add(at, item, index, place) : undefined;
  }

  /** Opens a group on a flight, chooses there and on those after it, and goes back. What was the price before that? */
  async function visit() {
    const group = oneOf(groups);
    const { length } = segmentList;
    for (let place = below(length); place < length; place += 1) {
      dispatch(serviceGroups[group].load(segmentList[place].id, String(place), 'MANAGE'));
      await settled();
      for (let presses = below(5); presses > 0; presses -= 1) {
        const press = choose(group, place);
        if (random() < 0.2) airline.next({ call: oneOf(calls), ...oneOf(troubles) });
        if (press) dispatch(press);
        if (random() < 0.7) await settled();
      }
      await settled();
    }
    const price = totalShown(state().payment);
    dispatch(ssrContinuePress(group, navigation, group, length - 1, length, true, undefined, 'MANAGE', true));
    await settled();
    const hasFailed = state().initial.mainInfoModalVisibility;
    dispatch({
      type: 'SHOW_HIDE_MAIN_INFO_MODAL',
      payload: { mainInfoModalText: '', mainInfoModalVisibility: false, mainInfoModalType: 'error' },
    });
    return hasFailed ? undefined : price;
  }

  /** In the bank's own app, say */
  async function pay() {
    const { priceOverview } = airline.state().bookings[bookingId];
    const body = generateInitializePaymentBody(bookingId, priceOverview?.totalAmount[0].value ?? 0);
    const { x_conversation_token: conversation } = state().ssr;
    await apiService.initializePayment(settings.keys.gatewayIos, body, 'EUR', 'en', conversation);
    airline.pay('APPROVED');
  }

  const held = () => {
    const { specialRequests = {}, priceOverview } = airline.state().bookings[bookingId];
    return { ...listed(specialRequests), total: priceOverview?.totalAmount[0].value };
  };
  const shown = () => {
    const { specialRequests, passengerBySegment } = state().ssr;
    const seats = passengerBySegment.flatMap((passengers, at) =>
      passengers.flatMap((one) =>
        one.selectedSeat ? `${passengerSegmentKey(one, segmentList[at].id)} ${one.selectedSeat.seatNumber}` : [],
      ),
    );
    return { ...listed(specialRequests), seats: seats.sort(), total: totalShown(state().payment) };
  };
  return { random, visit, pay, held, shown };
}

/** Its rows add up to it. */
function totalShown({ totalAmount, priceDetailModalDataForSimpleDisplay: rows }: PaymentState) {
  expect(addUp(...Object.values(rows).map(({ amount }) => amount))).toBe(totalAmount);
  return totalAmount;
}

function listed(requests: SpecialRequestMap) {
  const all = Object.entries(requests).flatMap(([key, list = []]) => list.map((one) => ({ key, ...one })));
  return {
    services: all.map(({ key, code, selectedValue }) => `${key} ${code} ${selectedValue}`).sort(),
    seats: all.flatMap(({ key, code, selectedValue }) => (code === 'SEAT' ? `${key} ${selectedValue}` : [])).sort(),
  };
}

test('whatever is chosen, and whatever fails: the hub shows what the booking holds, at the price shown before', async () => {
  for (let walk = 1; walk <= WALKS; walk += 1) {
    airline.reset({ now: '2030-02-01T09:00' });
    const { random, visit, pay, held, shown } = await openApp(walk);
    // The app hears of a payment with the next answer about services
    let isNews = false;
    for (let visits = 1; visits <= VISITS; visits += 1) {
      if (random() < 0.15 && held().total) {
        await pay();
        isNews = true;
      }
      const before = held().services;
      const price = await visit();
      const { services, total } = held();
      const where = { walk, visits };
      if (price !== undefined && !isNews) expect({ ...where, price }).toEqual({ ...where, price: total });
      if (`${services}` !== `${before}`) isNews = false;
      expect({ ...where, ...shown() }).toEqual({ ...where, ...held(), ...(isNews && { total: expect.any(Number) }) });
    }
  }
}, 120_000);
