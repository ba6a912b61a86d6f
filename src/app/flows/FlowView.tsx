import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useMemo, useRef } from 'react';
import { Provider, useStore } from 'react-redux';
import type { AppAction } from '../../store/appAction';
import type { RootState } from '../../store/rootReducer';
import { FlowShows } from '../../ui/overlays/FlowShows';
import { flowsBeneath } from './flowsBeneath';

/**
 * A flow that lies beneath another one goes on showing what it had, and changes nothing: the slices hold the other one's
 * booking. Its questions and sheets wait with it.
 */
export function FlowView({ place, children }: { place: string; children: ReactNode }) {
  const store = useStore<RootState, AppAction>();
  // A press may act when its flow has closed: the one that shows by then isn't meant
  const isClosed = useRef(false);
  const view = useMemo(
    () => ({
      ...store,
      dispatch: ((action) =>
        isClosed.current || flowsBeneath.has(place) ? action : store.dispatch(action)) as typeof store.dispatch,
      getState: () => flowsBeneath.get(place)?.held ?? store.getState(),
      subscribe: (listener: () => void) => store.subscribe(() => flowsBeneath.has(place) || listener()),
    }),
    [store, place],
  );
  useEffect(() => {
    isClosed.current = false;
    return () => {
      flowsBeneath.delete(place);
      // After what its screens say as they go
      setTimeout(() => {
        isClosed.current = true;
      });
    };
  }, [place]);
  // Above all flows, the start's boarding passes may be open
  const isUncovered = useContext(FlowShows);
  return (
    <FlowShows value={useIsFocused() && isUncovered}>
      <Provider store={view}>{children}</Provider>
    </FlowShows>
  );
}
