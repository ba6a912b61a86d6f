import { AppState } from 'react-native';
import { eventChannel } from 'redux-saga';

/** What the app becomes: "active" in front, something else behind */
export const appStateChangeListener = () =>
  eventChannel<string>((emit) => {
    const subscription = AppState.addEventListener('change', emit);
    return () => subscription?.remove();
  });
