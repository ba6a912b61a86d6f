import type { CheckinPassenger, CheckinPassengerInfo } from '../gateway/checkinRecords';
import { appConstants } from '../store/appConstants';
import type { CheckinTraveller } from './checkinTraveller';

const { APIS_TYPES, PASSENGER_TYPES } = appConstants;

/** What each of them has confirmed, the passport first. An empty field isn't sent. */
const documentsOf = ({ documentValues = {} }: CheckinTraveller): CheckinPassengerInfo['documentList'] =>
  Object.entries(documentValues)
    .sort(([one], [other]) => Number(other === APIS_TYPES.PASSPORT) - Number(one === APIS_TYPES.PASSPORT))
    .map(([docType, values]) => ({
      docType,
      ...Object.fromEntries(Object.entries(values).filter(([, value]) => value)),
    }));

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

/** As the airline gets it, with each document's data under its code */
export const passengerRecord = ({ documentValues, ...passenger }: CheckinTraveller): CheckinPassenger => ({
  ...passenger,
  ...documentValues,
});

/** The passengers who are chosen, as they're checked in */
export const generatePassengerInfoList = (passengers: readonly CheckinTraveller[]): CheckinPassengerInfo[] =>
  passengers
    .filter(({ selected }) => selected)
    .map((passenger) => ({
      documentList: documentsOf(passenger),
      addressList: [blankAddress],
      passengerInformation: passengerRecord(seated(passenger)),
    }));
