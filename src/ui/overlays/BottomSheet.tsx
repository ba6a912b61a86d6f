import { View } from 'react-native';
import { customColors } from '../styleUtils';
import { ModalFooter } from './ModalFooter';
import { ModalHeader } from './ModalHeader';
import { Popup, type PopupProps, useClosedWithScreen } from './Popup';

type Props = Omit<PopupProps, 'place' | 'onBack' | 'onBackdropPress'> & {
  closeModal: () => void;
  headerText: string;
  footerText: string;
};

/** A sheet over the screen, as high as its content: its title bar, its button, the ground behind and Back close it. */
export function BottomSheet({ closeModal, headerText, footerText, children, ...popup }: Props) {
  const close = () => closeModal();
  useClosedWithScreen(popup.isVisible, close);
  return (
    <Popup backdropOpacity={0.3} {...popup} place="bottom" onBack={close} onBackdropPress={close}>
      <View
        style={{
          flexShrink: 1,
          overflow: 'hidden',
          borderTopLeftRadius: 8,
          borderTopRightRadius: 8,
          backgroundColor: customColors.mainBackground,
        }}
      >
        <ModalHeader headerText={headerText} onPress={close} />
        <View style={{ flexShrink: 1 }}>{children}</View>
        <ModalFooter footerText={footerText} onPress={close} />
      </View>
    </Popup>
  );
}
