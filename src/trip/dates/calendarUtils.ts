import type { ByLanguage } from '../../texts/appLanguages';

/** The calendar's own words and days */

const words = (text: string) => text.split(' ');

type Names = { months: string[]; days: string[] };

const names: ByLanguage<Names> & Readonly<Record<string, Names>> = {
  en: {
    months: words('January February March April May June July August September October November December'),
    days: words('Sun Mon Tue Wed Thu Fri Sat'),
  },
  fr: {
    months: words('Janvier Février Mars Avril Mai Juin Juillet Août Septembre Octobre Novembre Décembre'),
    days: words('Dim Lun Mar Mer Jeu Ven Sam'),
  },
  es: {
    months: words('Enero Febrero Marzo Abril Mayo Junio Julio Agosto Septiembre Octubre Noviembre Diciembre'),
    days: words('Dom Lun Mar Mié Jue Vie Sab'),
  },
  br: {
    months: words('Janeiro Fevereiro Março Abril Maio Junho Julho Agosto Setembro Outubro Novembro Dezembro'),
    days: words('Dom Seg Ter Qua Qui Sex Sab'),
  },
  ru: {
    months: words('Январь Февраль Март Апрель Май Июнь Июль Август Сентябрь Октябрь Ноябрь Декабрь'),
    days: words('воскресенье понедельник вторник среда четверг пятница суббота'),
  },
  kk: {
    months: words('Қаңтар Ақпан Наурыз Сәуір Мамыр Маусым Шілде Тамыз Қыркүйек Қазан Қараша Желтоқсан'),
    days: words('жексенбi дүйсенбi сейсенбi сәрсенбі бейсенбі жұма сенбі'),
  },
};

export const getMonthNames = (locale: string): string[] => (names[locale] ?? names.en).months;

/** From Sunday, or from Monday */
export function getDayNames(locale: string, mondayFirst: boolean): string[] {
  const { days } = names[locale] ?? names.en;
  return mondayFirst ? [...days.slice(1), days[0]] : days;
}

export const isValidDate = (value: unknown): value is Date => value instanceof Date && !Number.isNaN(value.getTime());

/**
 * The midnight so many days later. Counted by the calendar, since a day in which the clocks change isn't 24 hours long,
 * and from the date alone, since it may begin at one o'clock.
 */
export const addDays = (date: Date, days: number): Date =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days);

/** Months count from 0. */
export const getNumberOfDaysInMonth = (month: number, year: number): number | undefined =>
  month >= 0 && month < 12 ? new Date(year, month + 1, 0).getDate() : undefined;
