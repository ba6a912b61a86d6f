import { type Day, dayOf, MINUTE, type WallTime } from './calendar.ts';

/** A point in time: a text that `Date` reads, or milliseconds since 1970 */
export type Moment = string | number;

export type Clock = {
  /** Milliseconds since 1970 */
  now(): number;
  /** What a clock on the wall of this process's time zone shows */
  wall(): WallTime;
  today(): Day;
  set(change: { now?: Moment; add?: number; run?: boolean }): void;
};

export function createClock(start?: Moment): Clock {
  let shown = 0;
  let since = 0;
  let runs = true;

  const now = () => (runs ? shown + Date.now() - since : shown);
  const wall = () => now() - new Date(now()).getTimezoneOffset() * MINUTE;
  const clock: Clock = {
    now,
    wall,
    today: () => dayOf(wall()),
    set({ now: moment, add = 0, run = runs }) {
      const time = (moment === undefined ? now() : new Date(moment).getTime()) + add * 1000;
      if (Number.isNaN(time)) throw new Error(`"${moment}" is no point in time`);
      shown = time;
      since = Date.now();
      runs = run;
    },
  };
  clock.set({ now: start ?? Date.now() });
  return clock;
}
