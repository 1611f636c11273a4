/*
 * Checks the spoken forms of times, dates and durations, the results for a missing text or
 * element, and the rule that a later focus offer cancels an earlier one. The focus test uses fake
 * timers and real DOM buttons, whose focus events are recorded.
 */
import { DateTime } from 'luxon';
import {
  escapeQuotes,
  getA11yText,
  offerFocus,
  readDate,
  readDurationHumanize,
  readTime,
  setAccessibilityFocus,
} from './utils';

test('times, dates and durations as they are spoken', () => {
  expect(readTime('14:05:33')).toBe('14 Uhr 05');
  // `setZone` keeps the offset of +01:00. In UTC the same instant is still 28 February, 23:30.
  expect(readDate(DateTime.fromISO('2026-03-01T00:30+01:00', { setZone: true }))).toBe(
    '01.03.2026',
  );
  // 3,725 seconds are 3,600 + 2 × 60 + 5.
  expect(readDurationHumanize(3_725_000)).toBe('1 Stunde, 2 Minuten, 5 Sekunden');
  expect(readDurationHumanize(0)).toBe('0 Sekunden');
  expect(escapeQuotes('a&quot;b&quot;')).toBe('ab&quot;');
});

test('a missing text is named, and a missing element takes no focus', () => {
  expect(getA11yText({ screenName: 'noScreen', name: 'x', data: { a: 1 } })).toBe(
    'Beschreibung fehlt',
  );
  expect(setAccessibilityFocus(null)).toBe(false);
});

test('of two places that are offered to the focus, only the latest gets it', () => {
  jest.useFakeTimers();
  const focused: string[] = [];
  const addButton = (name: string): HTMLElement => {
    const button = document.body.appendChild(document.createElement('button'));
    button.addEventListener('focus', () => focused.push(name));
    return button;
  };
  const [close, headline] = [addButton('close'), addButton('headline')];
  offerFocus(() => close);
  // Less than the 300 ms that `focusSoon` waits by default, so the first offer is still pending
  // when the second withdraws it.
  jest.advanceTimersByTime(250);
  offerFocus(() => headline);
  jest.runAllTimers();
  expect(focused).toEqual(['headline']);
});
