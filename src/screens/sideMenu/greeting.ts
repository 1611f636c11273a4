import { toClock } from '@/config/stationTime';

/** The hour from which each greeting is used; before the earliest it is night. */
const greetings = [
  [18, 'greeting_evening'],
  [10, 'greeting_day'],
  [5, 'greeting_morning'],
] as const;

/** The greeting for the station's time of day, which listeners abroad hear on air as well. */
export const getGreetingKey = (time: number) => {
  const hour = Number.parseInt(toClock(time), 10);
  return greetings.find(([from]) => hour >= from)?.[1] ?? 'greeting_night';
};
