import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { WebPage } from '../../src/platform/WebPage';

const shown = () => screen.container.queryAll(({ type }) => type === 'RNCWebView')[0];

test('a page given as text runs no script', async () => {
  await render(<WebPage html="<script>alert(1)</script>" />);
  expect(shown().props.newSource.html).toMatch(
    /^<meta http-equiv="Content-Security-Policy" content="script-src 'none'">.*<script>/,
  );
});

test("a payment's address stays out of the phone's log", async () => {
  const log = jest.spyOn(console, 'warn');
  await render(<WebPage url="https://bank.example/pay/1" />);
  const nativeEvent = { url: 'https://bank.example/pay/1', description: 'Offline', code: -2, domain: 'net' };
  await fireEvent(shown(), 'loadingError', {
    nativeEvent,
    persist() {},
    isDefaultPrevented: () => false,
  });
  expect(log).not.toHaveBeenCalled();
});
