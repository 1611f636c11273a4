import { render } from '@testing-library/react';
import { Image } from './index.web';

/** Whether the browser has the picture already, as for one that is drawn a second time. */
const hold = (isHeld: boolean): void => {
  jest.spyOn(HTMLImageElement.prototype, 'complete', 'get').mockReturnValue(isHeld);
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
