/*
 * Checks that the pause which blocks a second press starts when the first press has finished, not
 * when it began.
 */
import { pressSideBubble } from './pressSideBubble';

it('keeps a double tap from reaching the stream that moves under the finger', async () => {
  jest.useFakeTimers();
  const neighbour = jest.fn();
  const pressed = pressSideBubble(() => new Promise((resolve) => setTimeout(resolve, 2000)));
  await jest.advanceTimersByTimeAsync(2000);
  await pressed;

  // The 2000 ms press ended 300 ms ago, which still blocks; at 500 ms the next press passes.
  await jest.advanceTimersByTimeAsync(300);
  await pressSideBubble(neighbour);
  expect(neighbour).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(200);
  await pressSideBubble(neighbour);
  expect(neighbour).toHaveBeenCalledTimes(1);
});
