import { sliceReducer } from '../../store/sliceReducer';

export type VipState = Record<never, never>;

const initialState: VipState = {};

export const vipReducer = sliceReducer(initialState, {});
