/**
 * The weather of a day: its code in the forecast, its code in reports of the current weather,
 * and the rain.
 */
export interface Condition {
  forecast: number;
  /** The forecast's code at night, if it isn't the day's code plus 100. */
  night?: number;
  current: number;
  /** In percent, and in millimetres per day. */
  rain: readonly [probability: number, amount: number];
  /** How many degrees colder it is than on a sunny day. */
  cooler: number;
}

/** The weather changes in the order of this list, so neighbours must be similar. */
export const mildDays: readonly Condition[] = [
  { forecast: 1, current: 1, rain: [0, 0], cooler: 0 },
  { forecast: 2, current: 322, rain: [5, 0], cooler: 1 },
  { forecast: 3, current: 323, rain: [15, 0], cooler: 2 },
  { forecast: 9, night: 110, current: 100, rain: [45, 1.2], cooler: 3 },
  { forecast: 12, current: 5, rain: [70, 2.4], cooler: 4 },
  { forecast: 18, current: 5, rain: [90, 8.6], cooler: 5 },
  { forecast: 37, current: 115, rain: [80, 12.5], cooler: 4 },
  { forecast: 4, current: 325, rain: [20, 0.1], cooler: 3 },
  { forecast: 13, current: 13, rain: [10, 0], cooler: 4 },
  { forecast: 7, current: 13, rain: [5, 0], cooler: 2 },
];

export const coldDays: readonly Condition[] = [
  { forecast: 1, current: 1, rain: [0, 0], cooler: 2 },
  { forecast: 3, current: 323, rain: [10, 0], cooler: 1 },
  { forecast: 4, current: 325, rain: [25, 0.1], cooler: 0 },
  { forecast: 33, current: 7, rain: [60, 1.5], cooler: 1 },
  { forecast: 36, current: 42, rain: [85, 6.2], cooler: 2 },
  { forecast: 24, current: 94, rain: [95, 14], cooler: 3 },
  { forecast: 27, current: 6, rain: [65, 2.2], cooler: 0 },
  { forecast: 40, current: 15, rain: [75, 7.5], cooler: 1 },
  { forecast: 13, current: 13, rain: [10, 0], cooler: 1 },
];

/** Average afternoon temperature at sea level, from January to December. */
export const afternoons: readonly number[] = [5, 6, 10, 15, 19, 22, 24, 24, 20, 15, 9, 6];

/** How many degrees colder the night is. */
export const NIGHT = 7;
