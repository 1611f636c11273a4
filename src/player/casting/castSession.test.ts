import { renderHook } from '@testing-library/react';
import { CDSStreamTypeEnum } from '@/api/model';
import { togglePlay } from '@/player/playing/facade';
import { GoogleCastState$, PlayerState$ } from '@/player/subjects';
import { audioPlayer as player } from '@/player/testing/fakeAudioPlayer';
import { cast as device } from '@/player/testing/fakeCast';
import { startPlayer } from '@/player/testing/startPlayer';
import { constructTrack } from '@/player/track';
import { useGoogleCastSession } from './castSession';

jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));
jest.mock('@/platform/cast', () => jest.requireActual('@/player/testing/fakeCast'));

afterEach(() => jest.useRealTimers());

const pass = () => jest.advanceTimersByTimeAsync(500);

test.each([CDSStreamTypeEnum.Live, CDSStreamTypeEnum.Ondemand])(
  'a device that ended the session while Android had closed the window leaves the phone in charge: %s',
  async (streamType) => {
    await startPlayer();
    const { unmount } = renderHook(useGoogleCastSession);
    await togglePlay(constructTrack({ id: 'a', url: 'https://media.example/a', streamType }));
    await pass();
    device.connect();
    await pass();
    device.report('playing');
    await pass();
    player.heard = [];

    unmount();
    device.disconnect();
    const nextWindow = renderHook(useGoogleCastSession);
    await pass();
    expect([GoogleCastState$.value.connected, PlayerState$.value.isPlaying]).toEqual([
      false,
      false,
    ]);
    expect(player.heard).toEqual([]);
    await togglePlay();
    await pass();
    expect(player.heard).toEqual(['a']);
    nextWindow.unmount();
  },
);
