import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useNewest } from './debounce';

/**
 * For a screen that closes with a choice. Its rows answer late: by then another one may have been picked, or the
 * traveller may have gone back. Only the first pick counts, and only while the screen is open.
 */
export function useOnePick<Choice>(take: (choice: Choice) => void): (choice: Choice) => void {
  const newest = useNewest(take);
  const canPick = useRef(true);
  useFocusEffect(
    useCallback(() => {
      canPick.current = true;
      return () => {
        canPick.current = false;
      };
    }, []),
  );
  const [pick] = useState(() => (choice: Choice) => {
    if (!canPick.current) return;
    canPick.current = false;
    newest.current(choice);
  });
  return pick;
}
