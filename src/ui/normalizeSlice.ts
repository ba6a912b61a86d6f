import { sliceReducer } from '../store/sliceReducer';
import { type SizeSet, sizes } from './normalizeSize';

export type NormalizeState = { sizes: SizeSet };

export const normalizeReducer = sliceReducer<NormalizeState>({ sizes }, {});
