import dayjs from 'dayjs';
import { now } from '../../platform/clock';
import { readDate } from '../../ui/dateUtils';

/** Whether the dates of a link or a notification, "DD-MM-YYYY", can still be flown. One way has no second one. */
export const checkIfDatesValid = (departure: string | null | undefined, back?: string | null): boolean =>
  isToCome(departure ?? '') && (!back || isToCome(back));

const isToCome = (date: string): boolean =>
  readDate(date, 'DD-MM-YYYY').valueOf() >= dayjs(now()).startOf('day').valueOf();
