import type { ReactNode } from 'react';
import { Modal, Platform, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { useBarInsets } from './barInsets';

type Props = {
  /** The device's back button */
  onBack: () => void;
  children: ReactNode;
};

/**
 * A layer over everything, for as long as it's drawn. iOS refuses to present a second modal while a first one stands,
 * without a word, so that a message over an open sheet would never show; a layer of the window has no such limit.
 *
 * Android draws its bars over the layer: only what lies at an absolute place goes beneath them, like a dimmed ground.
 */
export function Overlay({ onBack, children }: Props) {
  const { top, bottom } = useBarInsets();
  if (Platform.OS === 'ios') return <FullWindowOverlay>{children}</FullWindowOverlay>;
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onBack}>
      <View style={{ flex: 1, paddingTop: top, paddingBottom: bottom }}>{children}</View>
    </Modal>
  );
}
