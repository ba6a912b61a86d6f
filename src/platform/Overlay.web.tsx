import { useEffect, useState } from 'react';
import { Modal } from 'react-native';
import { onBackKey } from './back';

type Native = typeof import('./Overlay.native');

/** What had the focus gets it back where it is: scrolled into sight, it would move what the screen shows by then. */
function useFocusWithoutScroll() {
  const [opener] = useState(() => document.activeElement);
  useEffect(() => {
    if (!(opener instanceof HTMLElement)) return undefined;
    opener.focus = () => HTMLElement.prototype.focus.call(opener, { preventScroll: true });
    // The modal gives the focus back after this
    return () => void setTimeout(() => Reflect.deleteProperty(opener, 'focus'));
  }, [opener]);
}

/** The Escape key does the same as the back button. */
export const Overlay: Native['Overlay'] = ({ onBack, children }) => {
  useFocusWithoutScroll();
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
