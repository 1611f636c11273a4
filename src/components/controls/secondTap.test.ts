/*
 * Tests the hook that drops the second tap of a double tap, with invented times and places instead
 * of real touches. Each control is a hook of its own with a counting handler, yet a tap on one
 * affects the next tap on another, which is what most cases here are about.
 */
import { renderHook } from '@testing-library/react';
import { type GestureResponderEvent, Platform } from 'react-native';
import { noteOpening, useSingleTap } from './secondTap';

// Puts back the platform and the clock that the last test replaces.
afterEach(() => jest.restoreAllMocks());

const createControl = (canRepeat = false) => {
  const press = jest.fn();
  const { result } = renderHook(() => useSingleTap(press, canRepeat));
  const tap = (nativeEvent: object): void =>
    result.current!({ nativeEvent } as GestureResponderEvent);
  return { press, tap };
};

/** Phones count the time from another moment than the page. */
const onPhone = (time: number) => ({ timestamp: 1e9 + time, pageX: 200, pageY: 500 });

test.each([
  ['phones', (time: number) => ({ timestamp: time })],
  // They call every tap the first one.
  ['iPhones’ browsers', (time: number) => ({ timeStamp: time, detail: 1 })],
])('on %s the second tap of a double tap presses nothing, wherever it lands', (_name, at) => {
  // Each dropped tap extends the wait: 1440 is 440 ms after the first tap but only 220 after the
  // second, so it is dropped even on the other control. At 2000 just 100 ms have passed, but the
  // tap is 44 points away and counts.
  const [toggle, other] = [createControl(), createControl()];
  toggle.tap({ ...at(1000), pageX: 359, pageY: 46 });
  toggle.tap({ ...at(1220), pageX: 363, pageY: 50 });
  other.tap({ ...at(1440), pageX: 363, pageY: 50 });
  expect([toggle, other].map(({ press }) => press.mock.calls.length)).toEqual([1, 0]);
  toggle.tap({ ...at(1900), pageX: 359, pageY: 46 });
  other.tap({ ...at(2000), pageX: 315, pageY: 46 });
  expect([toggle, other].map(({ press }) => press.mock.calls.length)).toEqual([2, 1]);
});

test('a screen reader’s presses, which have no place, all count', () => {
  const { press, tap } = createControl();
  tap({});
  tap({});
  expect(press).toHaveBeenCalledTimes(2);
});

// Two taps 200 ms apart both count on `jump`. The run then moves to `other`, where 5400 and 5600
// are dropped although it can repeat, since the run began elsewhere; 6500 follows a pause of 900
// ms and counts.
test('quick taps all count on a control that can repeat, if they began there', () => {
  const [jump, other] = [createControl(true), createControl(true)];
  jump.tap(onPhone(5000));
  jump.tap(onPhone(5200));
  other.tap(onPhone(5400));
  other.tap(onPhone(5600));
  expect([jump, other].map(({ press }) => press.mock.calls.length)).toEqual([2, 0]);
  other.tap(onPhone(6500));
  expect(other.press).toHaveBeenCalledTimes(1);
});

test.each([
  ['web', 20_000, (time: number) => ({ timeStamp: time })],
  // There, only the moment at which the app hears of a tap can be compared.
  ['android', 40_000, (time: number) => ({ timestamp: 1e9 + time })],
] as const)(
  'on %s, what has opened ignores the finger that tapped again before it could be noticed',
  (system, start, at) => {
    jest.replaceProperty(Platform, 'OS', system);
    const now = jest.spyOn(performance, 'now');
    const [opener, closer] = [createControl(), createControl()];
    const tapAt = ({ tap }: typeof opener, time: number): void => {
      now.mockReturnValue(start + time);
      tap({ ...at(start + time), pageX: 359, pageY: 46 });
    };
    // The closer's first tap comes 5200 ms after the opener's, too late for a double tap, but 200
    // ms after the noted opening, so it is dropped. At 5700 the opening is 700 ms past.
    tapAt(opener, 0);
    // On a slow network it takes a while.
    now.mockReturnValue(start + 5000);
    noteOpening();
    tapAt(closer, 5200);
    expect([opener, closer].map(({ press }) => press.mock.calls.length)).toEqual([1, 0]);
    tapAt(closer, 5700);
    expect(closer.press).toHaveBeenCalledTimes(1);
  },
);
