import { act, type ReactElement } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, vi } from 'vitest';
import { enTranslations } from '../texts/enTranslations';
import { setI18nConfig } from '../texts/localization';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const mounted: Root[] = [];

// Every test that draws begins in English, and leaves nothing behind
beforeEach(() => setI18nConfig('en', JSON.stringify(enTranslations)));
afterEach(() => {
  act(() => {
    for (const root of mounted.splice(0)) root.unmount();
  });
  document.body.replaceChildren();
  vi.useRealTimers();
});

/** Draws a component in a test's document, for files that begin with `@vitest-environment happy-dom`. */
export function mountForTest(element: ReactElement) {
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  mounted.push(root);
  const draw = (next: ReactElement) => act(() => root.render(next));
  draw(element);
  return { draw, remove: () => act(() => root.unmount()) };
}

/** Presses what a screen reader calls by this name. */
export function press(name: string): void {
  const roles = '[role=button], [role=link], [role=radio], [role=checkbox]';
  const target = [...document.querySelectorAll<HTMLElement>(roles)].find(
    (button) => (button.getAttribute('aria-label') ?? button.textContent) === name,
  );
  if (!target) throw new Error(`No button "${name}"`);
  act(() => target.click());
}

/** The text field that a screen reader calls by this name. */
export function textField(name: string): HTMLInputElement {
  const field = [...document.querySelectorAll('input')].find((input) => input.getAttribute('aria-label') === name);
  if (!field) throw new Error(`No field "${name}"`);
  return field;
}

/** Puts a text into a field, as typing or pasting would. */
export function enter(name: string, text: string): void {
  const field = textField(name);
  // React compares with what was set the usual way, and would see no change
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, text);
  act(() => field.dispatchEvent(new Event('input', { bubbles: true })));
}

/** Lets fake time pass, animations included. */
export const pass = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));
