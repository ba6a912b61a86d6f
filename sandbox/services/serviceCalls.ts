import { conversationCall } from '../desk/Call.ts';

const typedRead = { typed: true, rawCurrency: true };

export const serviceCalls = [
  conversationCall('getSsrs', 'GET', '/ssrs', undefined, { ...typedRead, when: ({ query }) => query.has('seatMap') }),
  conversationCall('getSsrSeperately', 'GET', '/ssrs', undefined, typedRead),
  conversationCall('getSeatMap', 'GET', '/ssrs/seatMap/{leg}', undefined, typedRead),
  conversationCall('getBaggageBySegment', 'GET', '/ssrs/baggage/fare/{leg}'),
  conversationCall('modifySsr', 'POST', '/ssrs'),
  conversationCall('deleteSsr', 'DELETE', '/ssrs'),
  conversationCall('addBatchSsr', 'POST', '/ssrs/batch'),
  conversationCall('deleteBatchSsr', 'DELETE', '/ssrs/batch'),
  conversationCall('getInsurance', 'GET', '/insurance', undefined, typedRead),
  conversationCall('postInsurance', 'POST', '/insurance'),
  conversationCall('deleteInsurance', 'DELETE', '/insurance'),
];
