import { sliceReducer } from '../../store/sliceReducer';

export type PortState = Record<never, never>;

const initialState: PortState = {};

export const portReducer = sliceReducer<PortState>(initialState, {});
