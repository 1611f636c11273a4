import { toClock, toDateText } from '@/config/stationTime';

/** Smaller numbers are counted by hand; larger ones are the second in which the app was built. */
const LARGEST_COUNT = 10_000;

/** Hours from 01 to 12. */
const toHalfDayClock = (clock: string): string => {
  const [hours, ...rest] = clock.split(':');
  return [String(Number(hours) % 12 || 12).padStart(2, '0'), ...rest].join(':');
};

/** "25.06.2024 | 08:26:40 (1719340000)": the build time, if the number contains it. */
export const formatBuildNumber = (buildNumber: string): string => {
  const seconds = Number.parseInt(buildNumber, 10);
  if (!(seconds > LARGEST_COUNT)) return buildNumber;
  const time = seconds * 1000;
  const clock = toHalfDayClock(`${toClock(time)}:${String(seconds % 60).padStart(2, '0')}`);
  return `${toDateText(time)} | ${clock} (${buildNumber})`;
};
