/*
 * Takes in the passengers' details and the contact of a booking, and refuses what doesn't fit it.
 * The shapes check each field by itself; checkPassengers and checkAge then compare the fields with
 * each other and with the booking. modifyBooking replaces both lists whole, while modifyContact
 * replaces the contact alone. Both assign only after their checks, so a refused list leaves the
 * stored one as it was.
 */
import type { BookingPassenger, BookingRecord, PhoneNumber } from '../../src/gateway/bookingRecord.ts';
import { addDays, addYears, dayOf, readGatewayDay } from '../calendar.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { againstRule, type Message, wrongField } from '../desk/Refusal.ts';
import { day, filled, flag, list, matching, oneOf, optional, record, type Shape, text } from '../desk/shapes.ts';
import { ageLimits } from '../network/ageLimits.ts';
import { isDomestic } from '../network/flights.ts';
import type { World } from '../network/World.ts';
import { type Booking, bookingRecord, legsOf } from './Booking.ts';
import { livingBooking } from './retrieve.ts';

/**
 * `day` is called only for its check. The text goes on as it was sent, since checkAge reads the
 * gateway's form from it.
 */
export const writtenDay: Shape<string> = (value, field) => {
  day(value, field);
  return filled(value, field);
};
/**
 * Starts with a letter of any alphabet, so ŞAHİN passes. Digits don't.
 */
