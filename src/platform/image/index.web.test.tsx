/*
 * Renders the web picture with a faked loading state and checks the opacity right after mounting,
 * before any load event.
 */
import { render } from '@testing-library/react';
import { Image } from './index.web';

/** Simulates whether the browser has already cached the picture. */
const hold = (isHeld: boolean): void => {
  jest.spyOn(HTMLImageElement.prototype, 'complete', 'get').mockReturnValue(isHeld);
  // The component needs both values: `complete` is also true for a broken picture, whose width is
  // 0.
  jest.spyOn(HTMLImageElement.prototype, 'naturalWidth', 'get').mockReturnValue(isHeld ? 300 : 0);
};

test.each([
  [true, '1'],
  [false, '0'],
])('a picture that the browser holds (%s) needs no fading in', (isHeld, opacity) => {
  hold(isHeld);
  const { container } = render(<Image source="https://x.example/a.jpg" transition={200} />);
  expect(container.querySelector('img')?.style.opacity).toBe(opacity);
});
