import { type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { Animated, Easing, KeyboardAvoidingView, Platform, StyleSheet, useWindowDimensions } from 'react-native';
import { Overlay } from '../../platform/Overlay';
import { useNewest } from '../debounce';
import { normalizeSize, sizes } from '../normalizeSize';
import { Guarded, NotDrawn } from '../page/Guarded';
import { customColors } from '../styleUtils';
import { FlowShows } from './FlowShows';

export type PopupProps = {
  isVisible: boolean;
  /** In the middle, lying on the bottom edge over the full width, or over the whole screen */
  place?: 'middle' | 'bottom' | 'screen';
  motion?: 'slide' | 'fade';
  /** How long the way out takes, in ms */
  outDuration?: number;
  backdropColor?: string;
  backdropOpacity?: number;
  onBack?: () => void;
  onBackdropPress?: () => void;
  /** Called each time it has gone from the screen, on every platform */
  onModalHide?: () => void;
  children: ReactNode;
};

const inDuration = 250;

/** Whatever stands over a screen: it comes in over a dimmed ground, and reports when it has left. */
export function Popup({ isVisible: isWanted, onModalHide, children, ...frame }: PopupProps) {
  const isVisible = useContext(FlowShows) && isWanted;
  const [standing, setStanding] = useState(isVisible);
  if (isVisible && !standing) setStanding(true);

  const hidden = useNewest(onModalHide);
  const stood = useRef(false);
  useEffect(() => {
    if (stood.current && !standing) hidden.current?.();
    stood.current = standing;
  }, [standing, hidden]);

  return (
    standing && (
      <Standing {...frame} isVisible={isVisible} onLeft={() => setStanding(false)}>
        {children}
      </Standing>
    )
  );
}

/** Whoever leaves a screen has answered none of its questions. They don't wait there for the next booking. */
export function useClosedWithScreen(isVisible: boolean, close?: () => void): void {
  const left = useNewest(() => isVisible && close?.());
  useEffect(() => () => void left.current(), [left]);
}

function Standing({
  isVisible,
  place = 'middle',
  motion = 'slide',
  outDuration = inDuration,
  backdropColor = customColors.black,
  backdropOpacity = 0.5,
  onBack,
  onBackdropPress,
  onLeft,
  children,
}: Omit<PopupProps, 'onModalHide'> & { onLeft: () => void }) {
  const { height } = useWindowDimensions();
  const [presence] = useState(() => new Animated.Value(0));
  const left = useNewest(onLeft);
  const [since] = useState(() => performance.now());
  // Who presses a button twice doesn't mean the ground that has come under the thumb
  const pressBackdrop = () => performance.now() - since > 400 && onBackdropPress?.();
  useEffect(() => {
    const move = Animated.timing(presence, {
      toValue: isVisible ? 1 : 0,
      duration: isVisible ? inDuration : outDuration,
      easing: isVisible ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });
    move.start(({ finished }) => finished && !isVisible && left.current());
    return () => move.stop();
  }, [presence, isVisible, outDuration, left]);

  // What it showed last goes out with it, though its owner may already have emptied it.
  const shown = useRef(children);
  useEffect(() => {
    if (isVisible) shown.current = children;
  });

  return (
    <Overlay onBack={() => isVisible && onBack?.()}>
      {isVisible && (
        <Animated.View
          aria-hidden
          onStartShouldSetResponder={() => true}
          onResponderRelease={pressBackdrop}
          style={[
            StyleSheet.absoluteFill,
            { backgroundColor: backdropColor, opacity: Animated.multiply(presence, backdropOpacity) },
          ]}
        />
      )}
      <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={frames[place]}>
        <Animated.View
          pointerEvents={isVisible ? 'box-none' : 'none'}
          style={[
            contents[place],
            motion === 'fade'
              ? { opacity: presence }
              : { transform: [{ translateY: presence.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }) }] },
          ]}
        >
          <Guarded instead={(tryAgain) => <NotDrawn tryAgain={tryAgain} onBack={onBack} />}>
            {isVisible ? children : shown.current}
          </Guarded>
        </Animated.View>
      </KeyboardAvoidingView>
    </Overlay>
  );
}

const frames = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center', paddingHorizontal: sizes.ns_18 },
  bottom: { flex: 1, justifyContent: 'flex-end' },
  screen: { flex: 1 },
});

const contents = StyleSheet.create({
  middle: { width: '100%', maxWidth: normalizeSize(420), alignSelf: 'center' },
  bottom: { maxHeight: '90%' },
  screen: { flex: 1 },
});
