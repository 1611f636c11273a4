/*
 * Checks the conversions between points in time and the station's dates and clock times. Expected
 * times are written in UTC, so the results don't depend on the time zone of the machine.
 */
import {
  addDays,
  addMonth,
  countDays,
  readDateText,
  readStationTime,
  toClock,
  toDateText,
  toDay,
  toWeekdayText,
} from './stationTime';

const at = (text: string): number => Date.parse(text);

// Clocks change on 29 March and 25 October. In autumn 02:00 comes twice and the first is meant,
// 00:00Z; 03:00 is already winter time, 02:00Z.
test.each([
  ['2026-03-31T12:00', '2026-03-31T10:00Z'],
  ['2026-01-31T12:00:30', '2026-01-31T11:00:30Z'],
  ['2026-03-29', '2026-03-28T23:00Z'],
  ['2026-03-29T01:59', '2026-03-29T00:59Z'],
  ['2026-03-29T03:00', '2026-03-29T01:00Z'],
  ['2026-10-25T02:00', '2026-10-25T00:00Z'],
  ['2026-10-25T03:00', '2026-10-25T02:00Z'],
  ['2026-03-31T12:00+0500', '2026-03-31T07:00Z'],
  ['2026-03-31T12:00:00.000Z', '2026-03-31T12:00Z'],
])('%s by the station’s clock is %s', (text, time) => {
  expect(readStationTime(text)).toBe(at(time));
});

test('dates and times are in the station’s time zone', () => {
  // Two hours ahead in summer, the station is already in the next day, at 00:05.
  const time = at('2026-03-30T22:05Z');
  expect([toDay(time), toClock(time)]).toEqual(['2026-03-31', '00:05']);
  expect([toDateText(time), toDateText(time, true)]).toEqual(['31.03.2026', '31.03.26']);
  expect(toWeekdayText(toDay(time))).toBe('Di. 31.03.');
});

test('an invalid time gives an empty text', () => {
  // 1e20 is a finite number, but beyond the range of a Date.
  for (const none of [undefined, Number.NaN, 1e20, readStationTime('nie'), readStationTime()]) {
    expect([toDay(none), toClock(none), toDateText(none)]).toEqual(['', '', '']);
  }
  expect([toWeekdayText(''), addDays('', 1)]).toEqual(['', '']);
  for (const text of ['', 'bald', '1.3.2026', '31.06.2026', '01.13.2026']) {
    expect(readDateText(text)).toBe('');
  }
});

test('days and months are counted by the calendar', () => {
  expect(readDateText('31.03.2026')).toBe('2026-03-31');
  expect(addDays('2026-03-28', 2)).toBe('2026-03-30');
  // These midnights are 49 hours apart by the station's clock, yet two days are counted.
  expect(countDays('2026-10-24', '2026-10-26')).toBe(2);
  expect(addMonth(at('2026-01-31T11:00Z'))).toBe(at('2026-02-28T11:00Z'));
  // Noon stays noon: 11:00Z in winter time becomes 10:00Z in summer time.
  expect(addMonth(at('2026-03-05T11:00Z'))).toBe(at('2026-04-05T10:00Z'));
});
