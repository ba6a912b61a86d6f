/*
 * Checks the functions that turn push messages into records for the list, recognise those already
 * known, drop old ones and decide on the booking button. They depend on the clock and on the
 * platform, which are both set again before each test because some tests change them. Most cases
 * stand in tables, whose first column says what is special about the message.
 */
import { Platform } from 'react-native';
import { beforeEach, expect, test } from 'vitest';
import { setClock } from '../../platform/clock';
import type { PushMessage } from '../../platform/push';
import {
  checkBookButtonVisible,
  checkIfNotificationAlreadyExist,
  type NotificationRecord,
  notificationRecord,
  updateNotificationStorageAccordingToTimeStamp,
} from './notificationRecords';

/**
 * Months count from zero, so 4 is May: the records made here carry the date 06.05.2030.
 */
const today = new Date(2030, 4, 6, 14).getTime();
const day = 24 * 60 * 60 * 1000;
beforeEach(() => {
  setClock(() => today);
  Platform.OS = 'ios';
});

/**
 * Messages share the identifier m1 unless a case gives another, so two of them come under one name
 * by default.
 */
const message = (fields: Partial<PushMessage> = {}): PushMessage => ({ identifier: 'm1', data: {}, ...fields });

// The parts in data are put in the order of their numbers, each after a space: message2 "B4" and
// message1 "Now" give " Now B4", with the space in front. On iOS they win over the message beside
// them. A picture is enough for a record, but data without words or picture gives none.
test.each<[string, Partial<PushMessage>, Partial<NotificationRecord> | undefined]>([
  ['what the device shows', { title: 'Gate', message: 'Now B4' }, { title: 'Gate', message: 'Now B4' }],
  [
    'a text in parts, before its short form',
    { title: 'Gate', message: 'Now…', data: { message2: 'B4', message1: 'Now' } },
    { title: 'Gate', message: ' Now B4' },
  ],
  ['data alone', { data: { title: 'Gate', message1: 'Now' } }, { title: 'Gate', message: ' Now' }],
  ['data without a title', { data: { message1: 'Now' } }, { title: 'Quilvara', message: ' Now' }],
  [
    'the sender’s picture, before that of the push service',
    { title: 'Djerba', bigPictureUrl: 'https://a/1', data: { bigPictureUrl: 'https://a/2' } },
    { title: 'Djerba', bigPictureUrl: 'https://a/2' },
  ],
  ['a picture alone', { bigPictureUrl: 'https://a/1' }, { title: 'Quilvara', bigPictureUrl: 'https://a/1' }],
  ['nothing to read', { data: { actionType: 'checkin', notificationId: '7' } }, undefined],
])('keeps of a message with %s', (_, fields, kept) => {
  const record = notificationRecord(message(fields));
  if (!kept) return expect(record).toBeUndefined();
  expect(record).toMatchObject({ ...kept, receiveDate: '06.05.2030', timeStamp: today });
});

// The order is reversed on Android: a message that is there wins over the parts, which would have
// given " Now". The parts are used only where it's missing.
test('an Android phone has shown the whole text, which the list repeats', () => {
  Platform.OS = 'android';
  const data = { message1: 'Now' };
  const texts = [{ message: 'Now B4', data }, { data }].map((fields) => notificationRecord(message(fields))?.message);
  expect(texts).toEqual(['Now B4', ' Now']);
});

