import type { NamedPortMatrixEntry } from '../../app/initialSlice';
import { sliceReducer } from '../../store/sliceReducer';

export type PortState = {
  /** The traveller's own airport, in a list of one; an empty record until it's chosen */
  configDefaultDepPort: Partial<NamedPortMatrixEntry>[];
};

const initialState: PortState = {
  configDefaultDepPort: [{}],
};

export const portReducer = sliceReducer(initialState, {
  SET_DEFAULT_DEP_PORT: 'configDefaultDepPort',
});
