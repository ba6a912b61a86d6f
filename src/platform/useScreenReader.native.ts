import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Whether the phone reads the screen aloud */
export function useScreenReader(): boolean {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    AccessibilityInfo.isScreenReaderEnabled().then(setIsOn);
    const turns = AccessibilityInfo.addEventListener('screenReaderChanged', setIsOn);
    return () => turns.remove();
  }, []);
  return isOn;
}
