import { conversationCall, serviceCall } from '../desk/Call.ts';
import { availableFlights, availablePassengers } from './available.ts';
import { boardingPasses } from './boardingPasses.ts';
import { readDocument } from './documents.ts';
import { performCheckin } from './performCheckin.ts';
import { proposeSeats } from './proposedSeats.ts';
import { askedDocuments } from './requirements.ts';

export const checkinCalls = [
  conversationCall('getCheckinAvailableFlights', 'GET', '/checkin/availableFlights', availableFlights, { typed: true }),
  conversationCall('getCheckinAvailablePassengers', 'GET', '/checkin/availablePassengers/{leg}', availablePassengers, {
    alsoNamed: 'getCheckinAvailablePassengersSafely',
  }),
  conversationCall('getCheckinExpectedSeat', 'POST', '/checkin/expectedSeats/{leg}', proposeSeats),
  conversationCall('createCheckinApis', 'POST', '/checkin/retrieveApisFields', askedDocuments),
  conversationCall('performCheckin', 'POST', '/checkin/perform', performCheckin),
  conversationCall('createCheckinBoardingPass', 'POST', '/checkin/boardingpass', boardingPasses),
  serviceCall('postMrzData', 'POST', '/api/v4/ocr', readDocument, { key: 'none', multipart: true }),
];
