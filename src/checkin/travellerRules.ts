import { appConstants } from '../app/appConstants';
import type { CheckinTraveller } from './checkinTraveller';

const { ADLT, INFT } = appConstants.PASSENGER_TYPES;

export const checkForSelectedPassengers = (passengers: readonly CheckinTraveller[]): boolean =>
  passengers.some(({ selected }) => selected);

/** No infant checks in before the adult whom it travels with. */
export const checkInfAndAdult = (
  selected: readonly CheckinTraveller[],
  passengers: readonly CheckinTraveller[],
): boolean =>
  selected.every(({ passengerType, parentId }) => {
    if (passengerType !== INFT) return true;
    const adult = passengers.find((other) => other.passengerType === ADLT && other.id === parentId);
    return !adult || Boolean(adult.selected || adult.isChecked);
  });

export const checkAllSelectedPassengerAreInfant = (selected: readonly CheckinTraveller[]): boolean =>
  selected.every(({ passengerType }) => passengerType === INFT);
