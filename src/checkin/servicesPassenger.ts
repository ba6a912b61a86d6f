import type { SegmentPassenger } from '../services/flow/segmentPassenger';
import type { CheckinTraveller } from './checkinTraveller';

/** The passenger as the services know one. They'd take the documents' names for codes of services. */
export const servicesPassenger = ({
  PASSPORT: _,
  VISA: __,
  NATIONAL_ID: ___,
  ...passenger
}: CheckinTraveller): SegmentPassenger => passenger;
