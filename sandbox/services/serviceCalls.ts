import { conversationCall } from '../desk/Call.ts';
import { addService } from './changeServices.ts';
import { allOffers, groupOffers } from './offers.ts';

const typedRead = { typed: true, rawCurrency: true };

export const serviceCalls = [
  conversationCall('getSsrs', 'GET', '/ssrs', allOffers, { ...typedRead, when: ({ query }) => query.has('seatMap') }),
  conversationCall('getSsrSeperately', 'GET', '/ssrs', groupOffers, typedRead),
  conversationCall('getSeatMap', 'GET', '/ssrs/seatMap/{leg}', undefined, typedRead),
  conversationCall('getBaggageBySegment', 'GET', '/ssrs/baggage/fare/{leg}'),
  conversationCall('modifySsr', 'POST', '/ssrs', addService),
  conversationCall('deleteSsr', 'DELETE', '/ssrs'),
  conversationCall('addBatchSsr', 'POST', '/ssrs/batch'),
  conversationCall('deleteBatchSsr', 'DELETE', '/ssrs/batch'),
  conversationCall('getInsurance', 'GET', '/insurance', undefined, typedRead),
  conversationCall('postInsurance', 'POST', '/insurance'),
  conversationCall('deleteInsurance', 'DELETE', '/insurance'),
];
