import { type ReactNode, useEffect, useMemo } from 'react';
import { Provider, useStore } from 'react-redux';
import type { AppAction } from '../../store/appAction';
import type { RootState } from '../../store/rootReducer';
import { flowsBeneath } from './flowsBeneath';

/** A flow that lies beneath another one goes on showing what it had: the slices hold the other one's booking. */
export function FlowView({ place, children }: { place: string; children: ReactNode }) {
  const store = useStore<RootState, AppAction>();
  const view = useMemo(
    () => ({
      ...store,
      getState: () => flowsBeneath.get(place) ?? store.getState(),
      subscribe: (listener: () => void) => store.subscribe(() => flowsBeneath.has(place) || listener()),
    }),
    [store, place],
  );
  useEffect(() => () => void flowsBeneath.delete(place), [place]);
  return <Provider store={view}>{children}</Provider>;
}
