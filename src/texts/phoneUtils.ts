import {
  AsYouType,
  isSupportedCountry,
  type PhoneNumber,
  parseDigits,
  parsePhoneNumberFromString,
  validatePhoneNumberLength,
} from 'libphonenumber-js/min';
import { type CountryRecord, countriesByDialCode } from './countries';

/** The country that stands for a dial code with or without "+". */
export function countryOfDialCode(dialCode: string): CountryRecord | undefined {
  return countriesByDialCode.get(dialCode.replace('+', ''));
}

/**
 * Reads a number as it's dialled in the country; one that begins with "+" may be any country's. First digits equal to
 * the calling code are taken for it only in a number too long without: 48 274 99 18 is a number in Poland, code 48.
 */
export function readPhoneNumber(number: string, country?: CountryRecord): PhoneNumber | undefined {
  const region = country?.value.toUpperCase();
  if (!country || !region || !isSupportedCountry(region)) return parsePhoneNumberFromString(number);
  const digits = parseDigits(number);
  const full = `+${country.dialCode}${digits}`;
  const isNational =
    digits.startsWith(country.dialCode) && !number.includes('+') && validatePhoneNumberLength(full) !== 'TOO_LONG';
  return parsePhoneNumberFromString(isNational ? full : number, region);
}

/** The number in its country's groups, without the calling code. What can't be read comes back as it is. */
export function phoneFormatter(number: string, dialCode?: string): string {
  const country = dialCode ? countryOfDialCode(dialCode) : undefined;
  // A member may have a dial code that we don't know, and must be able to sign in all the same
  if (dialCode && !country) return number;
  const phone = readPhoneNumber(number, country);
  // Without the code of a country that nobody can choose, it'd be somebody else's number
  if (!phone || !countryOfDialCode(phone.countryCallingCode)) return number;
  const national = phone.formatInternational().slice(`+${phone.countryCallingCode} `.length);
  // Half a number may read as a short one with its area code left out (Madagascar); adding that would spoil the rest
  return parseDigits(number).endsWith(parseDigits(national)) ? national : number;
}

/** The country whose calling code a number begins with, unless it's the one that is dialled anyway */
export function countryWrittenIn(number: string, dialCode: string): CountryRecord | undefined {
  // Brazil or Colombia dial abroad with "00" and a digit more: there, "0057" would read as Russia's 7
  if (parseDigits(number).startsWith(`00${parseDigits(dialCode)}`)) return undefined;
  const code = readPhoneNumber(number, countryOfDialCode(dialCode))?.countryCallingCode;
  return code && !dialCode.replace('+', '').startsWith(code) ? countryOfDialCode(code) : undefined;
}

/** The lower-case code of the country that a full number, with or without "+", belongs to, else the default as given */
export function getShortCode(number: string, defaultCountry: string): string {
  const formatter = new AsYouType();
  formatter.input(`+${number.replace('+', '')}`);
  return formatter.getCountry()?.toLowerCase() ?? defaultCountry;
}

/**
 * As the gateway takes a number: its first group is the area code; one in a single group has none. The groups are its
 * country's, whatever was typed: on a phone, the form may be sent before a corrected field is left.
 */
export function splitPhoneNumber(typed: string, dialCode?: string): { areaCode: string; number: string } {
  const right = phoneFormatter(typed, dialCode);
  const groups = (right.includes(' ') ? right : typed).split(' ').filter(Boolean);
  const areaCode = groups.length > 1 ? groups[0] : '';
  return { areaCode, number: groups.slice(areaCode ? 1 : 0).join('') };
}
