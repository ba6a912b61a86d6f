import { sliceReducer } from '../../store/sliceReducer';

export type PaymentState = Record<never, never>;

const initialState: PaymentState = {};

export const paymentReducer = sliceReducer<PaymentState>(initialState, {});
