import { Modal } from 'react-native';

type Native = typeof import('./Overlay.native');

/** The Escape key stands in for the back button. */
export const Overlay: Native['Overlay'] = ({ onBack, children }) => (
  <Modal transparent onRequestClose={onBack}>
    {children}
  </Modal>
);
