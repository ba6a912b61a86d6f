import { useContext } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const none: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** What the system's bars cover at each edge of the window */
export const useBarInsets = (): EdgeInsets => useContext(SafeAreaInsetsContext) ?? none;
