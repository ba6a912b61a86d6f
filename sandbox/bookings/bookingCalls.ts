/*
 * Ties each call about bookings to its HTTP method, its path and the handler that answers it.
 */
import { conversationCall, gatewayCall, serviceCall } from '../desk/Call.ts';
import { cancelBooking } from './cancelBooking.ts';
import { createBooking } from './createBooking.ts';
import { modifyBooking, modifyContact } from './passengers.ts';
import { registerPhone } from './phones.ts';
import { reissue } from './reissue.ts';
import { findBooking, findBookingToManage, getBooking } from './retrieve.ts';

/**
 * The path /booking/retrieve stands here twice, so the method decides: GET belongs to a
 * conversation, POST looks a booking up by reference and surname. Of the two lookups only that
 * POST sets conversation to true; it goes on in the conversation it comes with, whereas managing
 * opens a new one.
 */
export const bookingCalls = [
  conversationCall('createBooking', 'POST', '/booking/create', createBooking),
  conversationCall('modifyBooking', 'POST', '/booking/passengers', modifyBooking),
  conversationCall('modifyContact', 'POST', '/booking/contacts', modifyContact),
  conversationCall('getBooking', 'GET', '/booking/retrieve', getBooking),
  gatewayCall('getBookingByPnrAndSurname', 'POST', '/booking/retrieve', findBooking, { conversation: true }),
  gatewayCall('getManageBooking', 'POST', '/booking/manageBooking', findBookingToManage),
  conversationCall('reissuePnr', 'POST', '/booking/reissue', reissue),
  conversationCall('cancelBooking', 'POST', '/booking/cancel', cancelBooking),
  serviceCall('cmInsertFCMToken', 'POST', '/api/rest/AgentProfileService/InsertPnrDevice', registerPhone),
];
