/*
 * Runs the insurance flow through the real store against a sandbox airline and compares what the
 * store shows with what was booked. Each test starts with the cheapest offer already booked, then
 * changes it by an action and waits until the store has settled. Two of them cut a call, once
 * after and once before it is carried out, to show that the choice survives either loss.
 */
import { afterAll, beforeEach, expect, test } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { setClock } from '../../platform/clock';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import { modifyInsurance } from '../flow/ssrActions';
import { openServices } from '../flow/testServices';

/**
 * One sandbox serves all the tests here, so it is reset before each of them and stopped after the
 * last.
 */
const airline = await startSandbox();
afterAll(airline.stop);
beforeEach(() => {
  airline.reset({ now: '2030-02-01T09:00' });
  setClock(airline.time);
  setI18nConfig('en', JSON.stringify(enTranslations));
});

/** The services of two travellers, of whom the first can be insured */
async function openInsured() {
  const app = await openServices({ seated: [{ country: 'KZ' }] });
  app.dispatch({ type: 'SSR_GET_INSURANCE_ADD_LOWEST' });
  await app.store.settled();
  // Reads the state afresh at each call, so the same function serves before and after an action.
  const shown = () => {
    const { ssr, payment } = app.state();
    const { insuranceSelectedIndex, selectedInsurance, quantityList } = ssr;
    return [insuranceSelectedIndex, selectedInsurance.policyCode, quantityList.INSURANCE, payment.totalAmount];
  };
  return { ...app, shown };
}

// Choosing PLUS moves the total from 245 to 245 + 2 * 14 = 273, and cancelling brings it back to
// 245. The index is then -1 and the policy code undefined, as the selected item is empty.
test('the cheapest insurance is booked first, gives way to another one, and can be cancelled', async () => {
  const { dispatch, state, store, shown } = await openInsured();
  expect([shown().slice(0, 2), airline.state().bookings.ABC123.insurance]).toEqual([
    [0, 'BASIC'],
    { policyCode: 'BASIC' },
  ]);
  dispatch(modifyInsurance('ADD', 1));
  await store.settled();
  expect(shown()).toEqual([1, 'PLUS', { totalQuantity: 1 }, 245 + 2 * 14]);
  expect(state().ssr.insuranceList.map((offer) => 'selected' in offer && offer.selected)).toEqual([false, true]);
  dispatch(modifyInsurance('CANCEL', undefined, state().ssr.selectedInsurance));
  await store.settled();
  expect(shown()).toEqual([-1, undefined, undefined, 245]);
});

test('an insurance whose answer was lost is chosen and priced as booked', async () => {
  const { dispatch, state, store, shown } = await openInsured();
  // The post fails for the app although the airline has booked, so PLUS can only show if the
  // failure path finds out what the booking holds. The user still gets the connection message.
  airline.next({ call: 'postInsurance', cut: 'after', times: 9 });
  dispatch(modifyInsurance('ADD', 1));
  await store.settled();
  expect(shown()).toEqual([1, 'PLUS', { totalQuantity: 1 }, 245 + 2 * 14]);
  expect(state().initial.mainInfoModalText).toBe(enTranslations.check_internet_connection);
});

test('a chosen insurance stands, though the booking can not be read after it', async () => {
  const { dispatch, store, shown } = await openInsured();
  // Here the post succeeds and only the reading after it fails, so the answer to the post has to
  // be enough for the choice and the total.
  airline.next({ call: 'getBookingByPnrAndSurname', cut: 'before', times: 9 });
  dispatch(modifyInsurance('ADD', 1));
  await store.settled();
  expect(shown()).toEqual([1, 'PLUS', { totalQuantity: 1 }, 245 + 2 * 14]);
});
