import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

/** The root navigation container, for code outside the screens. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** The navigation object that a screen hands to a workflow */
export type Navigation = NativeStackNavigationProp<ParamListBase>;
