/*
 * Checks with a stubbed audio element that pausing keeps the position and that playing again
 * continues from it.
 */
import { act, renderHook } from '@testing-library/react';
import { useAudio } from './useAudio';

test('after a pause the time goes on where it was', async () => {
  // A real element keeps `currentTime` writable, while the stubbed methods avoid playback, which
  // the test's DOM lacks.
  const element = Object.assign(document.createElement('audio'), {
    play: async () => undefined,
    pause: () => undefined,
    load: () => undefined,
  });
  jest.spyOn(globalThis, 'Audio').mockReturnValue(element);
  const { result } = renderHook(() => useAudio(6000, {}));
  const toggle = () => act(async () => result.current.togglePlay());
  await act(() => result.current.preparePlayer('https://studio.example/word.m4a'));
  await toggle();
  expect(result.current).toMatchObject({ isPlaying: true, currentTime: 0 });
  // The element counts in seconds, the hook in milliseconds, so 3 is expected as 3000.
  element.currentTime = 3;
  await toggle();
  await toggle();
  expect(result.current).toMatchObject({ isPlaying: true, currentTime: 3000 });
});
