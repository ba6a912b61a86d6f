import { beforeEach, expect, test, vi } from 'vitest';
import type { DeepLinkParams } from '../../app/messages/sharedLink';
import { setClock } from '../../platform/clock';
import { links } from '../../platform/links';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { bkUpdatePropsFromDeepLinking } from '../bookingActions';

beforeEach(() => {
  setClock(() => new Date(2025, 4, 1, 9).valueOf());
  vi.spyOn(links, 'followed').mockReturnValue();
});

/** The form after an earlier search for three, with the traveller's own airport back in its place */
function openForm(deepLinkParams: DeepLinkParams) {
  const store = testStore();
  const { initialAgeLimits: ageLimits, ...initial } = store.getState().initial;
  const portMatrix = [
    { port: 'AAA', arrPorts: [{ port: 'BBB' }, { port: 'CCC' }] },
    { port: 'BBB', arrPorts: [{ port: 'AAA' }, { port: 'CCC' }] },
  ];
  for (const action of [
    { type: actionTypes.INITIAL_SET_INITIAL_DATA, payload: { ...initial, ageLimits, portMatrix } },
    { type: actionTypes.SET_DEP_PORT_LIST, payload: [{ port: 'AAA' }] },
    { type: actionTypes.BK_SET_PASSENGER_COUNT, payload: { adultCount: 3, childCount: 0, infantCount: 0 } },
    {
      type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST,
      payload: { departureDateList: ['2025-05-03'], returnDateList: ['2025-05-07'] },
    },
    { type: actionTypes.FB_SET_DEEP_LINK_PARAMS, payload: deepLinkParams },
  ])
    store.dispatch(action);
  const show = () => {
    store.dispatch(bkUpdatePropsFromDeepLinking());
    const { booking, port, firebase, initial } = store.getState();
    expect(firebase.deepLinkParams).toEqual({});
    expect(initial.mainInfoModalVisibility).toBe(false);
    return [
      booking.tripType,
      port.depPortList[0]?.port,
      port.arrPortList[0]?.port,
      booking.departureDateList[0],
      booking.returnDateList[0],
      booking.adultCount,
      booking.searchValidated,
    ];
  };
  return { store, show };
}

const link = { targetflow: 'booking', firstparam: 'rt', secondparam: 'BBB', thirdparam: 'CCC' };
const days = { fourthparam: '12-06-2025', fifthparam: '19-06-2025' };

test.each<[string, DeepLinkParams, unknown[]]>([
  ['a link there and back', { ...link, ...days }, ['ROUND_TRIP', '2025-06-12', '2025-06-19']],
  [
    'an offer in the airline’s words',
    { ...link, ...days, firstparam: 'ROUND_TRIP' },
    ['ROUND_TRIP', '2025-06-12', '2025-06-19'],
  ],
  [
    'one way, today',
    { ...link, firstparam: 'ow', fourthparam: '01-05-2025', fifthparam: null },
    ['ONE_WAY', '2025-05-01', undefined],
  ],
  [
    'an offer one way in the airline’s words',
    { ...link, firstparam: 'ONE_WAY', fourthparam: '12-06-2025', fifthparam: '' },
    ['ONE_WAY', '2025-06-12', undefined],
  ],
])('the form takes %s, once', (_, params, [tripType, there, back]) => {
  const { show, store } = openForm(params);
  expect(show()).toEqual([tripType, 'BBB', 'CCC', there, back, 3, true]);
  // What's changed since stays when the form comes back from a picker
  store.dispatch({ type: actionTypes.SET_ARR_PORT_LIST, payload: [{ port: 'AAA' }] });
  expect(show()[2]).toBe('AAA');
});

test.each<[string, DeepLinkParams]>([
  ['yesterday', { ...link, ...days, fourthparam: '30-04-2025' }],
  ['no date', { ...link, ...days, fourthparam: 'xx-yy' }],
  ['a way back before the way out', { ...link, ...days, fifthparam: '11-06-2025' }],
  ['a round trip without a way back', { ...link, fourthparam: '12-06-2025' }],
  ['one way with a way back', { ...link, ...days, firstparam: 'ow' }],
  ['another kind of trip', { ...link, ...days, firstparam: 'multi' }],
  ['an unknown airport', { ...link, ...days, secondparam: 'XXX' }],
  ['a place that nobody flies to from there', { ...link, ...days, thirdparam: 'DDD' }],
  ['another flow', { ...link, ...days, targetflow: 'checkin' }],
])('%s leaves the form as it always begins, without a message', (_, params) => {
  expect(openForm(params).show()).toEqual(['ROUND_TRIP', 'AAA', undefined, undefined, undefined, 1, false]);
});
