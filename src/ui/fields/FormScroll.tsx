import type { ComponentProps } from 'react';
import { KeyboardAwareScrollView } from '../../platform/keyboard';
import { normalizeSize } from '../normalizeSize';

/**
 * What scrolls on a screen with fields. The one in use stays above the keyboard with its error, and buttons answer the
 * first press while the keyboard is up.
 */
export const FormScroll = (props: ComponentProps<typeof KeyboardAwareScrollView>) => (
  <KeyboardAwareScrollView
    bottomOffset={normalizeSize(30)}
    keyboardShouldPersistTaps="handled"
    bounces={false}
    showsVerticalScrollIndicator={false}
    {...props}
  />
);