// The same title and words on one day make a message known, whatever its identifier and spacing. A
// time of its own dates a message by that and not by the clock, so one tapped a day later is still
// known. The case with "- 2 * 60" lies 22 hours after the first message but on the next date, and
// is new. With fromCM the notificationId decides instead, over days and changed words, and two
// missing ones don't count as equal.
test.each<[string, Partial<PushMessage>, Partial<PushMessage>, boolean, daysLater?: number]>([
  ['the same words on one day', { message: 'Gate B4' }, { message: ' Gate  B4', identifier: 'm2' }, true],
  ['the same words on another day', { message: 'Gate B4' }, { message: 'Gate B4', identifier: 'm2' }, false, 1],
  ['the same words and name on another day', { message: 'Gate B4' }, { message: 'Gate B4' }, false, 1],
  ['a message that is tapped a day later', { message: 'Gate B4' }, { message: 'Gate B4', time: today }, true, 1],
  [
    'today’s message in the words and under the name of yesterday’s, found among those that the system shows',
    { message: 'Gate B4' },
    { message: 'Gate B4', time: today + day - 2 * 60 * 60 * 1000 },
    false,
    1,
  ],
  ['an update that takes the place of the last one', { message: 'Gate B4' }, { message: 'Gate B7' }, false],
  ['another title', { message: 'Gate B4' }, { message: 'Gate B4', title: 'Delay' }, false],
  [
    'two pictures without a word',
    { title: '', bigPictureUrl: 'https://a/1' },
    { title: '', bigPictureUrl: 'https://a/2', identifier: 'm2' },
    false,
  ],
  [
    'the customer service’s message, worded anew',
    { data: { fromCM: 'true', notificationId: '7' }, message: 'Gate B4' },
    { data: { fromCM: 'true', notificationId: '7' }, message: 'Gate B7' },
    true,
    3,
  ],
  [
    'the customer service’s next message in the same words',
    { data: { fromCM: 'true', notificationId: '7' }, message: 'Gate B4' },
    { data: { fromCM: 'true', notificationId: '8' }, message: 'Gate B4' },
    false,
  ],
  [
    'two messages of the customer service that don’t say which ones they are',
    { data: { fromCM: 'true' }, message: 'Gate B4' },
    { data: { fromCM: 'true' }, message: 'Gate B7' },
    false,
  ],
])('tells whether a message is known: %s', (_, before, after, isKnown, daysLater = 0) => {
  const record = (fields: Partial<PushMessage>) => {
    const made = notificationRecord(message({ title: 'Your flight', ...fields }));
    // Stops a case whose message leaves no record, which would otherwise compare nothing.
    if (!made) throw new Error('Nothing to read');
    return made;
  };
  // The record to be found comes second, behind one with another title, so looking at the first
  // alone isn't enough.
  const list = [record({ title: 'News' }), record(before)];
  // Must stand between the two: the list is made today, while the message that is looked up is
  // made daysLater.
  setClock(() => today + daysLater * day);
  expect(checkIfNotificationAlreadyExist(record(after), list)).toBe(isKnown);
});

test('messages leave after thirty days, or when their sender wants it', () => {
  // Without a limit thirty days count: 30 is gone, 29.9 stays. A limit of its own takes their
  // place: at three days "2" removes a message and "10" keeps it, and "never" keeps one of 400
  // days.
  const ages: [age: number, limit?: string][] = [[31], [30], [29.9], [5], [3, '2'], [3, '10'], [0, ''], [400, 'never']];
  // The title repeats age and limit, so that the result tells which cases are left.
  const list = ages.map(([age, expireDayLimit]) => ({
    title: `${age} ${expireDayLimit}`,
    receiveDate: '',
    timeStamp: today - age * day,
    expireDayLimit,
  }));
  const left = updateNotificationStorageAccordingToTimeStamp(list).map(({ title }) => title);
  expect(left).toEqual(['29.9 undefined', '5 undefined', '3 10', '400 never']);
});

// One way needs both ports and the departure date. A return journey needs arrDate too, and without
// a tripType the ports with both dates are enough.
test.each([
  [{ tripType: 'ow', depPort: 'TUN', arrPort: 'CDG', depDate: '07-05-2030' }, true],
  [{ tripType: 'ow', depPort: 'TUN', depDate: '07-05-2030' }, false],
  [{ tripType: 'rt', depPort: 'TUN', arrPort: 'CDG', depDate: '07-05-2030' }, false],
  [{ depPort: 'TUN', arrPort: 'CDG', depDate: '07-05-2030', arrDate: '09-05-2030' }, true],
  [undefined, false],
])('%j names a whole journey: %s', (data, isWhole) => {
  // Hands on undefined itself in the last case, not a message with empty data.
  expect(checkBookButtonVisible(data && { data })).toBe(isWhole);
});
