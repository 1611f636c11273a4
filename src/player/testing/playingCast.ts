/*
 * Plays the cast device for tests by putting its own commands on the fake client. Each command
 * travels as a delayed message, changes the device's state, and the change goes back to the app as
 * a second delayed message. The position isn't ticked but worked out from the clock when it is
 * asked for.
 */
import type { CastLoadRequest, CastPlayerState } from '@/platform/cast/types';
import { cast } from './fakeCast';

/** How long each message to or from the device takes. */
const MESSAGE_MS = 40;
const LOAD_MS = 100;

/** Lets the fake cast device play by the test's clock, and report what it does. */
export const createPlayingCast = () => {
  let request: CastLoadRequest | undefined;
  let state: CastPlayerState = 'idle';
  // Seconds, and the clock time when they were right: 10 set 2500 ms ago reads 12.5 while playing.
  let place = { position: 0, at: 0 };
  let isWanted = false;
  let loading: ReturnType<typeof setTimeout> | undefined;
  let session = 0;

  /** Messages get lost when the session ends. */
  const send = (step: () => void): Promise<void> => {
    const sentIn = session;
    return new Promise((resolve) => {
      setTimeout(() => {
        // A lost message never settles its promise, so awaiting one would hang.
        if (sentIn !== session) return;
        step();
        resolve();
      }, MESSAGE_MS);
    });
  };

  const getPosition = (): number =>
    place.position + (state === 'playing' ? (Date.now() - place.at) / 1000 : 0);

  // The default position is read before `place` and `state` are overwritten, while both still
  // match.
  const change = (next: CastPlayerState, position = getPosition()): void => {
    place = { position, at: Date.now() };
    state = next;
    const sent = request;
    void send(() => cast.report(next, position, sent));
  };

  const load = (next: CastLoadRequest): void => {
    request = next;
    isWanted = true;
    clearTimeout(loading);
    // `isWanted` is read when loading is done, so a pause sent meanwhile ends in "paused".
    loading = setTimeout(() => change(isWanted ? 'playing' : 'paused'), LOAD_MS);
    change('loading', next.startTime ?? 0);
  };

  const pause = (): void => {
    isWanted = false;
    if (state === 'playing') change('paused');
  };

  const stop = (): void => {
    clearTimeout(loading);
    change('idle');
  };

  Object.assign(cast.session.client, {
    loadMedia: (next: CastLoadRequest) => send(() => load(next)),
    pause: () => send(pause),
    stop: () => send(stop),
    seek: (seconds: number) => send(() => change(state, seconds)),
    getStreamPosition: async () => getPosition(),
  });

  return {
    connect: (): void => cast.connect(),
    leave: (): void => {
      stop();
      // Comes after `stop`, whose own "idle" report is thereby lost too.
      session += 1;
      cast.disconnect();
    },
    /** The id of what is heard there. */
    getSound: (): string | undefined =>
      state === 'playing' ? request?.mediaInfo.contentId : undefined,
  };
};
