import equal from 'fast-deep-equal';
import { useDispatch, useSelector } from 'react-redux';
import { bindActionCreators, type Dispatch } from 'redux';
import * as actionCreators from './actionCreators';
import type { RootState } from './rootReducer';

/** What a component shows of the store. It draws again only when one of the picked values has really changed. */
export const useSlices = <T>(pick: (state: RootState) => T): T => useSelector(pick, equal);

const bound = new WeakMap<Dispatch, typeof actionCreators>();

/** Every creator of the index, dispatching: `const { bkFlightSearch } = useActions()`. */
export function useActions(): typeof actionCreators {
  const dispatch = useDispatch();
  const known = bound.get(dispatch);
  if (known) return known;
  const made = bindActionCreators({ ...actionCreators }, dispatch);
  bound.set(dispatch, made);
  return made;
}
