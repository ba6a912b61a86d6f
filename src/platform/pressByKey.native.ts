import type { PressableProps } from 'react-native';

/** Given to everything that can be pressed. Phones need no help with a keyboard. */
export const pressByKey: Pick<PressableProps, 'onKeyDown'> = {};
