/*
 * Checks when a focused field counts as having a keyboard.
 */
import { keyboard } from './index.web';

test.each([
  ['the keyboard covers the page', { height: 400, scale: 1 }, true],
  ['the listener has zoomed in', { height: 480, scale: 1.6 }, false],
  ['both', { height: 250, scale: 1.6 }, true],
  ['the browser shows its toolbar', { height: 700, scale: 1 }, false],
])('%s', (_name, visualViewport, isVisible) => {
  // Covered are 768 - 400 = 368, 768 - 480 * 1.6 = 0, 768 - 250 * 1.6 = 368 and 768 - 700 = 68; at
  // least 120 are needed.
  Object.assign(globalThis, { innerHeight: 768, visualViewport });
  const field = document.body.appendChild(document.createElement('input'));
  field.focus();
  expect(keyboard.getState().visible).toBe(isVisible);
  field.blur();
  expect(keyboard.getState().visible).toBe(false);
});
