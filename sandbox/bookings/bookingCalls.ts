import { conversationCall, gatewayCall, serviceCall } from '../desk/Call.ts';

export const bookingCalls = [
  conversationCall('createBooking', 'POST', '/booking/create'),
  conversationCall('modifyBooking', 'POST', '/booking/passengers'),
  conversationCall('modifyContact', 'POST', '/booking/contacts'),
  conversationCall('getBooking', 'GET', '/booking/retrieve'),
  gatewayCall('getBookingByPnrAndSurname', 'POST', '/booking/retrieve', undefined, { conversation: true }),
  gatewayCall('getManageBooking', 'POST', '/booking/manageBooking'),
  conversationCall('reissuePnr', 'POST', '/booking/reissue'),
  conversationCall('cancelBooking', 'POST', '/booking/cancel'),
  serviceCall('cmInsertFCMToken', 'POST', '/api/rest/AgentProfileService/InsertPnrDevice'),
];
