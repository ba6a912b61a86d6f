import { appConstants } from '../store/appConstants';
import type { CheckinTraveller } from './checkinTraveller';

const { ADLT, INFT } = appConstants.PASSENGER_TYPES;

export const checkForSelectedPassengers = (passengers: readonly CheckinTraveller[]): boolean =>
  passengers.some(({ selected }) => selected);

/** No infant checks in before the adult whom it travels with. */
export const checkInfAndAdult = (passengers: readonly CheckinTraveller[]): boolean =>
  passengers.every(({ selected, passengerType, parentId }) => {
    if (!selected || passengerType !== INFT) return true;
    const adult = passengers.find((other) => other.passengerType === ADLT && other.id === parentId);
    return !adult || Boolean(adult.selected || adult.isChecked);
  });

export const checkAllSelectedPassengerAreInfant = (selected: readonly CheckinTraveller[]): boolean =>
  selected.every(({ passengerType }) => passengerType === INFT);
