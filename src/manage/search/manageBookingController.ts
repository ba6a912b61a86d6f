import type { BookingPassenger, BookingRecord, ManageBookingActions } from '../../gateway/bookingRecord';
import type { PassengerCounts } from '../../trip/travellers/passengerCounts';

type Switch = { active: boolean };

/** What the booking allows */
export type ManageBookingController = {
  changeContact: Switch;
  changeFlight: Switch & Partial<Omit<NonNullable<ManageBookingActions['changeFlight']>, 'available'>>;
  cancelReservation: Switch;
  ancillary: Switch;
  checkin: Switch;
};

/** A later group overrides an earlier one. A plain "no" leaves things as they are, only a whole answer switches off. */
export function generateManageBookingController({
  manageBookingActions = {},
}: Pick<BookingRecord, 'manageBookingActions'>): ManageBookingController {
  const off = { active: false };
  const controller: ManageBookingController = {
    changeContact: off,
    changeFlight: off,
    cancelReservation: off,
    ancillary: off,
    checkin: off,
  };
  for (const group of Object.values(manageBookingActions)) {
    if (!group) continue;
    for (const name of ['changeContact', 'cancelReservation', 'ancillary'] as const)
      if (group[name]) controller[name] = { active: true };
    if (group.changeFlight) {
      const { available, segmentBased, flights, changeableData } = group.changeFlight;
      controller.changeFlight = { active: available, segmentBased, flights, changeableData };
    }
    if (group.checkin) controller.checkin = { active: group.checkin.available };
  }
  return controller;
}

export const decidePassengerTypeCounts = (passengers: readonly BookingPassenger[]): PassengerCounts => {
  const count = (type: BookingPassenger['passengerType']) =>
    passengers.filter(({ passengerType }) => passengerType === type).length;
  return { adultCount: count('ADLT'), childCount: count('CHLD'), infantCount: count('INFT') };
};
