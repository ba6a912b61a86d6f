import { conversationCall, serviceCall } from '../desk/Call.ts';
import { readDocument } from './documents.ts';

export const checkinCalls = [
  conversationCall('getCheckinAvailableFlights', 'GET', '/checkin/availableFlights', undefined, { typed: true }),
  conversationCall('getCheckinAvailablePassengers', 'GET', '/checkin/availablePassengers/{leg}', undefined, {
    alsoNamed: 'getCheckinAvailablePassengersSafely',
  }),
  conversationCall('getCheckinExpectedSeat', 'POST', '/checkin/expectedSeats/{leg}'),
  conversationCall('createCheckinApis', 'POST', '/checkin/retrieveApisFields'),
  conversationCall('performCheckin', 'POST', '/checkin/perform'),
  conversationCall('createCheckinBoardingPass', 'POST', '/checkin/boardingpass'),
  serviceCall('postMrzData', 'POST', '/api/v4/ocr', readDocument, { key: 'none', multipart: true }),
];
