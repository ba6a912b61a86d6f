// @vitest-environment happy-dom
import { act } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { expect, test, vi } from 'vitest';
import { actionTypes } from '../../store/actionTypes';
import { rootReducer } from '../../store/rootReducer';
import { mountForTest, press } from '../mountForTest';
import { ScreenFooter } from './ScreenFooter';

const nothing = () => {};

test('shows the total as it will be charged, and opens the price details once there is something to pay', () => {
  const store = legacy_createStore(rootReducer);
  mountForTest(
    <Provider store={store}>
      <ScreenFooter visible footerWithPrice label="CONTINUE" onPress={nothing} />
    </Provider>,
  );
  const set = (type: string, payload: unknown) => act(() => void store.dispatch({ type, payload }));
  const isOpen = () => store.getState().payment.mainPriceDetailModalVisible;

  press('TOTAL0.0 ');
  expect(isOpen()).toBe(false);
  set(actionTypes.PAY_SWITCH_CURRENCY, 'TND');
  set(actionTypes.PAY_SET_TOTAL_AMOUNT, 99);
  press('TOTAL99.0 TND');
  expect(isOpen()).toBe(true);
  set(actionTypes.PAY_SET_TOTAL_AMOUNT, 125.25);
  expect(document.body.textContent).toContain('125.25 TND');
  set(actionTypes.PAY_SET_TOTAL_AMOUNT, Number.NaN);
  expect(document.body.textContent).toBe('TOTALCONTINUE');
});

test('a disabled button takes no press, and the terms have a box of their own', () => {
  const onPress = vi.fn();
  const tick = vi.fn();
  mountForTest(
    <ScreenFooter
      visible
      isDisabled
      label="CONTINUE"
      onPress={onPress}
      hasCheckBox
      isChecked={false}
      readTerms="I have read"
      firstLink="the privacy policy"
      onCheckBoxClicked={tick}
      onFirstLinkClicked={nothing}
    />,
  );
  press('CONTINUE');
  press('I have read the privacy policy');
  expect(onPress).not.toHaveBeenCalled();
  expect(tick).toHaveBeenCalledOnce();
});
