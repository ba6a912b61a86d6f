import { useFocusEffect } from '@react-navigation/native';
import { memo, type ReactNode, useCallback } from 'react';
import { onBackKey } from '../../platform/back';
import { useNewest } from '../debounce';

type Props = {
  /** The screen's own way back; without it the device's back button does nothing */
  onBack?: () => void;
  children?: ReactNode;
};

/** Stands around a whole screen: while it has the focus, the device's back button never leaves it by itself. */
export const BackPressWrapper = memo(function BackPressWrapper({ onBack, children }: Props) {
  const newest = useNewest(onBack);
  useFocusEffect(
    useCallback(() => {
      const listener = onBackKey(() => {
        newest.current?.();
        return true;
      });
      return () => listener.remove();
    }, [newest]),
  );
  return children;
});
