// @vitest-environment happy-dom
import { act, type ComponentProps, createRef } from 'react';
import type { FlatListInstance } from 'react-native';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { mountForTest, pass, press } from '../../ui/mountForTest';
import type { Journey, JourneyList } from '../flights/journeyList';
import { ScrollableDateList } from './ScrollableDateList';

// The list puts off its searches, and its scrolls to the shown day, by 1 ms with setTimeout. With
// fake timers they run only once a test moves the time on.
beforeEach(() => {
  vi.useFakeTimers();
});

const priced = (priceLabel: string) => ({ label: `${priceLabel} TND`, priceLabel, currencyLabel: 'TND' });
/**
 * Days without an entry have no info and are drawn as a dot, so their button's text is the date
 * alone.
 */
const infos: { [day: number]: Journey['info'] } = {
  2: priced('408'),
  3: priced('448.8'),
  4: { label: 'No flights', priceLabel: '', currencyLabel: '' },
};

/** The days from 1 to 13 May, with this one in focus */
const strip = (day: number): JourneyList[number] => ({
  currentIndex: day - 1,
  journeys: Array.from({ length: 13 }, (_, position) => ({
    date: `2025-05-${String(position + 1).padStart(2, '0')}`,
    info: infos[position + 1],
    ...(position === day - 1 && { focused: true }),
  })),
});

/**
 * Each change starts from the defaults below, not from the props of the change before, so a test
 * must repeat what should stay. Store, mocks and ref remain the same throughout.
 */
function showStrip(props: Partial<ComponentProps<typeof ScrollableDateList>> = {}) {
  const store = testStore();
  const flightSearch = vi.fn();
  const listRef = createRef<FlatListInstance>();
  const withProps = (changed: typeof props) => (
    <Provider store={store}>
      <ScrollableDateList
        journey={strip(3)}
        screenIndex={0}
        flightSearch={flightSearch}
        scrollerLoading={false}
        listRef={listRef}
        {...changed}
      />
    </Provider>
  );
  const { draw } = mountForTest(withProps(props));
  // The ref is filled by mounting, so the spy can't be set earlier; an empty ref fails the test at
  // once.
  const scrollToIndex = vi.spyOn(listRef.current ?? expect.fail(), 'scrollToIndex');
  return { store, flightSearch, scrollToIndex, change: (changed: typeof props) => draw(withProps(changed)) };
}

const days = () => [...document.querySelectorAll('[role=button]')].map((each) => each.textContent);

test('each day says what it offers, as far as that is known', () => {
  const { change } = showStrip();
  expect(days().slice(0, 4)).toEqual([
    'Fri 02.05.25from 408 TND',
    'Sat 03.05.25from 448.8 TND',
    'Sun 04.05.25No flights',
    'Mon 05.05.25',
  ]);
  expect(document.body.textContent).not.toContain('Select your return flight');
  change({ screenIndex: 1, scrollerLoading: true });
  expect(document.body.textContent).toContain('Select your return flight');
  expect(days()).toContain('Sat 03.05.25');
  change({ screenIndex: 1, timetableScreen: true });
  expect(days()).toEqual(expect.arrayContaining(['04.05.2025No flights', '05.05.2025Monday']));
  expect(document.body.textContent).not.toContain('Select your return flight');
  // An explicit undefined overrides the default journey in the spread, which leaves the list
  // without days.
  change({ journey: undefined });
  expect(days()).toEqual([]);
});

test('a press centres the day and searches it, but for the one that is shown', () => {
  // While loading, a button's text holds no price, so a day can be named by its date alone.
  const { flightSearch, scrollToIndex } = showStrip({ scrollerLoading: true });
  press('Sat 03.05.25');
  pass(10);
  expect(flightSearch).not.toHaveBeenCalled();
  press('Sun 04.05.25');
  pass(10);
  press('Mon 05.05.25');
  pass(10);
  // Positions count from 0, so 4 May is 3. The press on the focused 3 May left neither a scroll
  // nor a search.
  expect(scrollToIndex.mock.calls).toEqual([3, 4].map((index) => [{ index, viewPosition: 0.5 }]));
  expect(flightSearch.mock.calls).toEqual([
    ['2025-05-04', 3],
    ['2025-05-05', 4],
  ]);
});

test('another leg or a day from the calendar scrolls to the day that is shown', () => {
  const { store, scrollToIndex, change } = showStrip();
  pass(10);
  // New days alone don't move the row; that takes another leg or a changed trigger.
  change({ journey: strip(6) });
  pass(10);
  expect(scrollToIndex).not.toHaveBeenCalled();
  act(() => store.dispatch({ type: actionTypes.BK_TRIGGER_SCROLLER, payload: true }));
  // These days arrive before the timer has run. The scroll reads the newest journey when it fires,
  // so it goes to 5, one before the position 6 of 7 May.
  change({ journey: strip(7) });
  pass(10);
  change({ journey: strip(13), screenIndex: 1 });
  pass(10);
  change({ journey: strip(1), screenIndex: 0 });
  // The first day would give -1, which is raised to 0. For 13 May, position 12 of 13 days, min(11,
  // 10) gives 10.
  pass(10);
  // The last three days are as far as it goes
  expect(scrollToIndex.mock.calls).toEqual([5, 10, 0].map((index) => [{ index }]));
});
