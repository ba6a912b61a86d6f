import { useEffect, useRef } from 'react';

type Native = typeof import('./VideoOnce.native');

const style = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' } as const;

/** The browser's own player: the bundler gives a video's address. */
export const VideoOnce: Native['VideoOnce'] = ({ source, onDone }) => {
  const video = useRef<HTMLVideoElement>(null);
  const done = useRef(onDone);
  done.current = onDone;
  useEffect(() => {
    // Refused, say, in a mode that saves energy
    video.current?.play().catch(() => done.current());
  }, []);
  return (
    <video
      ref={video}
      src={typeof source === 'string' ? source : undefined}
      muted
      playsInline
      aria-hidden
      onEnded={() => done.current()}
      onError={() => done.current()}
      style={style}
    />
  );
};
