/** What every screen is made of, each component from its own file. */

export { Button } from './Button';
export { CountView } from './CountView';
export { CustomButton } from './CustomButton';
export { CustomText } from './CustomText';
export { GradientButton } from './GradientButton';
