import { expect, jest, test } from '@jest/globals';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { AccessibilityInfo, PermissionsAndroid, StyleSheet } from 'react-native';
import { type Banner, NotificationBanner } from '../../src/app/messages/NotificationBanner';
import { alert } from '../../src/platform/alert';
import { askForCamera } from '../../src/platform/cameraPermission';
import { Button } from '../../src/ui/Button';
import { TermsCheckRow } from '../../src/ui/fields/TermsCheckRow';
import { ValidatedTextInput } from '../../src/ui/fields/ValidatedTextInput';
import { InfoModal } from '../../src/ui/overlays/InfoModal';

jest.mock('../../src/platform/alert', () => ({ alert: jest.fn() }));
jest.mock('expo-camera', () => {
  const refused = async () => ({ granted: false, canAskAgain: false });
  return { Camera: { getCameraPermissionsAsync: refused, requestCameraPermissionsAsync: refused } };
});

test('a field’s error is said after the field', async () => {
  const model = { value: '', error: true, errorMessage: 'Who flies?', mandatory: true, validation: () => true };
  await render(<ValidatedTextInput model={model} textLabel="Name" />);
  expect(screen.getByLabelText('Name *').props.accessibilityHint).toBe('Who flies?');
});

test('a screen reader presses the button itself, not whatever lies over its place', async () => {
  const onPress = jest.fn();
  await render(<Button accessibilityLabel="Seat 10A" onPress={onPress} />);
  await fireEvent(screen.getByLabelText('Seat 10A'), 'accessibilityTap', { nativeEvent: {} });
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a message is said, though the focus goes to the button that closes it', async () => {
  const nothing = () => {};
  await render(
    <InfoModal
      isVisible
      loadingVisibility={false}
      text="Not found"
      type=""
      closeModal={nothing}
      onModalHide={nothing}
    />,
  );
  const announced = AccessibilityInfo.announceForAccessibilityWithOptions;
  await waitFor(() => expect(announced).toHaveBeenCalledWith('Not found', { queue: true }));
});

test('a message that comes in is said, and can be opened', async () => {
  const banner = createRef<Banner>();
  const onPress = jest.fn();
  await render(<NotificationBanner ref={banner} onPress={onPress} />);
  const notificationData = { identifier: 'm1' };
  await act(() =>
    banner.current?.show({
      appIconSource: 'logo_quilvara_qr',
      appTitle: 'Quilvara',
      timeText: 'Now',
      title: 'New gate',
      body: 'B4',
      slideOutTime: 60_000,
      notificationData,
    }),
  );
  const announced = AccessibilityInfo.announceForAccessibilityWithOptions;
  await waitFor(() => expect(announced).toHaveBeenCalledWith('New gate B4', { queue: true }));
  await fireEvent.press(await screen.findByRole('button'));
  expect(onPress).toHaveBeenCalledWith(notificationData);
});

test('a thumb hits each of two links, and never the other one', async () => {
  const nothing = () => {};
  await render(
    <TermsCheckRow
      isChecked
      readTerms="I accept"
      firstLink="the conditions"
      secondLink="the fare rules"
      onCheckBoxClicked={nothing}
      onFirstLinkClicked={nothing}
      onSecondLinkClicked={nothing}
    />,
  );
  const [first, second] = screen.getAllByRole('link').map(({ props: { hitSlop, style } }) => {
    const { top = 0, bottom = 0 } = hitSlop;
    return { top, bottom, height: top + bottom + Number(StyleSheet.flatten(style).minHeight) };
  });
  expect([first.bottom, second.top]).toEqual([0, 0]);
  expect(Math.min(first.height, second.height)).toBeGreaterThanOrEqual(44);
});

test('whoever has refused the camera for good is led to the settings', async () => {
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('never_ask_again');
  expect(await askForCamera()).toBe(false);
  expect(alert).toHaveBeenCalledTimes(1);
});
