// @vitest-environment happy-dom
import { act } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import { type RootState, rootReducer } from '../store/rootReducer';
import { mountForTest, pass, press } from '../ui/mountForTest';
import { setMainLoadingVisibility, showHideMainInfoModal } from './initialActions';
import { LocalNotificationRefHolder } from './messages/LocalNotificationRefHolder';
import type { BannerNotice } from './messages/NotificationBanner';
import { SharedOverlays } from './SharedOverlays';

// Under the name "test", animations end before they begin.
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));

beforeEach(() => {
  vi.useFakeTimers();
});

function mountOverlays() {
  const store = legacy_createStore<RootState, AppAction>(rootReducer);
  const dispatch = vi.spyOn(store, 'dispatch');
  const { remove } = mountForTest(
    <Provider store={store}>
      <SharedOverlays />
    </Provider>,
  );
  return { store, dispatch, remove };
}

test('a message shows once the loader has gone, and the loader tells when it has', () => {
  const { store, remove } = mountOverlays();
  act(() => {
    store.dispatch(setMainLoadingVisibility(true));
    store.dispatch(showHideMainInfoModal('No flights', true, 'error'));
  });
  pass(1000);
  expect(document.querySelector('[role=alert]')).toBeNull();

  act(() => store.dispatch(setMainLoadingVisibility(false)));
  pass(1000);
  expect(document.querySelector('[role=alert]')?.textContent).toBe('No flights');
  expect(store.getState().initial.loadingDone).toBe(true);
  remove();
});

test('an update that is offered late is put off without opening the app a second time', () => {
  const { store, dispatch, remove } = mountOverlays();
  const payload = { isVersionCheckModalOpen: true, updateType: 'SHOULD_UPDATE' };
  act(() => store.dispatch({ type: actionTypes.INITIAL_SET_VERSION_CHECK, payload }));
  pass(1000);
  press('Later');
  pass(1000);
  expect(store.getState().initial.isVersionCheckModalOpen).toBe(false);
  expect(dispatch.mock.calls.map(([{ type }]) => type)).not.toContain(actionTypes.INITIAL_PRESSED_LATER);
  remove();
});

test('a banner leaves by itself, and hands its message over once when it is pressed', () => {
  const banner = () => LocalNotificationRefHolder.getLocalNotificationRef();
  expect(banner()).toBeNull();
  const { dispatch, remove } = mountOverlays();
  const notificationData = { data: { actionType: 'checkin' } };
  const notice: BannerNotice = {
    appIconSource: 'qvx_feather',
    appTitle: 'Quilvara',
    timeText: 'Now',
    title: 'Check-in is open',
    body: 'Tomorrow you fly to Paris.',
    slideOutTime: 4000,
    notificationData,
  };
  const show = () => {
    act(() => banner()?.show(notice));
    pass(300);
    return document.querySelector<HTMLElement>('[role=alert] [role=button]');
  };

  expect(show()?.textContent).toContain('Check-in is open');
  pass(4000);
  pass(300);
  expect(document.querySelector('[role=alert]')).toBeNull();
  expect(dispatch).not.toHaveBeenCalled();

  const pressed = show();
  act(() => pressed?.click());
  act(() => pressed?.click());
  pass(300);
  expect(document.querySelector('[role=alert]')).toBeNull();
  expect(dispatch.mock.calls).toEqual([
    [{ type: actionTypes.FB_HANDLE_NOTIFICATION_USER_INTERACTION, payload: { notificationEvent: notificationData } }],
  ]);
  remove();
  expect(banner()).toBeNull();
});
