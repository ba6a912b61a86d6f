import { Animated } from 'react-native';
import { Picture } from '../pictures/Picture';
import type { PictureName } from '../pictures/pictures';
import { customTransitionWithMemo as useTransition } from '../styleUtils';

type Props = {
  /** What the arrow belongs to is open */
  isActive: boolean;
  width: number;
  height: number;
  source: PictureName;
  /** Upside down while closed, in place of while open */
  opposite?: boolean;
};

/** An arrow that turns by half a circle when its card opens */
export function ArrowImage({ isActive, width, height, source, opposite }: Props) {
  const turn = useTransition(isActive, { duration: 200 });
  const rotate = turn.interpolate({
    inputRange: [0, 1],
    outputRange: opposite ? ['180deg', '0deg'] : ['0deg', '180deg'],
  });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Picture name={source} width={width} height={height} />
    </Animated.View>
  );
}
