/** @jest-environment node */
import { jamsAt, roadBlocksAt, streetsAt, streetsWithin } from '../traffic/messages';

/**
 * The offset is Berlin's winter time, which holds on this day, so the given hour is also the one
 * that the rush table is read for. It needs two digits.
 */
const at = (hour: string): number => Date.parse(`2026-03-03T${hour}:00:00+01:00`);

test('jams come with the rush hour, and the totals agree with the messages', () => {
  expect(jamsAt(at('02'))).toBeLessThan(10);
  expect(jamsAt(at('08'))).toBeGreaterThan(50);
  const messages = streetsAt(at('08')).flatMap((street) => street.messages);
  expect(messages.reduce((sum, { jamLength }) => sum + jamLength, 0)).toBe(jamsAt(at('08')));
  for (const { text, jamLength } of [...messages, ...roadBlocksAt(at('08'))]) {
    // Brackets and holes of the template must be gone, and no value may be missing.
    expect(text).not.toMatch(/[[\]{}]|undefined/);
    if (jamLength === 0) expect(text).not.toMatch(/Stau\b/);
  }
});

test('an area names its own roads only', () => {
  const ruhr = { south: 51.4, west: 6.7, north: 51.6, east: 7.6 };
  const names = streetsWithin(ruhr, at('08')).map(({ name }) => name);
  expect(names).toContain('A40');
  expect(names).not.toContain('A565');
  // No road has a point in this area, which gives an empty list and not an error.
  expect(streetsWithin({ south: 1, west: 1, north: 2, east: 2 }, at('08'))).toEqual([]);
});
