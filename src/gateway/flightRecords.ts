/** Flights that nobody has to book: the timetable's and those in the air. */

export type TimetableScheduleRequest = { date: string; depPort: string; arrPort: string };

/** Times are "DD.MM.YYYY HH:mm" */
export type TimetableFlight = {
  flightNumber: string;
  // Missing: it flies as was asked
  depPort?: string;
  arrPort?: string;
  depDateTime: string;
  arrDateTime: string;
};

/** Times are "YYYY-MM-DD HH:mm", by the airport's clock (`Lt`) and in UTC */
export type FlightStatusItem = {
  flightNumber: string;
  /** "ARR", "RET", "PRG", "VOL", or one that isn't shown */
  flightStatus?: string;
  updDepDateTimeLt: string;
  updArrDateTimeLt: string;
  updDepDateTimeUtc: string;
  updArrDateTimeUtc: string;
  depAirport: string;
  arrAirport: string;
  /** Minutes */
  flightTime: number;
  /** Kilometres */
  distance: number;
  /** Kilometres per hour */
  averageSpeed: number;
};
