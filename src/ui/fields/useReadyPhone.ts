import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

/** Whether a phone number can be typed: the keyboard must not come up over a screen that's still sliding in. */
export function useReadyPhone(): boolean {
  const [isReady, setReady] = useState(false);
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => setReady(true), 1000);
      return () => {
        clearTimeout(timer);
        setReady(false);
      };
    }, []),
  );
  return isReady;
}
