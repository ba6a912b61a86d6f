import { memo, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState, Platform, useWindowDimensions } from 'react-native';
import { translate } from '../texts/localization';
import { Button } from '../ui/Button';
import { normalizeSize } from '../ui/normalizeSize';
import { Picture } from '../ui/pictures/Picture';
import { SCREEN_HEIGHT } from '../ui/styleUtils';

const leftPoint = normalizeSize(-28);
const restingHeight = SCREEN_HEIGHT / 4;

type Props = { onPress: () => void };

/** The way to the kept boarding passes: a tab at the screen's edge, which follows the finger to the other one */
export const FloatingBoardingPassButton = memo(function FloatingBoardingPassButton({ onPress }: Props) {
  const { width } = useWindowDimensions();
  // Where the window changes, so does its edge
  return <Tab key={width} rightPoint={width - normalizeSize(84)} onPress={onPress} />;
});

function Tab({ rightPoint, onPress }: Props & { rightPoint: number }) {
  const [isLeft, setIsLeft] = useState(false);
  const [{ place, panHandlers, settle, endDrag }] = useState(() => draggable(rightPoint, setIsLeft));
  return (
    <Animated.View
      {...panHandlers}
      style={{ position: 'absolute', transform: [...place.getTranslateTransform(), { scaleX: isLeft ? -1 : 1 }] }}
    >
      <Button
        accessibilityLabel={translate('spoken_boarding_passes')}
        onPressOut={settle}
        onPress={() => !endDrag() && onPress()}
      >
        <Picture name="qvx_ic_home_boarding_pass" width={normalizeSize(110)} height={normalizeSize(50)} />
      </Button>
    </Animated.View>
  );
}

function draggable(rightPoint: number, setIsLeft: (isLeft: boolean) => void) {
  let now = { x: rightPoint, y: restingHeight };
  let start = now;
  let isDragged = false;
  let movedAt = 0;
  const place = new Animated.ValueXY(now);
  place.addListener((reached) => {
    now = reached;
  });

  const release = (vx: number, vy: number) => {
    // The edge that is nearer to where it would be a fifth of a second later. Speed in pixels a second
    const x = now.x + 0.2 * vx < (leftPoint + rightPoint) / 2 ? leftPoint : rightPoint;
    setIsLeft(x === leftPoint);
    Animated.spring(place, {
      toValue: { x, y: restingHeight },
      velocity: { x: vx, y: vy },
      damping: 10,
      mass: 1,
      stiffness: 100,
      restSpeedThreshold: 0.001,
      restDisplacementThreshold: 0.001,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  };
  const drop = (_: unknown, { vx, vy }: PanResponderGestureState) => {
    // What's told is the last move's speed, in pixels a millisecond. A finger may have rested since.
    const thrown = performance.now() - movedAt < 100 ? 1000 : 0;
    release(vx * thrown, vy * thrown);
  };

  const { panHandlers } = PanResponder.create({
    // Asked at every touch: the button halts under the finger, but the touch is a tap until it moves
    onStartShouldSetPanResponderCapture: () => {
      isDragged = false;
      place.stopAnimation();
      start = now;
      return false;
    },
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) >= 5,
    onPanResponderGrant: () => {
      isDragged = true;
    },
    onPanResponderMove: (_, { dx, dy }) => {
      movedAt = performance.now();
      place.setValue({ x: start.x + dx, y: start.y + dy });
    },
    onPanResponderRelease: drop,
    onPanResponderTerminate: drop,
  });

  return {
    place,
    panHandlers,
    /** After a touch that has only halted the button */
    settle: () => {
      if (!isDragged) release(0, 0);
    },
    /** Whether a press only ends a drag, as the browser reports it */
    endDrag: () => {
      const wasDragged = isDragged;
      isDragged = false;
      return wasDragged;
    },
  };
}
