/*
 * Plays many short random sessions against a fake audio player and a fake cast device, and
 * compares what sounds at the end with what the listener last wanted. Each press updates a simple
 * model of the wish and then calls the real player code, often while an earlier press is still
 * waiting for its answer. The seed fixes the choice of presses, pauses and answer times. The
 * player, store and cast device are shared by all sessions, so each one begins by resetting them.
 */
import type * as Timers from 'node:timers';
import { CDSStreamTypeEnum } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import {
  giveUpStart,
  pause,
  playTeaser,
  seekToTime,
  stop,
  togglePlay,
} from '@/player/playing/facade';
import { loadStreamToPlayer } from '@/player/playing/loadStream';
import { isStartAwaited } from '@/player/playing/playRequest';
import { trackStopsOnPause } from '@/player/predicates';
import {
  CurrentTrackObservable,
  GoogleCastState$,
  isWanted,
  PlayerIsLoadingObservable,
  PlayerProgress$,
  PlayerState$,
} from '@/player/subjects';
import { audioPlayer as player } from '@/player/testing/fakeAudioPlayer';
import { createPlayingCast } from '@/player/testing/playingCast';
import { answerLater } from '@/player/testing/slowAudio';
import { startPlayer } from '@/player/testing/startPlayer';
import { selectTrackFromHistory, updateHistory } from '@/store/slices/playerHistorySlice';
import { store } from '@/store/store';
import { registerGoogleCastSessionListeners } from './castSession';

jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));
jest.mock('@/platform/cast', () => jest.requireActual('@/player/testing/fakeCast'));

const EVENINGS = 250;
const PRESSES = 8;
const AUDIOS = ['a', 'b'];
const PAUSES_MS = [0, 10, 60, 150, 400, 1000, 4000];
const ANSWERS_MS = [0, 50, 500, 2000];

/** Always the same numbers for one seed. */
const createRandom = (seed: number) => {
  let state = seed;
  return <T>(choices: readonly T[]): T => {
    // The mask keeps the state at 31 bits and never negative, so the index can't be negative
    // either. The lowest bits of such a generator repeat quickly, hence the shift. Seed 1 gives
    // 1103527590, shifted 4310654; modulo the five presses that is 4, so the first press is
    // castDevice.
    state = (Math.imul(state, 1_103_515_245) + 12_345) & 0x7fffffff;
    return choices[(state >> 8) % choices.length] as T;
  };
};

/**
 * The real setImmediate, untouched by fake timers: it fires only once the pending promise
 * callbacks have run.
 */
const { setImmediate: afterAllPromises } = jest.requireActual<typeof Timers>('node:timers');

/** Much faster than Jest's own function, which waits for the real clock at each timer. */
const pass = async (milliseconds: number): Promise<void> => {
  let isOver = false;
  setTimeout(() => (isOver = true), milliseconds);
  while (!isOver) {
    // Promises settle before the clock moves, so a timer they set is in place before the next one
    // is chosen. Even a pause of 0 ms goes through this once.
    await new Promise<void>((resolve) => void afterAllPromises(resolve));
    jest.advanceTimersToNextTimer();
  }
  // Lets the work started by the last timer settle before the caller presses again or looks at the
  // result.
  await new Promise<void>((resolve) => void afterAllPromises(resolve));
};

let device: ReturnType<typeof createPlayingCast>;

beforeAll(async () => {
  await startPlayer();
  registerGoogleCastSessionListeners();
  device = createPlayingCast();
});

afterAll(() => {
  jest.useRealTimers();
  queryClient.clear();
});

/**
 * Counts on across all evenings; starting again at 0 would bring back addresses that were already
 * answered.
 */
let requests = 0;

/** A new address each time, because the answers are kept. */
const createAddress = (id: string, milliseconds: number): string => {
  const audioURL = `https://media.example/${id}.mp3`;
  player.media.set(audioURL, { duration: 3600 });
  requests += 1;
  const url = `https://meta.example/${requests}`;
  answerLater(url, milliseconds, audioURL);
  return url;
};

/**
 * Asks the phone and the cast device separately, so audio playing in both places shows up as two
 * ids.
 */
const getSounds = async (): Promise<(string | undefined)[]> => {
  const here = (await player.getState()) === 'playing' ? (await player.getTrack())?.id : undefined;
  return [here, device.getSound()].filter((id) => id !== undefined);
};

