/*
 * Drives the video layer from both ends: tests put an item into the store and send player events
 * through the props that a mock view has captured. Results are read from the store's item, the
 * mocked handle or spies on the orientation. Time is faked before the wrapper is rendered, so
 * closing delays and the sleep timer move only when a test advances them.
 */
import { act, render } from '@testing-library/react';
import { useImperativeHandle } from 'react';
import { CDSStreamTypeEnum } from '@/api/model';
import { Frame } from '@/api/testing/Frame';
import { deviceFacts } from '@/platform/deviceFacts';
import { orientation } from '@/platform/orientation';
import type { PlayerViewEvent, VideoPlayerViewProps } from '@/platform/video/types';
import { playAndResume } from '@/player/playing/facade';
import { resumeLostStream } from '@/player/playing/lostStream';
import { setSleeptimer } from '@/player/playing/sleeptimer';
import {
  CurrentTrackObservable,
  PlayerIsDisabledWifiObservable,
  TrackPlayerState$,
} from '@/player/subjects';
import { constructTrack } from '@/player/track';
import {
  selectHeadlessState,
  setHeadlessPlayerItem,
} from '@/store/slices/videoPlayerRegistrySlice';
import { store } from '@/store/store';
import { HeadlessVideoWrapper } from './HeadlessVideo';

let view: VideoPlayerViewProps | null = null;
const mockHandle = { play: jest.fn(), stop: jest.fn(), setFullscreen: jest.fn() };

/**
 * The name has to begin with "mock", in upper or lower case: Jest hoists jest.mock above the
 * imports and accepts only such outside variables in a factory.
 */
const MockView = (props: VideoPlayerViewProps) => {
  view = props;
  // Gives the component's ref the shared mock handle, so its calls to play, stop and setFullscreen
  // can be counted.
  useImperativeHandle(props.ref, () => mockHandle);
  return null;
};
jest.mock('@/player/playing/facade', () => ({
  playAndResume: jest.fn(),
  pause: async () => undefined,
  stop: async () => undefined,
}));
jest.mock('@/platform/video', () => ({
  ZnvPlayerView: (props: VideoPlayerViewProps) => <MockView {...props} />,
}));

const show = (uri: string): void =>
  act(
    () =>
      void store.dispatch(
        setHeadlessPlayerItem({ source: { uri }, metaData: { allowLandscape: true } }),
      ),
  );
/**
 * The payload travels as JSON text, since the component parses it before it reads a field.
 */
const send = (type: PlayerViewEvent['type'], payload: object): void =>
  act(() => view?.onPlayerEvent?.({ type, payload: JSON.stringify(payload) }));
const pass = (milliseconds: number): void => act(() => jest.advanceTimersByTime(milliseconds));
const shown = (): string | undefined => selectHeadlessState(store.getState())?.source?.uri;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // The store outlives a single test, so an item left open by the last one is removed before the
  // wrapper is rendered.
  store.dispatch(setHeadlessPlayerItem({}));
  render(<HeadlessVideoWrapper />, { wrapper: Frame });
});

afterEach(() => jest.useRealTimers());

// The first error would close the layer at 1000 ms. The good video arrives at 500 ms and cancels
// that, so it is still open at 2500 ms. An uncritical error starts no timer; the critical one at
// the end closes after exactly 1000 ms.
test('a broken video closes after its message, but not the one opened meanwhile', () => {
  show('https://a/broken.mp4');
  send('Player.EVENT_ERROR', { isCritical: true });
  pass(500);
  show('https://a/good.mp4');
  pass(2000);
  expect(shown()).toBe('https://a/good.mp4');
  send('Player.EVENT_ERROR', { isCritical: false });
  pass(2000);
  expect(shown()).toBe('https://a/good.mp4');
  send('Player.EVENT_ERROR', { isCritical: true });
  pass(1000);
  expect(shown()).toBeUndefined();
});

test('the phone turns with a wide video and stands upright again afterwards', () => {
  jest.spyOn(deviceFacts, 'isTablet').mockReturnValue(false);
  const unlock = jest.spyOn(orientation, 'unlock');
  const lock = jest.spyOn(orientation, 'lockPortrait');
  show('https://a/wide.mp4');
  expect(unlock).toHaveBeenCalledTimes(1);
  expect(lock).not.toHaveBeenCalled();
  send('Player.TOGGLE_FULLSCREEN', { fullscreen: false });
  expect(shown()).toBeUndefined();
  // Closing unmounts the player, and the cleanup of its orientation effect makes this single call.
  expect(lock).toHaveBeenCalledTimes(1);
});

test('a tablet turns with its videos as its listener has set it', () => {
  jest.spyOn(deviceFacts, 'isTablet').mockReturnValue(true);
  const changes = [jest.spyOn(orientation, 'unlock'), jest.spyOn(orientation, 'lockPortrait')];
  show('https://a/wide.mp4');
  send('Player.TOGGLE_FULLSCREEN', { fullscreen: false });
  for (const change of changes) expect(change).not.toHaveBeenCalled();
});

test('the sleep timer pauses a video too', () => {
  setSleeptimer(300);
  show('https://a/long.mp4');
  // The timer takes seconds: 300 s are 300,000 ms, so one millisecond earlier nothing may have
  // stopped.
  pass(299_999);
  expect(mockHandle.stop).not.toHaveBeenCalled();
  pass(1);
  expect(mockHandle.stop).toHaveBeenCalledTimes(1);
  // Falling asleep stops playback but leaves the item in the store, so the layer stays open.
  expect(shown()).toBe('https://a/long.mp4');
});

test('a video of the next morning plays on when the sleeping phone’s timer comes late', () => {
  setSleeptimer(300);
  // Moves the clock by eight hours without firing timers, as if the phone had slept. The timer
  // then fires after the video was opened, though its end lies hours before.
  jest.setSystemTime(Date.now() + 8 * 3_600_000);
  show('https://a/morning.mp4');
  pass(300_000);
  expect(mockHandle.stop).not.toHaveBeenCalled();
});

test('"only on Wi-Fi" ends and opens no video that would be streamed', () => {
  const change = (isDisabled: boolean): void =>
    act(() => PlayerIsDisabledWifiObservable.next(isDisabled));
  const own = 'file:///documents/own.mp4';
  show('https://a/long.mp4');
  change(true);
  expect(shown()).toBeUndefined();
  show('https://a/long.mp4');
  expect(shown()).toBeUndefined();
  show(own);
  expect(shown()).toBe(own);
  // Later tests share this observable, so the restriction has to be lifted again.
  change(false);
});

test('radio that has broken off before a video doesn’t come back after it', async () => {
  const streamType = CDSStreamTypeEnum.Live;
  CurrentTrackObservable.next(constructTrack({ url: 'https://a/1', streamType }));
  TrackPlayerState$.next({ state: 'playing' });
  // An error straight after playing is what marks the stream as lost; opening the video must make
  // the player forget it.
  TrackPlayerState$.next({ state: 'error' });
  show('https://a/short.mp4');
  act(() => void store.dispatch(setHeadlessPlayerItem({})));
  await resumeLostStream();
  expect(playAndResume).not.toHaveBeenCalled();
});
