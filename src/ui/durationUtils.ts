import { type ByLanguage, inLanguage } from '../texts/appLanguages';
import { translate } from '../texts/localization';

/** 7 → "07"; nothing stays the empty text. */
export function padForDateTime(value: number | string | null | undefined): string {
  return value === null || value === undefined || value === '' ? '' : String(value).padStart(2, '0');
}

const isWrittenWithUnits: ByLanguage<boolean> = { en: true, fr: false };

/** 7500 seconds → "2:05" in French, else with the units that the texts give, as in "2:05m". Nothing if nobody knows. */
export function secondCalculator(seconds = 0, language = ''): string {
  if (!(seconds > 0)) return '';
  const hours = Math.floor(seconds / 3600);
  const minutes = padForDateTime(Math.floor((seconds % 3600) / 60));
  if (!inLanguage(language, isWrittenWithUnits)) return `${hours}:${minutes}`;
  return `${hours}${translate('time_hour')}${minutes}${translate('time_minute')}`;
}

/** 125 minutes → "02:05", or "02H 5M" with letters. Nothing if nobody knows. */
export function minCalculate(minutes: number | undefined, withLetters: boolean): string {
  // Rounded before it's split, so that 119.7 minutes are "02:00" and not "01:60"
  const whole = Math.round(minutes ?? 0);
  if (!whole) return '';
  const hours = padForDateTime(Math.floor(whole / 60));
  return withLetters ? `${hours}H ${whole % 60}M` : `${hours}:${padForDateTime(whole % 60)}`;
}
