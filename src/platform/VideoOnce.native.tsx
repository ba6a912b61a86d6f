import { useVideoPlayer, type VideoSource, VideoView } from 'expo-video';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

type Props = {
  source: VideoSource;
  /** At its end, or when it can't be played */
  onDone: () => void;
};

/** A silent video that covers the place around it and plays once */
export function VideoOnce({ source, onDone }: Props) {
  const done = useRef(onDone);
  done.current = onDone;
  const player = useVideoPlayer(source, (it) => {
    it.muted = true;
    it.staysActiveInBackground = true;
    it.play();
  });
  useEffect(() => {
    const listeners = [
      player.addListener('playToEnd', () => done.current()),
      player.addListener('statusChange', ({ status }) => status === 'error' && done.current()),
    ];
    // It may have failed before anybody listened
    if (player.status === 'error') done.current();
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, [player]);
  return (
    <VideoView
      player={player}
      nativeControls={false}
      contentFit="cover"
      // Android's other kind is black until the first frame
      surfaceType="textureView"
      style={StyleSheet.absoluteFill}
    />
  );
}
