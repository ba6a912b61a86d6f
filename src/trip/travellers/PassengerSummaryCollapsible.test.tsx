// @vitest-environment happy-dom
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import type { SpecialRequestItem } from '../../gateway/bookingRecord';
import { testStore } from '../../store/testStore';
import { mountForTest, press } from '../../ui/mountForTest';
import { flightOf } from '../flights/testFlights';
import { PassengerSummaryCollapsible } from './PassengerSummaryCollapsible';

// Under the name "test", arrows have no place to turn from
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));

const [{ segments }] = flightOf('QV101', []).flights;

const service = (code: string, group = 'OTH'): SpecialRequestItem => ({
  code,
  group,
  explanation: '12A',
  passengerId: '1',
  segmentId: 'QV101',
  selectedValue: 1,
  free: true,
  isBundle: false,
  needPayment: false,
});

/** The open card of Jean, with what is booked on each flight */
function show(services: (SpecialRequestItem[] | undefined)[], isFromPayment = false) {
  const goBack = vi.fn();
  const flights = services.map((newSsr, index) => ({ ...segments[0], id: `${index}`, newSsr }));
  mountForTest(
    <Provider store={testStore()}>
      <PassengerSummaryCollapsible
        actionType="MANAGE_FLIGHT_CHANGE"
        passengers={[{ givenName: 'jean', surname: 'dupont', flights }]}
        isFromPayment={isFromPayment}
        navigation={{ goBack }}
      />
    </Provider>,
  );
  expect(document.body.textContent).toBe('PASSENGERS');
  press('PASSENGERS');
  expect(document.body.textContent).toContain('JEAN DUPONT');
  return goBack;
}

test.each([
  ['none', [undefined, []], false],
  ['help on the way back', [undefined, [service('BLND')]], true],
  ['a seat, then help', [[service('SEAT', 'SEAT'), service('WCHR')]], false],
])('services: %s', (_case, services, isMarked) => {
  show(services);
  expect(Boolean(document.querySelector('[aria-label="Special assistance"]'))).toBe(isMarked);
});

test('services are edited from here, but not while they’re being paid', () => {
  const goBack = show([undefined, []]);
  press('Edit services');
  expect(goBack).toHaveBeenCalledOnce();
});

test('while it’s being paid, nothing leads back', () => {
  show([[service('WCHR')]], true);
  expect(document.body.textContent).toContain('WCHR SUPPORT');
  expect(() => press('Edit services')).toThrow();
});