/** Presses at random, and returns what the listener wants in the end. */
const spendEvening = async (seed: number) => {
  const choose = createRandom(seed);
  const story: string[] = [];
  /** The id that should sound. `undefined`: whatever played before a start was given up. */
  let wish: string | null | undefined = null;
  // The start whose address is still on its way, and the time its answer is due.
  let awaited = { id: '', until: 0 };
  const places = new Map(AUDIOS.map((id) => [id, 0]));
  const want = (id: string, answerMs: number): void => {
    wish = id;
    awaited = { id, until: Date.now() + answerMs };
  };

  const presses = {
    card: () => {
      const [id, answerMs] = [choose(AUDIOS), choose(ANSWERS_MS)];
      // A second press on a card that is still loading gives the start up. With an answer due
      // after 2000 ms, pressing the same card 400 ms later sets the wish to undefined, not null,
      // as older audio may still be playing.
      if (awaited.id === id && Date.now() < awaited.until) wish = undefined;
      else if (isWanted(id)) wish = null;
      else want(id, answerMs);
      const url = createAddress(id, answerMs);
      const media = { mediaType: 'audio' as const, url, mediaDuration: '01:00:00' };
      return playTeaser({ uuid: id, containsMedia: { media } });
    },
    stream: () => {
      const answerMs = choose(ANSWERS_MS);
      // Stream tracks carry the stream type before their uuid, so stream s is known to the player
      // as live-s.
      if (isWanted('live-s')) {
        wish = null;
        return stop();
      }
      want('live-s', answerMs);
      const jsonpUrl = createAddress('s', answerMs);
      const stream = { uuid: 's', streamType: CDSStreamTypeEnum.Live, jsonpUrl };
      return loadStreamToPlayer(stream, { playAfterLoading: true });
    },
    playButton: () => {
      const track = CurrentTrackObservable.value;
      if (isStartAwaited()) {
        // Ends the waiting time, so that the next press on the same card isn't taken for giving up
        // once more.
        awaited.until = 0;
        wish = undefined;
        return giveUpStart();
      }
      if (!track) return undefined;
      awaited.until = 0;
      const isStart = !isWanted(track.id);
      wish = isStart ? track.id : null;
      const isFresh = isStart && trackStopsOnPause(track);
      return togglePlay(track, { resetTrack: isFresh, forceStart: isFresh });
    },
    seekBar: () => {
      const id = CurrentTrackObservable.value?.id ?? '';
      // Only the two audios have a place to remember; a stream, or a track of still unknown
      // length, is left alone.
      if (!places.has(id) || PlayerProgress$.value.duration === 0) return undefined;
      const place = choose([300, 900, 1500, 2100]);
      places.set(id, place);
      return seekToTime(place);
    },
    castDevice: () => (GoogleCastState$.value.connected ? device.leave() : device.connect()),
  };

  for (let press = 0; press < PRESSES; press += 1) {
    const name = choose(Object.keys(presses) as (keyof typeof presses)[]);
    const milliseconds = choose(PAUSES_MS);
    // Not awaited, so that the next press can interrupt this one. A rejection is dropped because
    // only the final state is judged.
    Promise.resolve(presses[name]()).catch(() => undefined);
    story.push(`${name} → ${wish}, ${milliseconds} ms`);
    await pass(milliseconds);
  }
  // Longer than the slowest answer of 2000 ms, so a start from the last press can finish.
  await pass(5000);
  return { story, wish, places };
};

test('whatever the listener presses, and when: the last wish sounds, in one place, as shown', async () => {
  for (let seed = 1; seed <= EVENINGS; seed += 1) {
    if (GoogleCastState$.value.connected) device.leave();
    await pause();
    await player.reset();
    CurrentTrackObservable.next(null);
    store.dispatch(updateHistory({ history: [] }));

    const { story, wish, places } = await spendEvening(seed);
    const evening = `${seed}: ${story.join('; ')}`;
    const sounds = await getSounds();
    const { isPlaying, isLoading } = PlayerState$.value;
    // After a start was given up, either silence or one sound is accepted; a second sound still
    // fails.
    const wanted = wish === undefined ? sounds.slice(0, 1) : [wish].filter((id) => id !== null);
    // An evening is shorter than a minute.
    const lostPlaces = [...places].filter(([id, place]) => {
      // No history entry counts as position 0. Eight pauses of at most 4 s and the final 5 s make
      // 37 s, so after a jump to 900 the kept position must lie between 900 and 960.
      const { position = 0 } = selectTrackFromHistory(store.getState(), id) ?? {};
      return position < place || position > place + 60;
    });
    // The story stands on both sides, so it never causes a failure but is printed with one, seed
    // included.
    expect({
      evening,
      sounds,
      shown: isPlaying ? [CurrentTrackObservable.value?.id] : [],
      isLoading: isLoading || PlayerIsLoadingObservable.value,
      lostPlaces,
    }).toEqual({ evening, sounds: wanted, shown: wanted, isLoading: false, lostPlaces: [] });
  }
});
