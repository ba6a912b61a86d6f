import dayjs from 'dayjs';
import { Platform } from 'react-native';
import { now } from '../../platform/clock';
import type { PushMessage } from '../../platform/push';
import { appConstants } from '../../store/appConstants';

/** A message as the traveller's list keeps it */
export type NotificationRecord = Partial<PushMessage> & {
  title: string;
  /** "DD.MM.YYYY" */
  receiveDate: string;
  /** Milliseconds since 1970 */
  timeStamp: number;
  /** The sender's wish, in days */
  expireDayLimit?: string;
};

const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;

/** A long text comes in up to five parts. Each brings a space along. */
export const getMessagesAndConcatFromNotificationData = ({ data }: PushMessage): string =>
  [data.message1, data.message2, data.message3, data.message4, data.message5]
    .filter((part) => part !== undefined)
    .map((part) => ` ${part}`)
    .join('');

/** Nothing, if the message has nothing to read. */
export function notificationRecord(message: PushMessage): NotificationRecord | undefined {
  const { data } = message;
  const title = message.title || data.title;
  const parts = getMessagesAndConcatFromNotificationData(message);
  // Android shows the whole text, an iPhone only what fits
  const text = Platform.OS === 'android' ? message.message || parts : parts || message.message;
  const bigPictureUrl = data.bigPictureUrl || message.bigPictureUrl;
  if (!title && !text && !bigPictureUrl) return undefined;
  return {
    ...message,
    title: title || 'Quilvara',
    message: text,
    bigPictureUrl,
    receiveDate: dayjs(now()).format('DD.MM.YYYY'),
    timeStamp: now().getTime(),
    expireDayLimit: data.expireDayLimit,
  };
}

const isSameText = (one = '', other = ''): boolean => one.replace(/\s/g, '') === other.replace(/\s/g, '');

/**
 * One message may come several times: when it arrives, when it's tapped, and among those that the system still shows.
 * Those of the customer service say which one they are. Others are the same if they have the same words on the same day.
 * One from an earlier day is known by its name on the device, too. A new message may take over words and name: the list
 * then only has what was there before it was sent, give or take an hour, since phones' clocks go wrong.
 */
export function checkIfNotificationAlreadyExist(record: NotificationRecord, list: NotificationRecord[]): boolean {
  const { fromCM, notificationId } = record.data ?? {};
  if (fromCM === 'true' && notificationId)
    return list.some(({ data }) => data?.fromCM !== undefined && data.notificationId === notificationId);
  const sent = record.time ?? record.timeStamp;
  return list.some(({ title, message, receiveDate, identifier, timeStamp }) => {
    if (!isSameText(title, record.title) || !isSameText(message, record.message)) return false;
    const isSameDay = receiveDate === record.receiveDate;
    if (message && isSameDay) return true;
    return identifier === record.identifier && (isSameDay || timeStamp > sent - HOUR);
  });
}

/** The list without what's too old. Where the sender's limit is no number, a message stays for good. */
export function updateNotificationStorageAccordingToTimeStamp(list: NotificationRecord[]): NotificationRecord[] {
  const time = now().getTime();
  const left = list.filter(({ timeStamp, expireDayLimit = appConstants.NOTIFICATION_CACHE_TIME_LIMIT_AS_DAY }) => {
    const isExpired = (time - timeStamp) / DAY >= Number(expireDayLimit);
    return !isExpired;
  });
  return left.length === list.length ? list : left;
}

/** Whether a message names a whole journey, so that it could be looked for at once */
export function checkBookButtonVisible(record?: Pick<NotificationRecord, 'data'>): boolean {
  const { tripType, depPort, arrPort, depDate, arrDate } = record?.data ?? {};
  const journey = [depPort, arrPort, depDate];
  if (tripType !== appConstants.DEEP_LINK_TRIP_TYPES.ONE_WAY) journey.push(arrDate);
  return journey.every((value) => value !== undefined);
}
