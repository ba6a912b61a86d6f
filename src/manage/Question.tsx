import type { ComponentProps } from 'react';
import { ConfirmPopup } from '../ui/overlays/ConfirmPopup';

/** What the screen under a question gives it */
export type AskedProps = Pick<ComponentProps<typeof ConfirmPopup>, 'isVisible' | 'onModalHide'> & {
  closeModal: (visible: false) => void;
};

type Props = AskedProps & {
  text: string;
  yes: string;
  no: string;
  /** Its workflow closes the question. */
  onYes: () => void;
};

/** A last question. Whatever isn't a Yes closes it. */
export function Question({ text, yes, no, onYes, closeModal, ...popup }: Props) {
  const close = () => closeModal(false);
  return (
    <ConfirmPopup
      {...popup}
      text={text}
      left={{ label: yes, onPress: onYes }}
      right={{ label: no, onPress: close }}
      onBack={close}
      onBackdropPress={close}
    />
  );
}
