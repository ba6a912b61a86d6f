import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import splashVideo from '../../assets/videos/quilva_splash.mp4';
import { clipped } from '../../platform/clipped';
import { splashScreen } from '../../platform/splashScreen';
import { VideoOnce } from '../../platform/VideoOnce';
import { customColors } from '../../ui/customColors';

/** The video takes 2.6 seconds. Where it hangs, nobody waits for it. */
const videoLimit = 4000;

type Film = {
  /** Completes with its end, its failure or the time limit, whichever comes first */
  ended: Promise<void>;
  /** Its last picture stands until then. */
  close: () => void;
  isOpen: boolean;
};

const FilmContext = createContext<Film>({ ended: Promise.resolve(), close() {}, isOpen: false });

export const useOpeningFilm = (): Film => useContext(FilmContext);

/** Plays behind the landing screen, and begins before that has loaded. */
export function OpeningFilm({ children }: { children: ReactNode }) {
  const [isOpen, setIsOpen] = useState(true);
  const [{ film, end }] = useState(() => {
    let end = () => {};
    const ended = new Promise<void>((resolve) => {
      end = resolve;
    });
    return { film: { ended, close: () => setIsOpen(false) }, end };
  });
  useEffect(() => {
    splashScreen.hide();
    const limit = setTimeout(end, videoLimit);
    return () => clearTimeout(limit);
  }, [end]);
  const shown = useMemo(() => ({ ...film, isOpen }), [film, isOpen]);
  return (
    <View style={styles.ground}>
      {isOpen && <VideoOnce source={splashVideo} onDone={end} />}
      <FilmContext value={shown}>{children}</FilmContext>
    </View>
  );
}

// The passes' button juts out at the edge: focused, it would move a ground that can scroll
const styles = StyleSheet.create({ ground: { flex: 1, ...clipped, backgroundColor: customColors.mainBlue } });
