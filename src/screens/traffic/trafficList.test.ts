/*
 * Checks the pure functions behind the traffic list: counting chips, building rows, removing
 * markup and formatting times.
 */
import { type TrafficMessage } from '@radio/traffic';
import { Settings } from 'luxon';
import { getDateTime } from '@/config/stationDate';
import { stripTags } from './stripTags';
import { countChips } from './trafficFilters';
import { getTrafficRows } from './trafficRows';

/**
 * The copies are one and the same object, which is enough for counting.
 */
const repeat = (count: number, message: TrafficMessage): TrafficMessage[] =>
  Array.from({ length: count }, () => message);

const street = (identifier: string, messages: TrafficMessage[] = []) => ({
  identifier,
  name: identifier,
  messages,
});

it('orders the chips by their counts, equal ones as in the table', () => {
  const messages = [
    ...repeat(3, { roadWorks: true, jamLength: 2 }),
    ...repeat(2, { roadWorks: true }),
    ...repeat(3, { isAccidentMessage: true }),
    // A message without a length is no traffic jam.
    {},
  ];
  // All messages: 3 + 2 + 3 + 1 = 9; road works: 3 + 2 = 5. Jams and accidents tie at 3, so the
  // stable sort leaves them in the order of `trafficFilters`.
  expect(countChips([street('A1', messages)])).toEqual([
    { filter: 'allMessages', count: 9 },
    { filter: 'roadWorks', count: 5 },
    { filter: 'jamLength', count: 3 },
    { filter: 'isAccidentMessage', count: 3 },
  ]);
  // Without messages even the chip for all messages has the count 0 and is dropped.
  expect(countChips([street('A1')])).toEqual([]);
});

it('shows the messages of the open street, as long as it keeps its place', () => {
  const streets = [street('A1', [{}]), street('A2', [{}, {}])];
  const countRows = (list: typeof streets): number =>
    getTrafficRows(list, 'details-A2-trigger-1').length;
  // Two street rows and the two messages of A2. In the reversed list A2 has index 0, its key ends
  // in 0 instead of 1, and both streets are closed.
  expect(countRows(streets)).toBe(4);
  expect(countRows([...streets].reverse())).toBe(2);
  // The service also lists roads without messages.
  expect(countRows([...streets, street('A3')])).toBe(5);
});

// The last case needs the tags removed before the characters are decoded: otherwise `< 4` would be
// cut off as an unclosed tag.
it.each([
  ['Stau <b>hier</b><br/>Achtung', 'Stau hier Achtung'],
  ['Stau <b', 'Stau'],
  ['1 &amp; 2 &lt; 4', '1 & 2 < 4'],
])('reads %j without its markup', (text, plain) => expect(stripTags(text)).toBe(plain));

it.each([
  ['2024-12-17T17:00:00Z', '17.12.2024 18:00'],
  ['2024-03-31T01:00:00Z', '31.03.2024 03:00'],
])('tells the time of %s as in Berlin, also on a Persian phone', (time, text) => {
  Settings.defaultLocale = 'fa';
  expect(getDateTime(Date.parse(time))).toBe(text);
});
