import type { InitializePaymentBody } from '../../gateway/serviceRecords';

/** Starts the payment of a booking. */
export const generateInitializePaymentBody = (productNo: string, amount: number): InitializePaymentBody => ({
  productNo,
  operation: 'SellPnr',
  otherPayment: { amount },
});
