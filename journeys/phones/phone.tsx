import { expect } from '@jest/globals';
import { act, configure, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import NotificationsEmitterModule from 'expo-notifications/build/NotificationsEmitterModule';
import type { Sandbox } from '../../sandbox/startSandbox.ts';
import { App } from '../../src/app/appEntry';
import { setClock } from '../../src/platform/clock';

/**
 * What a traveller does with the real app as Android and iOS build it, over an airline of its own. Each errand has its
 * main road here, in a file like `bookFlight.test.tsx`; its side roads are walked in the browser.
 *
 *     await openHome();
 *     await press('CHECK-IN');
 *     await type('SURNAME *', 'MAALOUF');
 *     await title('PASSENGERS');
 *
 * The system's own parts are doubled in `device.cjs`. What a new package misses of them is reported as "could not be
 * found" or "Cannot find native module".
 */
export const { airline } = globalThis as unknown as { airline: Sandbox };

// Every wait ends as soon as it can; a busy machine is slow
configure({ asyncUtilTimeout: 150_000 });
setClock(airline.time);

type Name = string | RegExp;

/** A failure tells what shows instead. */
function onTimeout(error: unknown) {
  const texts = screen.queryAllByText(/./).map(({ children }) => children.join(''));
  return new Error(`${String(error).split('\n')[0]}\n\n${texts.join('\n')}`);
}

let timestamp = 0;

type Role = 'button' | 'radio' | 'checkbox' | 'link';

export async function press(name: Name, role: Role = 'button', includeHiddenElements = false) {
  const target = await screen.findByRole(role, { name, includeHiddenElements }, { onTimeout });
  // Presses that follow each other too quickly count as one
  timestamp += 1000;
  await fireEvent.press(target, { nativeEvent: { timestamp, pageX: 0, pageY: 0 } });
}

/** Opens the menu and presses a row. The system slides the menu in, and here it never arrives. */
export async function pressInMenu(row: Name) {
  await press('Menu');
  await press(row, 'button', true);
}

export async function type(name: Name, text: string) {
  const [field] = await screen.findAllByLabelText(name, {}, { onTimeout });
  // A screen that has just opened takes nothing yet
  await waitFor(() => expect(field.props.editable).not.toBe(false));
  await fireEvent.changeText(field, text);
}

/** From the home screen to a booking that was made before */
export async function findBooking(reference: string, surname: string) {
  await press('MANAGE BOOKING');
  await type('PNR NO *', reference);
  await type('SURNAME *', surname);
  await press('SEARCH');
}

/** Waits for a screen. */
export const title = (name: Name) => screen.findByRole('header', { name }, { onTimeout });

/** The parts of the system that show, by the names under which it knows them */
export const native = (name: string) => screen.container.queryAll(({ type }) => type === name);

/** Taps on a message among those that the system shows. */
export async function tapMessage(data: Record<string, string>) {
  const request = {
    identifier: 'm1',
    content: { title: 'Your flight', data },
    trigger: { type: 'push', payload: data },
  };
  const response = { notification: { date: 0, request } } as never;
  await act(() => NotificationsEmitterModule.emit('onDidReceiveNotificationResponse', response));
}

/** The first start, up to the home screen */
export async function openHome() {
  await render(<App />);
  // The system tells how much of the screen its own bars take. Until then nothing shows
  await waitFor(() => expect(native('RNCSafeAreaProvider')).toHaveLength(1));
  const insets = { top: 40, right: 0, bottom: 20, left: 0 };
  const nativeEvent = { insets, frame: { x: 0, y: 0, width: 390, height: 844 } };
  await fireEvent(native('RNCSafeAreaProvider')[0], 'insetsChange', { nativeEvent });

  await press('Language');
  await press('ENGLISH', 'radio');
  await press('Currency');
  await press('TND', 'radio');
  await press('Usual airport');
  await press(/^Tunis/);
  await press('CONTINUE');
  await press('NOT NOW');
  await screen.findByRole('button', { name: 'BOOK A FLIGHT' });
}
