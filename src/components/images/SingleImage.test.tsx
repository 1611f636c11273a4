/*
 * Lets a picture fail and checks that it gets its address back after ten seconds.
 */
import { act, fireEvent, render } from '@testing-library/react';
import { SingleImage } from './SingleImage';

test('a picture lost to a fault of its server comes back, in the room that it has kept', () => {
  jest.useFakeTimers();
  const { container } = render(<SingleImage source="https://x.example/a.jpg" />);
  const picture = container.querySelector('img')!;
  fireEvent.error(picture);
  // The element stays and loses only its address, which keeps its room on the page.
  expect(picture.getAttribute('src')).toBeNull();
  act(() => jest.advanceTimersByTime(10_000));
  expect(picture.src).toBe('https://x.example/a.jpg');
});