const name = matching(/^\p{L}[\p{L} .,'-]*$/u, 'a name');
export const country = matching(/^[A-Z]{2}$/, 'a country of two capital letters');
export const email = matching(/^\S+@\S+\.\S+$/, 'an e-mail address');

/**
 * Fields that only some passengers need are optional here; checkPassengers asks for them by type.
 */
const passenger = record({
  id: filled,
  passengerType: oneOf('ADLT', 'CHLD', 'INFT'),
  givenName: name,
  surname: name,
  birthDate: optional(writtenDay),
  country: optional(country),
  passengerIIN: optional(filled),
  gender: optional(oneOf('M', 'F')),
  hasInfant: optional(flag),
  membershipId: optional(filled),
  parentId: optional(filled),
});

/**
 * Shared by both shapes of a contact, which differ in the e-mail address alone.
 */
const contactFields = {
  givenName: name,
  surname: name,
  country: optional(country),
  email,
  phoneNumber: record({ countryCode: text, areaCode: text, number: text }),
  shareMarketInd: optional(flag),
};
const contact = record(contactFields);
/** A booking that's made already may do without the address. */
const changedContact = record({
  ...contactFields,
  email: matching(/^$|^\S+@\S+\.\S+$/, 'an e-mail address, or empty'),
});

const passengersBody = record({ passengers: list(passenger), contacts: list(contact) });

/**
 * The passengers are checked before the contact, and nothing is assigned until the contact has
 * passed, too.
 */
export function modifyBooking({ airline, conversation, member, read }: ConversationVisit): BookingRecord {
  const { passengers, contacts } = read(passengersBody);
  const booking = livingBooking(conversation);
  checkPassengers(airline.world, booking, passengers);
  booking.contacts = checkedContacts(contacts);
  booking.passengers = passengers;
  // Who signs in only to fill in the form has booked as a member, too
  if (member) booking.membershipId = member.profile.membershipId;
  return bookingRecord(airline, booking, conversation.todaysPrices);
}

export function modifyContact({ conversation, read }: ConversationVisit) {
  const contacts = checkedContacts(read(list(changedContact)));
  livingBooking(conversation).contacts = contacts;
  return {};
}

/**
 * Expects at least one contact, as it reads the first; a second one is refused.
 */
function checkedContacts(contacts: ReturnType<typeof contact>[]) {
  if (contacts.length > 1) throw wrongField('contacts', 'A booking has one contact');
  checkPhone(contacts[0].phoneNumber);
  return contacts;
}

/**
 * The country code has one to four digits, without a plus or a leading zero. Area and number are
 * measured together, so the area may be empty: 216, 20 and 123456 pass with eight digits.
 */
export function checkPhone({ countryCode, areaCode, number }: PhoneNumber) {
  if (!/^[1-9]\d{0,3}$/.test(countryCode) || !/^\d{4,14}$/.test(areaCode + number)) {
    throw againstRule('Invalid phone number. Please check and try again');
  }
}

/** Numbers and kinds stay as the booking was made; ages must fit on every day of travel. */
function checkPassengers(world: World, booking: Booking, passengers: BookingPassenger[]) {
  // An infant's id follows from its parent, so it's left out of the comparison and the infant may
  // move to another adult: 1, 2, 1INFT and 1, 2, 2INFT both give 1,2,INFT. The order of the
  // passengers has to stay.
  const kinds = (list: BookingPassenger[]) =>
    list.map(({ id, passengerType }) => (passengerType === 'INFT' ? 'INFT' : id));
  if (kinds(passengers).join() !== kinds(booking.passengers).join()) {
    throw wrongField('passengers', `The booking is for ${kinds(booking.passengers)}`);
  }
  // A parentId that comes twice makes the set smaller than the list: one infant for each adult.
  const parents = passengers.flatMap(({ parentId }) => parentId ?? []);
  if (new Set(parents).size < parents.length) throw againstRule('Parent has already Infant');

  for (const { id, passengerType, parentId, hasInfant, gender, birthDate } of passengers) {
    if (passengerType === 'INFT') {
      if (!passengers.some((one) => one.id === parentId && one.passengerType === 'ADLT')) {
        throw wrongField('parentId', 'parentId must name an adult of the booking');
      }
      if (id !== `${parentId}INFT`) throw wrongField('id', `The infant's id must be ${parentId}INFT`);
    } else {
      if (!gender) throw wrongField('gender', 'Adults and children need a gender');
      if (parentId) throw wrongField('parentId', 'Only infants have a parentId');
    }
    // Works both ways: an adult named as parent must say so, and nobody else may. Left out,
    // hasInfant counts as false.
    if (Boolean(hasInfant) !== parents.includes(id))
      throw wrongField('hasInfant', `hasInfant of passenger ${id} is wrong`);
    // An adult may leave out the birthday, and then no age is checked.
    if (!birthDate && passengerType !== 'ADLT') throw wrongField('birthDate', 'Children and infants need a birthDate');
    if (birthDate) checkAge(world, booking, passengerType, birthDate);
  }
}

function checkAge(world: World, booking: Booking, type: BookingPassenger['passengerType'], birthDate: string) {
  const born = readGatewayDay(birthDate) ?? '';
  const days = booking.journeys.map(({ legs }) => legs[0].day);
  const [first, last] = [days[0], days[days.length - 1]];
  // A single leg abroad puts the whole booking under the international limits.
  const atHome = legsOf(booking).every((leg) => isDomestic(world, leg));
  const { min, max } = ageLimits[type][atHome ? 'DOMESTIC' : 'INTERNATIONAL'];

  // An infant's minimum is in days, the others' in years. An infant must also have been born by
  // the day of booking.
  const oldEnough =
    type === 'INFT' ? addDays(born, min) <= first && born <= dayOf(booking.created) : addYears(born, min) <= first;
  // The minimum must be reached on the first journey's day, and the maximum still lie ahead on the
  // last one's. With a maximum of 12, a child who turns 12 on that last day is refused.
  if (oldEnough && addYears(born, max) > last) return;
  const messages: Record<typeof type, Message> = {
    ADLT: atHome ? 'Adult age must range between 15-150 Years Old' : 'Adult age must range between 12-150 Years Old',
    CHLD: "Child's age must be between 2-12",
    INFT: 'Infants birthdate is not correct. Please check and try again',
  };
  throw againstRule(messages[type]);
}
