import { Dimensions } from 'react-native';

/** A flight's tab, of which two fill the window, however large that is by now */
export const tabWidth = (): number => Dimensions.get('window').width / 2;
