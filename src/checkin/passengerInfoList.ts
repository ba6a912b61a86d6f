import type { CheckinPassengerInfo, DocumentType } from '../gateway/checkinRecords';
import { appConstants } from '../store/appConstants';
import type { CheckinTraveller } from './checkinTraveller';

const { APIS_TYPES, PASSENGER_TYPES } = appConstants;

const isDocument = (field: string): field is DocumentType => field in APIS_TYPES && field !== APIS_TYPES.MAIN;

/** What each of them has confirmed, the passport first. An empty field isn't sent. */
function documentsOf(passenger: CheckinTraveller): CheckinPassengerInfo['documentList'] {
  const types = Object.keys(passenger).filter(isDocument);
  return types
    .sort((one, other) => Number(other === APIS_TYPES.PASSPORT) - Number(one === APIS_TYPES.PASSPORT))
    .map((docType) => ({
      docType,
      ...Object.fromEntries(Object.entries(passenger[docType] ?? {}).filter(([, value]) => value)),
    }));
}

/** The airline wants one. */
const blankAddress = {
  lines: [''],
  useType: '',
  bldgRoom: '',
  cityCode: '',
  cityName: '',
  countryCode: '',
  countryName: '',
  formatted: true,
  postalCode: '',
  shareMarketInd: true,
  stateProvince: '',
  streetNumber: '',
};

/** An infant sits on a lap. */
export const seated = (passenger: CheckinTraveller): CheckinTraveller => {
  const { selectedSeat, passengerType, documents = [] } = passenger;
  const holdsSeat = selectedSeat && passengerType !== PASSENGER_TYPES.INFT;
  return { ...passenger, documents, ...(holdsSeat && { seatInfo: [selectedSeat] }) };
};

/** The passengers who are chosen, as they're checked in */
export const generatePassengerInfoList = (passengers: readonly CheckinTraveller[]): CheckinPassengerInfo[] =>
  passengers
    .filter(({ selected }) => selected)
    .map((passenger) => ({
      documentList: documentsOf(passenger),
      addressList: [blankAddress],
      passengerInformation: seated(passenger),
    }));
