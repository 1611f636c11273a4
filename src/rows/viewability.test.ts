/*
 * Checks with fake timers that createViewability reports items only after 700 ms of staying
 * visible, and nothing once stopped.
 */
import { createViewability } from './viewability';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('counts an item as seen once it has stayed long enough', () => {
  const onChange = jest.fn();
  const watcher = createViewability(700, onChange);
  watcher.update(['a', 'b']);
  jest.advanceTimersByTime(400);
  watcher.update(['b', 'c']);
  jest.advanceTimersByTime(300);
  // b has now been visible for 700 ms, while a left at 400 and c has only 300, so b alone is
  // reported.
  expect(onChange.mock.calls).toEqual([[['b']]]);
  jest.advanceTimersByTime(400);
  expect(onChange).toHaveBeenLastCalledWith(['b', 'c']);
  watcher.update(['c']);
  jest.advanceTimersByTime(700);
  expect(onChange).toHaveBeenLastCalledWith(['c']);
});

it('says nothing after its list has gone', () => {
  const onChange = jest.fn();
  const watcher = createViewability(700, onChange);
  watcher.update(['a']);
  watcher.stop();
  jest.advanceTimersByTime(1000);
  expect(onChange).not.toHaveBeenCalled();
});
