import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { Provider, useStore } from 'react-redux';
import type { AppAction } from '../../store/appAction';
import { shownFlow } from '../../store/flow';
import type { RootState } from '../../store/rootReducer';
import { FlowShows } from '../../ui/overlays/FlowShows';
import { flowsBeneath } from './flowsBeneath';

/**
 * A flow that lies beneath another one goes on showing what it had, and changes nothing: the slices hold the other one's
 * booking. Its questions and sheets wait with it. A press that acts only when its flow has closed changes nothing, either.
 */
export function FlowView({ place, children }: { place: string; children: ReactNode }) {
  const store = useStore<RootState, AppAction>();
  // It holds its slices itself from the moment another one shows, which is after the last words of screens that close
  const [flow] = useState(shownFlow);
  const view = useMemo(
    () => ({
      ...store,
      dispatch: ((action) => (flow.held ? action : store.dispatch(action))) as typeof store.dispatch,
      getState: () => flow.held ?? store.getState(),
      subscribe: (listener: () => void) => store.subscribe(() => flow.held || listener()),
    }),
    [store, flow],
  );
  useEffect(() => () => void flowsBeneath.delete(place), [place]);
  // Above all flows, the start's boarding passes may be open
  const isUncovered = useContext(FlowShows);
  return (
    <FlowShows value={useIsFocused() && isUncovered}>
      <Provider store={view}>{children}</Provider>
    </FlowShows>
  );
}
