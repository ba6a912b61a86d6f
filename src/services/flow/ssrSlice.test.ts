/*
 * Runs the reducer by hand through opening a booking, starting the work and resetting. Each step
 * feeds its state to the next, so that the state after the reset can be compared with the one from
 * just after the opening.
 */
import { expect, test } from 'vitest';
import { ssrReducer } from './ssrSlice';

test('opening the services anew forgets what was worked on, never the booking', () => {
  const segment = {
    id: 'QV101',
    depPort: 'AAA',
    arrPort: 'BBB',
    depDateTime: '03.05.2025 10:00',
    arrDateTime: '03.05.2025 12:00',
    airline: 'QV',
    flightNumber: '101',
    aircraft: { type: 'A320' },
    stopLocationList: [],
    segmentCodes: { fareGroup: 'PROMO' },
    domestic: false,
  };
  const context = {
    segmentList: [segment],
    x_conversation_token: 'c1',
    passengers: [{ id: '1', passengerType: 'ADLT' }],
    specialRequests: { '1_QV101': [] },
    bookingId: 'ABC123',
  };
  // The reset writes empty working fields only, so on no state at all it yields the initial state,
  // the base for the comparison below.
  const untouched = ssrReducer(undefined, { type: 'RESET_SSR_PROPS' });
  // pnrReferenceId isn't among the fields that the reducer takes over, so toEqual fails if it gets
  // into the state.
  const known = [
    { type: 'SSR_INIT_FOR_MANAGE_BOOKING', payload: { ...context, pnrReferenceId: '7' } },
    { type: 'SSR_SET_WCH_DATA', payload: { wheelChairList: [{ code: 'WCHR' }], wchList: [] } },
    { type: 'SET_SELECTED_INSURANCE_INDEX', payload: { index: 1 } },
  ] as const;
  const opened = known.reduce(ssrReducer, untouched);
  expect(opened).toEqual({
    ...untouched,
    ...context,
    wchData: known[1].payload,
    insuranceSelectedIndex: 1,
  });

  const work = {
    path: ['NAVIGATOR', 'SEAT'],
    passengerBySegment: [context.passengers],
    segmentList: context.segmentList,
    generatedRoute: [{ key: '0', segment }],
    generatedNavigatorRoute: ['SEAT'],
  };
  const worked = ssrReducer(opened, { type: 'SSR_INIT', payload: work });
  expect(worked).toMatchObject({ ssrPathList: work.path, generatedRoute: work.generatedRoute });
  // SSR_INIT writes segmentList too, which the reset leaves alone. Both states agree there because
  // work carries the same list.
  expect(ssrReducer(worked, { type: 'RESET_SSR_PROPS' })).toEqual(opened);
});
