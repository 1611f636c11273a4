import { type GestureResponderEvent } from 'react-native';
import { onSingleTap } from './onSingleTap';

const tap = (button: (event: GestureResponderEvent) => void, nativeEvent: object): void =>
  button({ nativeEvent } as GestureResponderEvent);

test('on phones the second tap of a double tap doesn’t press what has appeared there', () => {
  const [open, close] = [jest.fn(), jest.fn()];
  tap(onSingleTap(open), { timestamp: 1000, pageX: 359, pageY: 46 });
  tap(onSingleTap(close), { timestamp: 1220, pageX: 363, pageY: 50 });
  expect([open, close].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  tap(onSingleTap(close), { timestamp: 1900, pageX: 359, pageY: 46 });
  tap(onSingleTap(open), { timestamp: 2000, pageX: 315, pageY: 46 });
  expect([open, close].map(({ mock }) => mock.calls.length)).toEqual([2, 1]);
});

test('a screen reader’s presses, which have no place, all count', () => {
  const press = jest.fn();
  tap(onSingleTap(press), {});
  tap(onSingleTap(press), {});
  expect(press).toHaveBeenCalledTimes(2);
});
