/** What every screen is made of, each component from its own file */

export { BookingEndModal } from './BookingEndModal';
export { BottomSheet } from './BottomSheet';
export { Button } from './Button';
export { ConfirmPopup } from './ConfirmPopup';
export { CountView } from './CountView';
export { CustomButton } from './CustomButton';
export { CustomText } from './CustomText';
export { GradientButton } from './GradientButton';
export { GradientFace } from './GradientFace';
export { InfoModal } from './InfoModal';
export { InlineLoading } from './InlineLoading';
export { LoaderAnimation } from './LoaderAnimation';
export { LoadingModal } from './LoadingModal';
export { ModalFooter } from './ModalFooter';
export { ModalHeader } from './ModalHeader';
export { PictureButton } from './PictureButton';
export { Popup } from './Popup';
export { SheetScreen } from './SheetScreen';
