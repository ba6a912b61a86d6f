import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import type { Navigation } from '../../store/navigationRef';

/** True once the screen has slid in: what is costly to draw waits, so that it slides smoothly. */
export function useAtRest(): boolean {
  const navigation = useNavigation<Navigation>();
  const [isAtRest, setAtRest] = useState(false);
  useEffect(() => {
    const rest = () => setAtRest(true);
    const stopListening = navigation.addListener('transitionEnd', rest);
    // Nothing slides in the browser. On phones, the first screen of a stack may not hear that the stack has arrived.
    const timer = setTimeout(rest, Platform.OS === 'web' ? 0 : 600);
    return () => {
      stopListening();
      clearTimeout(timer);
    };
  }, [navigation]);
  return isAtRest;
}
