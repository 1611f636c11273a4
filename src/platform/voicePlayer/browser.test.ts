/*
 * Sends an audio element's events to the voice player by hand and checks what it tells its caller.
 */
import { createVoicePlayer } from './index';

test('the pause at the end isn’t reported as one, unlike a pause by the system', () => {
  const element = document.createElement('audio');
  jest.spyOn(globalThis, 'Audio').mockReturnValue(element);
  const told: (boolean | 'end')[] = [];
  createVoicePlayer('blob:take', {
    onPlaying: (isPlaying) => told.push(isPlaying),
    onEnded: () => told.push('end'),
    onFailure: () => undefined,
  });
  const send = (...names: string[]): void =>
    names.forEach((name) => element.dispatchEvent(new Event(name)));
  send('playing', 'pause', 'playing');
  // At the end of a recording `ended` is already true when `pause` comes, which sets this pause
  // apart from the first.
  jest.spyOn(element, 'ended', 'get').mockReturnValue(true);
  send('pause', 'ended');
  expect(told).toEqual([true, false, true, 'end']);
});
