// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { CustomText } from '../CustomText';
import { mountForTest, pass, press } from '../mountForTest';
import { InfoModal } from './InfoModal';
import { Popup } from './Popup';

// Under the name "test", animations end before they begin.
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));

beforeEach(() => {
  vi.useFakeTimers();
});

test('reports that it has gone: once, after it really left, and not when it comes back on its way out', () => {
  const onModalHide = vi.fn();
  const popup = (isVisible: boolean, label: string) => (
    <Popup isVisible={isVisible} onModalHide={onModalHide}>
      <CustomText label={label} />
    </Popup>
  );
  const { draw } = mountForTest(popup(false, ''));
  pass(1000);
  expect(onModalHide).not.toHaveBeenCalled();

  draw(popup(true, 'No flights'));
  pass(1000);
  draw(popup(false, ''));
  pass(100);
  expect(document.body.textContent).toBe('No flights');
  draw(popup(true, 'No flights'));
  pass(1000);
  expect(onModalHide).not.toHaveBeenCalled();

  draw(popup(false, ''));
  pass(500);
  expect(document.body.textContent).toBe('');
  expect(onModalHide).toHaveBeenCalledOnce();
});

test('a message waits behind the loading overlay and forgets itself when closed', () => {
  const closeModal = vi.fn();
  const message = (loadingVisibility: boolean) => (
    <InfoModal
      isVisible
      loadingVisibility={loadingVisibility}
      text="No flights"
      type="error"
      closeModal={closeModal}
      onModalHide={() => {}}
    />
  );
  const { draw } = mountForTest(message(true));
  expect(document.body.textContent).toBe('');
  draw(message(false));
  expect(document.body.textContent).toBe('No flights');
  press('Close');
  expect(closeModal).toHaveBeenCalledWith('', false, '');
});
