import type { BookingPassenger, Segment } from './bookingRecord';

/** Online check-in. Some field names are misspelt by the service. */

export type CheckinSegment = Segment & {
  /** Documents must be complete before a passenger can be chosen */
  apisRequired?: boolean;
};

export type CheckinPassenger = Omit<BookingPassenger, 'country' | 'passengerIIN' | 'membershipId'> & {
  /** Two letters */
  nationality?: string;
  title?: string;
  documents?: TravelDocument[];
  /** The seats held on this flight; empty without one */
  seatInfo?: { seatNumber: string }[];
  isChecked?: boolean;
  isElligibleForCheckin?: boolean;
};

/** Those that the app can photograph. The airline may ask for others, too. */
export type DocumentType = 'PASSPORT' | 'VISA' | 'NATIONAL_ID';

export type TravelDocument = {
  docType: string;
  docId: string;
  docIssueLocation: string;
  docHolderNationality: string;
  docExpireDate: string;
  docEffectiveDate: string;
};

/** The seat that a passenger without one would get */
export type ExpectedSeat = {
  passenger?: { id: string; givenName: string; surname: string };
  seat?: { seatNumber: string };
};

/** The documents that a nationality needs on a segment. A code may come more than once. */
export type ApisGroup = { code: string; fields: ApisField[] };

/** Required only where it says so */
export type ApisField = { fieldId: string; mandatory?: boolean };

export type PerformCheckinBody = {
  segmentId: string;
  passengerInfoList: CheckinPassengerInfo[];
};

export type CheckinPassengerInfo = {
  documentList: ({ docType: string } & Record<string, string>)[];
  addressList: Record<string, unknown>[];
  passengerInformation: CheckinPassenger;
};

export type CheckinInformation = { passenger?: { id: string }; boardingCardPrintable: boolean };

/** The phone keeps it as it was issued. */
export type BoardingPassRecord = {
  /** "DOE/JOHN" */
  passengerName: string;
  bookingId: string;
  seatName: string;
  /** What the barcode says */
  barcodeData?: string;
  fligthInformation?: {
    airlineCode?: string;
    flightNo?: string;
    departureLocation?: { cityName?: string };
    arrivalLocation?: { cityName?: string };
    /** "DD/MM/YYYY" */
    departureDate?: string;
    departureTime?: string;
    arrivalDate?: string;
    arrivalTime?: string;
  };
  selectedSeat?: { seat?: { seatNumber: string } };
};

/** A photographed document, to be read */
export type MrzRequest = {
  /** Three letters */
  nationality: string;
  cardCode: string;
  /** Where the photo lies on the phone */
  scanImage: { uri: string };
};
