/*
 * Feeds made-up touch events to wrapped handlers and counts which presses get through; the last
 * tap is remembered between handlers and also between tests.
 */
import { type GestureResponderEvent } from 'react-native';
import { onSingleTap } from './onSingleTap';

const tap = (button: (event: GestureResponderEvent) => void, nativeEvent: object): void =>
  button({ nativeEvent } as GestureResponderEvent);

test.each([
  ['phones', (time: number) => ({ timestamp: time })],
  // They call every tap the first one.
  ['iPhones’ browsers', (time: number) => ({ timeStamp: time, detail: 1 })],
])('on %s the second tap of a double tap doesn’t press what has appeared there', (_name, at) => {
  // The tap at 1220 is 220 ms and about 6 points from the first, so it is dropped. The one at 1900
  // comes 680 ms later and counts; the one at 2000 counts because it is 44 points away.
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
