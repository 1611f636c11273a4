import { renderHook } from '@testing-library/react';
import { type GestureResponderEvent } from 'react-native';
import { noteOpening, noteSliding, onSingleTap, useOwnTaps } from './secondTap';

const tap = (button: (event: GestureResponderEvent) => void, nativeEvent: object): void =>
  button({ nativeEvent } as GestureResponderEvent);

/** Phones count the time from another moment than the page. */
const onPhone = (time: number) => ({ timestamp: 1e9 + time, pageX: 200, pageY: 500 });

test.each([
  ['phones', (time: number) => ({ timestamp: time })],
  // They call every tap the first one.
  ['iPhones’ browsers', (time: number) => ({ timeStamp: time, detail: 1 })],
])('on %s the second tap of a double tap doesn’t press what has appeared there', (_name, at) => {
  const [open, close] = [jest.fn(), jest.fn()];
  tap(onSingleTap(open), { ...at(1000), pageX: 359, pageY: 46 });
  tap(onSingleTap(close), { ...at(1220), pageX: 363, pageY: 50 });
  expect([open, close].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  tap(onSingleTap(close), { ...at(1900), pageX: 359, pageY: 46 });
  tap(onSingleTap(open), { ...at(2000), pageX: 315, pageY: 46 });
  expect([open, close].map(({ mock }) => mock.calls.length)).toEqual([2, 1]);
});

test('a screen reader’s presses, which have no place, all count', () => {
  const press = jest.fn();
  tap(onSingleTap(press), {});
  tap(onSingleTap(press), {});
  expect(press).toHaveBeenCalledTimes(2);
});

test('a double tap presses twice the control that it began on, but no other one', () => {
  const [jump, subscribe] = [jest.fn(), jest.fn()];
  const createControl = (press: () => void) => renderHook(() => useOwnTaps(press)).result.current!;
  const [first, other] = [createControl(jump), createControl(subscribe)];
  tap(first, onPhone(5000));
  tap(first, onPhone(5200));
  tap(other, onPhone(5400));
  tap(other, onPhone(5600));
  expect([jump, subscribe].map(({ mock }) => mock.calls.length)).toEqual([2, 0]);
  tap(other, onPhone(6500));
  expect(subscribe).toHaveBeenCalledTimes(1);
});

test('what has opened ignores the finger that tapped again before it could be noticed', () => {
  const [open, close] = [jest.fn(), jest.fn()];
  const createControl = (press: () => void) => renderHook(() => useOwnTaps(press)).result.current!;
  const [opener, closer] = [createControl(open), createControl(close)];
  const openedAt = performance.now();
  const at = (time: number) => ({ timeStamp: openedAt + time, pageX: 359, pageY: 46 });
  tap(opener, at(-900));
  noteOpening();
  for (const time of [-300, 200]) tap(closer, at(time));
  expect([open, close].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  tap(closer, at(700));
  expect(close).toHaveBeenCalledTimes(1);
});

test('an option that slides past below a tapping finger isn’t chosen', () => {
  const [open, choose] = [jest.fn(), jest.fn()];
  const createControl = (press: () => void) => renderHook(() => useOwnTaps(press)).result.current!;
  const [opener, option] = [createControl(open), createControl(choose)];
  const start = performance.now();
  const at = (time: number) => ({ timeStamp: start + time, pageX: 310, pageY: 600 });
  tap(opener, at(-50));
  noteSliding(900);
  tap(option, at(950));
  expect(choose).not.toHaveBeenCalled();
  tap(option, at(1500));
  expect(choose).toHaveBeenCalledTimes(1);
});

test('a toggle takes part in both rules', () => {
  const play = jest.fn();
  const { result } = renderHook(() => useOwnTaps(onSingleTap(play)));
  tap(result.current!, onPhone(9000));
  tap(result.current!, onPhone(9200));
  expect(play).toHaveBeenCalledTimes(1);
});
