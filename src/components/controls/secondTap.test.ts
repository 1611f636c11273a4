import { renderHook } from '@testing-library/react';
import { type GestureResponderEvent } from 'react-native';
import { onSingleTap, useOwnTaps } from './secondTap';

const tap = (button: (event: GestureResponderEvent) => void, nativeEvent: object): void =>
  button({ nativeEvent } as GestureResponderEvent);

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
  const at = (timestamp: number) => ({ timestamp, pageX: 200, pageY: 500 });
  tap(first, at(5000));
  tap(first, at(5200));
  tap(other, at(5400));
  tap(other, at(5600));
  expect([jump, subscribe].map(({ mock }) => mock.calls.length)).toEqual([2, 0]);
  tap(other, at(6500));
  expect(subscribe).toHaveBeenCalledTimes(1);
});

test('a toggle takes part in both rules', () => {
  const play = jest.fn();
  const { result } = renderHook(() => useOwnTaps(onSingleTap(play)));
  tap(result.current!, { timestamp: 9000, pageX: 200, pageY: 500 });
  tap(result.current!, { timestamp: 9200, pageX: 200, pageY: 500 });
  expect(play).toHaveBeenCalledTimes(1);
});
