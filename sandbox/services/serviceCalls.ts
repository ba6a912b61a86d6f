/*
 * Ties each service request to the function that answers it, as a list of calls with a name, a
 * method and a path. Two entries share GET /ssrs: the first has a condition and wants `seatMap` in
 * the query, which tells it from the request for one group.
 */
import { conversationCall } from '../desk/Call.ts';
import { baggageFares } from './baggage.ts';
import { addBatch, addService, removeBatch, removeService } from './changeServices.ts';
import { insure, policies, uninsure } from './insurance.ts';
import { allOffers, groupOffers } from './offers.ts';
import { seatMap } from './seats.ts';

/**
 * Shared by the reads, apart from the one for baggage fares.
 */
const typedRead = { typed: true, rawCurrency: true };

export const serviceCalls = [
  conversationCall('getSsrs', 'GET', '/ssrs', allOffers, { ...typedRead, when: ({ query }) => query.has('seatMap') }),
  conversationCall('getSsrSeperately', 'GET', '/ssrs', groupOffers, typedRead),
  conversationCall('getSeatMap', 'GET', '/ssrs/seatMap/{leg}', seatMap, typedRead),
  conversationCall('getBaggageBySegment', 'GET', '/ssrs/baggage/fare/{leg}', baggageFares),
  conversationCall('modifySsr', 'POST', '/ssrs', addService),
  conversationCall('deleteSsr', 'DELETE', '/ssrs', removeService),
  conversationCall('addBatchSsr', 'POST', '/ssrs/batch', addBatch),
  conversationCall('deleteBatchSsr', 'DELETE', '/ssrs/batch', removeBatch),
  conversationCall('getInsurance', 'GET', '/insurance', policies, typedRead),
  conversationCall('postInsurance', 'POST', '/insurance', insure),
  conversationCall('deleteInsurance', 'DELETE', '/insurance', uninsure),
];
