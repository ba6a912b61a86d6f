/*
 * Pairs the paths for starting a payment, reading its result and ticketing without one with their
 * handlers, all bound to a conversation.
 */
import { conversationCall } from '../desk/Call.ts';
import { paymentResult, startPayment, ticketWithoutPayment } from './payments.ts';

export const paymentCalls = [
  conversationCall('initializePayment', 'POST', '/payment/initializePayment', startPayment),
  conversationCall('retrievePaymentResult', 'POST', '/payment/retrievePaymentResult', paymentResult),
  conversationCall('ticketWithoutPayment', 'POST', '/ticket/ticketWithoutPayment', ticketWithoutPayment),
];
