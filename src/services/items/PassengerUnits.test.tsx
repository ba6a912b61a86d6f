// @vitest-environment happy-dom
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { testStore } from '../../store/testStore';
import { flightOf } from '../../trip/flights/testFlights';
import { mountForTest, pass, press } from '../../ui/mountForTest';
import type { SegmentPassenger } from '../flow/segmentPassenger';
import { PassengerUnits } from './PassengerUnits';

// With fake timers a test decides through pass when the pause between two presses is over.
beforeEach(() => void vi.useFakeTimers());

const [{ segments }] = flightOf('401', []).flights;
/**
 * The id is set to 401 so that the key of the special requests below, 1_401, belongs to this
 * segment.
 */
const segment = { ...segments[0], id: '401' };
const lounge = {
  code: 'LNGE',
  ssrType: 'VIP',
  group: 'VIP',
  explanation: 'LOUNGE',
  quantityPerPass: 2,
  price: { value: 25, currency: 'EUR' },
  free: false,
  isBundle: false,
  needPayment: true,
};
/**
 * The same lounge as already paid for: it counts towards the limit of 2 but can't be given back.
 */
const paid = { ...lounge, segmentId: segment.id, selectedValue: 1, needPayment: false };

/**
 * Fills the store as the sheet expects to find it: the segment, the paid unit of passenger 1, the
 * passengers at place 0 and the lounge on offer there. The sheet then reads its passengers by
 * segmentIndex '0'.
 */
function openSheet(passengers: SegmentPassenger[]) {
  const store = testStore();
  store.dispatch({ type: 'SSR_SET_SEGMENTLIST', payload: { segmentList: [segment], x_conversation_token: '' } });
  store.dispatch({
    type: 'SSR_SET_SPECIAL_REQUESTS',
    payload: { [`1_${segment.id}`]: [{ ...paid, passengerId: '1' }] },
  });
  store.dispatch({ type: 'SSR_SET_PASSENGER_BY_SEGMENT', payload: [passengers] });
  store.dispatch({ type: 'VIP_SET_VIP_DATA', payload: [{ segmentHasVipSsr: true, availSsrList: [lounge] }] });
  mountForTest(
    <Provider store={store}>
      <PassengerUnits kind="VIP" item={lounge} index={0} segmentIndex="0" />
    </Provider>,
  );
}

const buttons = () => [...document.querySelectorAll('[role=button]')].map((one) => one.getAttribute('aria-label'));

// John starts with one paid unit, so he may add but not clear; Tim, an infant, gets no line. After
// the presses John has 2 of 2 and can only clear, while Jane has 1 and can do both.
test('each traveller but infants takes as many as allowed, and gives back what is unpaid', () => {
  openSheet([
    { id: '1', passengerType: 'ADLT', givenName: 'JOHN', LNGE: [{ ...paid, ssrCode: 'LNGE' }] },
    { id: '2', passengerType: 'INFT', givenName: 'TIM' },
    { id: '3', passengerType: 'ADLT', givenName: 'JANE' },
  ]);
  expect(buttons()).toEqual(['+ ADD JOHN', '+ ADD JANE']);

  // Two presses in a row are one
  press('+ ADD JANE');
  // Were this press counted, Jane would have 2 units and her add button would be gone below.
  press('+ ADD JANE');
  pass(400);
  press('+ ADD JOHN');
  pass(400);
  expect(buttons()).toEqual(['CLEAR JOHN', 'CLEAR JANE', '+ ADD JANE']);
  expect(document.body.textContent).toContain('x2JOHN');

  // Clearing takes just John's unpaid unit. The paid one stays, so he is back to an add button
  // alone.
  press('CLEAR JOHN');
  press('CLEAR JANE');
  pass(0);
  expect(buttons()).toEqual(['+ ADD JOHN', '+ ADD JANE']);
});
