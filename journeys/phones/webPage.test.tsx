import { afterEach, expect, jest, test } from '@jest/globals';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus, Platform } from 'react-native';
import { WebPage } from '../../src/platform/WebPage';

const isAndroid = Platform.OS === 'android';

afterEach(() => {
  jest.useRealTimers();
});

const shown = () => screen.container.queryAll(({ type }) => type === 'RNCWebView')[0];

test('a page given as text runs no script', async () => {
  await render(<WebPage html="<script>alert(1)</script>" />);
  expect(shown().props.newSource.html).toMatch(
    /^<meta http-equiv="Content-Security-Policy" content="script-src 'none'">.*<script>/,
  );
});

test("a page that can't be loaded is reported, but its address stays out of the phone's log", async () => {
  const log = jest.spyOn(console, 'warn');
  const onFailed = jest.fn();
  await render(<WebPage url="https://bank.example/pay/1" onFailed={onFailed} />);
  const nativeEvent = { url: 'https://bank.example/pay/1', description: 'Offline', code: -2, domain: 'net' };
  await fireEvent(shown(), 'loadingError', {
    nativeEvent,
    persist() {},
    isDefaultPrevented: () => false,
  });
  expect([log, onFailed].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
});

/** The phone ends the page while the traveller is in another app. Gives the way back. */
async function endPage() {
  const listen = jest.spyOn(AppState, 'addEventListener');
  AppState.currentState = 'background';
  await fireEvent(shown(), isAndroid ? 'renderProcessGone' : 'contentProcessDidTerminate', { nativeEvent: {} });
  const turn = (listen.mock.lastCall as unknown as [string, (state: AppStateStatus) => void])[1];
  return () => act(() => turn('active'));
}

test('a page that the phone has ended begins anew when the traveller is back', async () => {
  jest.useFakeTimers();
  await render(<WebPage url="https://airline.example/terms" />);
  const comeBack = await endPage();
  await act(() => jest.advanceTimersByTime(60_000));
  expect(shown()).toBeUndefined();
  await comeBack();
  await act(() => jest.advanceTimersByTime(1000));
  expect(shown().props.newSource).toEqual({ uri: 'https://airline.example/terms' });
});

test("the bank's page stays away until the app knows whether it was paid", async () => {
  jest.useFakeTimers();
  const onEnded = jest.fn();
  await render(<WebPage url="https://bank.example/pay/1" onEnded={onEnded} />);
  const comeBack = await endPage();
  expect(onEnded).not.toHaveBeenCalled();
  await comeBack();
  await act(() => jest.advanceTimersByTime(60_000));
  expect([onEnded.mock.calls.length, shown()]).toEqual([1, undefined]);
});

test('a link to a new window leads on in the page, and an empty window leaves it as it is', async () => {
  const onRefused = jest.fn();
  await render(<WebPage url="https://bank.example/pay/1" onRefused={onRefused} />);
  const { Commands } = jest.requireActual<typeof import('react-native-webview/lib/RNCWebViewNativeComponent')>(
    'react-native-webview/lib/RNCWebViewNativeComponent',
  );
  const inject = jest.spyOn(Commands, 'injectJavaScript').mockReturnValue();
  for (const targetUrl of ['', 'about:blank', 'https://bank.example/help'])
    await fireEvent(shown(), 'openWindow', { nativeEvent: { targetUrl } });
  expect(inject.mock.calls.map(([, script]) => script)).toEqual(['location.assign("https://bank.example/help"); true']);
  expect(onRefused).not.toHaveBeenCalled();
});

test('pages get no camera and no microphone', async () => {
  await render(<WebPage url="https://bank.example/pay/1" />);
  expect(shown().props.mediaCapturePermissionGrantType).toBe('deny');
});
