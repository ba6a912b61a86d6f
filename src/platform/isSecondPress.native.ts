import type { GestureResponderEvent } from 'react-native';

let last = { timestamp: Number.NEGATIVE_INFINITY, pageX: 0, pageY: 0 };

/** Whether a press is the second one of a double press: soon after the last one, and at the same place. */
export function isSecondPress({ nativeEvent }: GestureResponderEvent): boolean {
  const { timestamp, pageX, pageY } = last;
  last = nativeEvent;
  return (
    nativeEvent.timestamp - timestamp < 400 && Math.hypot(nativeEvent.pageX - pageX, nativeEvent.pageY - pageY) < 20
  );
}
