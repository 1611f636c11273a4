/*
 * Checks that both functions swallow just the click that belongs to a finished gesture. The
 * listeners sit on the window, so each test must also end the blocking it has started.
 */
import { ignoreClick, ignoreRelease } from './ignoreClick.web';

test('the click that ends a drag presses nothing, but the next tap counts, however soon it comes', () => {
  jest.useFakeTimers();
  const press = jest.fn();
  const button = document.body.appendChild(document.createElement('button'));
  button.addEventListener('click', press);

  ignoreClick();
  button.click();
  expect(press).not.toHaveBeenCalled();
  // Runs the timer that removes the blocking.
  jest.runAllTimers();
  button.click();
  expect(press).toHaveBeenCalledTimes(1);

  ignoreClick();
  // The timer is still pending here, so only this touch can lift the blocking.
  button.dispatchEvent(new Event('touchstart', { bubbles: true }));
  button.click();
  expect(press).toHaveBeenCalledTimes(2);
});

test.each([
  ['the finger that still held when a sheet opened presses nothing there', 1, 0],
  ['a key or a screen reader does, if the browser has made no click of that finger', 0, 1],
])('%s', (_name, detail, presses) => {
  const press = jest.fn();
  const option = document.body.appendChild(document.createElement('button'));
  option.addEventListener('click', press);
  ignoreRelease();
  option.dispatchEvent(new Event('pointerup', { bubbles: true }));
  // `detail` is 0 for a click without a pointer, such as one from a key.
  option.dispatchEvent(new MouseEvent('click', { bubbles: true, detail }));
  expect(press).toHaveBeenCalledTimes(presses);
  // Aborts the window's listeners, which would otherwise stay for the next case.
  option.dispatchEvent(new Event('pointerdown', { bubbles: true }));
});
