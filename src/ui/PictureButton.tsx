import type { ColorValue } from 'react-native';
import { Button, thumb } from './Button';
import { Picture } from './pictures/Picture';
import type { PictureName } from './pictures/pictures';

type Props = {
  name: PictureName;
  size: number;
  color?: ColorValue;
  /** What a screen reader says, since there's no text */
  label: string;
  onPress: () => void;
  dimsWhilePressed?: boolean;
};

/** A picture that can be pressed. It takes the room of the picture alone; its touch area reaches beyond. */
export function PictureButton({ name, size, color, label, onPress, dimsWhilePressed }: Props) {
  const air = Math.max(0, (thumb - size) / 2);
  return (
    <Button
      accessibilityLabel={label}
      onPress={() => onPress()}
      style={({ pressed }) => ({ padding: air, margin: -air, opacity: dimsWhilePressed && pressed ? 0.5 : 1 })}
    >
      <Picture name={name} size={size} color={color} />
    </Button>
  );
}
