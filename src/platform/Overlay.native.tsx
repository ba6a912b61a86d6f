import type { ReactNode } from 'react';
import { Modal, Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

type Props = {
  /** The device's back button */
  onBack: () => void;
  children: ReactNode;
};

/**
 * A layer over everything, for as long as it's drawn. iOS refuses to present a second modal while a first one stands,
 * without a word, so that a message over an open sheet would never show; a layer of the window has no such limit.
 */
export function Overlay({ onBack, children }: Props) {
  if (Platform.OS === 'ios') return <FullWindowOverlay>{children}</FullWindowOverlay>;
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onBack}>
      {children}
    </Modal>
  );
}
