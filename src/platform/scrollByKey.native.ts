import type { ViewProps } from 'react-native';

/** For a scrolled place in which nothing can be pressed, so that the browser's keyboard gets there. */
export const scrollByKey: Pick<ViewProps, 'tabIndex'> = {};
