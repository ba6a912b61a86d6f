import { conversationCall } from '../desk/Call.ts';

export const paymentCalls = [
  conversationCall('initializePayment', 'POST', '/payment/initializePayment'),
  conversationCall('retrievePaymentResult', 'POST', '/payment/retrievePaymentResult'),
  conversationCall('ticketWithoutPayment', 'POST', '/ticket/ticketWithoutPayment'),
];
