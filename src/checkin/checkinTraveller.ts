import type { CheckinPassenger } from '../gateway/checkinRecords';
import type { SelectedSeat } from '../services/flow/segmentPassenger';

/** What a document says, by field id */
export type DocumentValues = Record<string, string>;

/** A passenger of the flight being checked in, with what was chosen for them here */
export type CheckinTraveller = CheckinPassenger & {
  selected?: boolean;
  /** The travel documents were confirmed */
  apisChecked?: boolean;
  /** Scans have filled all that the flight requires */
  apisFieldsComplete?: boolean;
  // A seat was proposed
  hasExpectedSeat?: boolean;
  expectedSeatNumber?: string;
  /** Where they'll sit: the proposed seat, or the chosen one */
  selectedSeat?: SelectedSeat;
  /** The proposed seat, once the traveller has left it */
  expectedSeat?: SelectedSeat;
  addedSeat?: boolean;
  ticketed?: boolean;
  /** Checked in, and the boarding pass may be shown on a phone */
  isBoardingCardPrintable?: boolean;
  /** By the documents' codes. Only what the traveller has confirmed is sent. */
  documentValues?: Record<string, DocumentValues>;
};
