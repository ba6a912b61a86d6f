import { useEffect } from 'react';
import { Modal } from 'react-native';
import { onBackKey } from './back';

type Native = typeof import('./Overlay.native');

/** The Escape key does the same as the back button. */
export const Overlay: Native['Overlay'] = ({ onBack, children }) => {
  useEffect(() => {
    const listener = onBackKey(() => {
      onBack();
      return true;
    });
    return () => listener.remove();
  }, [onBack]);
  return (
    <Modal transparent onRequestClose={onBack}>
      {children}
    </Modal>
  );
};
