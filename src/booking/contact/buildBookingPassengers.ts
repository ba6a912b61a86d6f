import type { BookingContact, BookingPassenger } from '../../gateway/bookingRecord';
import { buildContact } from '../../trip/travellers/buildContact';
import type { ContactPersonForm } from '../../trip/travellers/contactPersonForm';
import type { PassengerModel } from '../passengers/passengerModels';

/** What the forms say, as the airline takes it. An infant is known by its adult. */
export function buildBookingPassengers(
  forms: readonly PassengerModel[],
  passengers: readonly BookingPassenger[],
): BookingPassenger[] {
  const adults = passengers.filter(({ passengerType }) => passengerType === 'ADLT');
  const parentIds = forms.map(({ parentId }, index) => {
    if (passengers[index].passengerType !== 'INFT') return undefined;
    const parent = adults[Number(parentId?.value.match(/\d+$/)?.[0]) - 1];
    if (!parent) throw new Error('An infant travels with nobody');
    return parent.id;
  });

  return forms.map((form, index) => {
    const { id, passengerType } = passengers[index];
    const { givenName, surname, birthDate, nationality, passengerIIN, gender, membershipId } = form;
    const person = {
      givenName: givenName.value,
      surname: surname.value,
      passengerType,
      ...(birthDate.value && { birthDate: birthDate.value }),
      ...(nationality.value && { country: nationality.value }),
    };
    const parentId = parentIds[index];
    if (parentId) return { id: `${parentId}INFT`, ...person, parentId };
    return {
      id,
      ...person,
      ...(passengerIIN?.value && { passengerIIN: passengerIIN.value }),
      gender: gender?.value,
      hasInfant: parentIds.includes(id),
      ...(membershipId?.value && { membershipId: membershipId.value }),
    };
  });
}

/** A new booking knows no area code that begins with 0. */
export function buildBookingContact(form: ContactPersonForm, shareMarketInd: boolean): BookingContact {
  const { phoneNumber, ...contact } = buildContact(form);
  const areaCode = phoneNumber.areaCode.replace(/^0/, '');
  return { ...contact, phoneNumber: { ...phoneNumber, areaCode }, shareMarketInd };
}
