/*
 * Checks the path from a weather id to its icon name and German label, for forecasts and for the
 * present weather, and that the icon set contains the names the tables refer to. A last group
 * checks the change between day and night at fixed moments.
 */
import { DateTime } from 'luxon';
import { getIsDayTime } from './getIsDayTime';
import {
  getCurrentWeatherIconLable,
  getCurrentWeatherIconName,
  getForecastWeatherIconLable,
  getForecastWeatherIconName,
  WEATHER_ICON_CONSTANT,
} from './weatherIcons';
import { weatherIconFontSelection } from './weatherIconFontSelection';
import {
  currentWeatherIconTable,
  forecastWeatherIconTable,
  UNKNOWN_ICON,
} from './weatherIconTables';

// Several rows cover ids that the service numbers differently: 13 is looked up as 55 and becomes
// day55, 113 as 155 and becomes night55, while 40 and 41 trade places. Id 9 keeps its entry but
// borrows the icon day10. Ids 0 and 100 are known yet have no icon, whereas 56 lies just beyond
// the last drawing.
test.each([
  [1, 'day1', 'sonnig'],
  [9, 'day10', 'wechselnd wolkig mit Schauern'],
  [13, 'day55', 'bedeckt oder neblig trüb'],
  [113, 'night55', 'bedeckt oder neblig trüb'],
  [24, 'scheefall', 'Achtung: starker Schneefall'],
  [120, 'seitenwind', 'Achtung: Wind'],
  [40, 'day41', 'wechselnd wolkig mit Schneeregen und Gewittern'],
  [41, 'day40', 'wechselnd wolkig mit Regen und Gewittern'],
  [140, 'night40', 'wechselnd wolkig mit Schneeschauern und Gewittern'],
  [0, UNKNOWN_ICON, 'keine Messwerte'],
  [100, UNKNOWN_ICON, 'keine Messwerte'],
  [56, UNKNOWN_ICON, 'unbekannt'],
])('the forecast %p is drawn as %s: %s', (id, name, label) => {
  expect([getForecastWeatherIconName(id), getForecastWeatherIconLable(String(id))]).toEqual([
    name,
    label,
  ]);
});

// Present weather has its own numbering: 13 means fog here and uses drawing 9, but in a forecast
// it means an overcast sky. One code gives a day and a night icon.
test.each([
  [5, 'day12', 'night12', 'Regen'],
  [13, 'day9', 'night9', 'Nebel'],
  [20, 'day4', 'night4', 'Wolkenentwicklung unverändert'],
  [0, UNKNOWN_ICON, UNKNOWN_ICON, 'keine Messwerte'],
  [1000, UNKNOWN_ICON, UNKNOWN_ICON, 'unbekannt'],
])('the present weather %p is drawn as %s or %s: %s', (code, day, night, label) => {
  expect([
    getCurrentWeatherIconName(code, true),
    getCurrentWeatherIconName(code, false),
    getCurrentWeatherIconLable(code),
  ]).toEqual([day, night, label]);
});

test('every condition has a drawing', () => {
  const drawn = new Set(weatherIconFontSelection.icons.map(({ properties }) => properties.name));
  const current = Object.values(currentWeatherIconTable);
  const forecast = Object.values(forecastWeatherIconTable);
  // The 117 forecasts are 56 numbers, 0 to 55, by day and by night, plus 5 warnings. Adding a
  // drawing raises the count by 2.
  expect([current.length, forecast.length]).toEqual([107, 117]);
  const wanted = [
    ...current.flatMap((entry) => [entry?.dayTimeIcon, entry?.nightTimeIcon]),
    ...forecast.map((entry) => entry?.externalIcons.defaultIcon),
    WEATHER_ICON_CONSTANT.REGEN,
  ].filter((name) => name !== UNKNOWN_ICON);
  // Comparing with an empty list makes a failure print the names that lack a drawing.
  expect(wanted.filter((name) => !drawn.has(name ?? ''))).toEqual([]);
});

test.each([
  // According to an almanac, the sun rises at 5:18 in Cologne on the longest day, and sets at
  // 21:50.
  ['2026-06-21T05:15', false],
  ['2026-06-21T05:27', true],
  ['2026-06-21T21:46', true],
  ['2026-06-21T21:54', false],
  ['2026-12-21T08:29', false],
  ['2026-12-21T08:40', true],
  ['2026-12-21T16:25', true],
  ['2026-12-21T16:33', false],
  ['2026-06-21T00:30', false],
  ['2026-06-21T01:30', false],
  ['2026-06-21T23:59', false],
])('at %s the day has begun: %p', (time, isDay) => {
  // The fixed zone keeps the result independent of the machine's own: 05:15 in June is 03:15 UTC,
  // 08:29 in December is 07:29 UTC.
  const now = DateTime.fromISO(time, { zone: 'Europe/Berlin' }).toMillis();
  jest.spyOn(Date, 'now').mockReturnValue(now);
  expect(getIsDayTime()).toBe(isDay);
  jest.restoreAllMocks();
});
