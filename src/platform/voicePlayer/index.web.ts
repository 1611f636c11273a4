/*
 * Plays a recording in the browser through one audio element that is created with the player. The
 * address is looked up at once, and `play` waits for that lookup before it starts the element.
 * Element events then drive the callbacks, while the media controls are borrowed during playback
 * and handed back on a pause, at the end, on an error and on release.
 */
import { lendControls } from '../audio/mediaSession';
import type { AudioCapability } from '../audio/types';
import { files } from '../files';
import { allowSound } from '../shared/allowSound';
import type { CreateVoicePlayer } from './types';

const toError = (error: unknown): Error =>
  error instanceof Error ? error : new Error('The recording cannot be played');

export const createVoicePlayer: CreateVoicePlayer = (source, events) => {
  const { onPlaying, onEnded, onFailure } = events;
  const element = new Audio();
  let isReleased = false;
  let returnControls = (): void => undefined;
  const remote = (name: AudioCapability): void => {
    // A refused start is swallowed here, because no caller waits for a press on the controls.
    if (name === 'play') element.play().catch(() => undefined);
    else element.pause();
  };
  element.preload = 'metadata';
  for (const event of ['playing', 'pause']) {
    element.addEventListener(event, () => {
      // Browsers also pause at the end.
      if (!isReleased && !element.ended) onPlaying(event === 'playing');
    });
  }
  element.addEventListener('playing', () => {
    if (!isReleased) returnControls = lendControls(null, remote);
  });
  element.addEventListener('ended', () => {
    returnControls();
    onEnded();
  });
  element.addEventListener('error', () => {
    returnControls();
    if (!isReleased) onFailure(new Error(element.error?.message || 'The recording is missing'));
  });
  const ready = files.resolve(source).then((address) => {
    if (!isReleased) element.src = address;
  });
  // A failed lookup is reported here even if `play` is never called; a waiting `play` rejects with
  // the same error.
  ready.catch((error: unknown) => (isReleased ? undefined : onFailure(toError(error))));
  return {
    play: async () => {
      // Has to come before the first `await`, while the call still belongs to the listener's
      // click.
      allowSound(element);
      await ready;
      await element.play();
    },
    pause: () => {
      element.pause();
      // "Play" would start it again, even behind another page or into a recording.
      returnControls();
    },
    getPosition: () => element.currentTime * 1000,
    getDuration: () =>
      // Some browsers create recordings without a duration.
      Number.isFinite(element.duration) ? element.duration * 1000 : undefined,
    release: () => {
      isReleased = true;
      returnControls();
      element.pause();
      // Without a source, `load` resets the element, so that it drops the recording and stops
      // fetching it.
      element.removeAttribute('src');
      element.load();
    },
  };
};
