import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { CDSStreamTypeEnum } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { Frame } from '@/api/testing/Frame';
import { type ActionSheetProps } from '@/components/sheets/NewActionSheetTemplate';
import { giveUpStart } from '@/player/playing/facade';
import { loadStreamToPlayer } from '@/player/playing/loadStream';
import { CurrentTrackObservable, PlayerState$ } from '@/player/subjects';
import { answerLater } from '@/player/testing/slowAudio';
import { startPlayer } from '@/player/testing/startPlayer';
import { setHasRegionalStream, setSelectedStreamUuid } from '@/store/slices/stationStreamsSlice';
import { store } from '@/store/store';
import { type ActionSheetHandle, NewActionSheetStreams } from './NewActionSheetStreams';

jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));
jest.mock('@/components/sheets/ActionSheet', () => ({
  NewActionSheet: ({ actionGroups }: ActionSheetProps) =>
    Object.values(actionGroups)
      .flat()
      .map(({ id, label, handle }) => (
        <button key={id} onClick={() => void handle()}>
          {label}
        </button>
      )),
}));

afterAll(() => {
  jest.useRealTimers();
  queryClient.clear();
});

test('the chosen region is the next to play, also if its first start was given up', async () => {
  const streams = ['north', 'south'].map((uuid) => ({
    uuid,
    streamType: CDSStreamTypeEnum.Live,
    teaser: { title: uuid },
    jsonpUrl: `https://meta.example/${uuid}`,
  }));
  await startPlayer(streams);
  answerLater(streams[0]!.jsonpUrl, 0, 'https://media.example/north');
  answerLater(streams[1]!.jsonpUrl, 3000, 'https://media.example/south');
  store.dispatch(setHasRegionalStream(true));
  store.dispatch(setSelectedStreamUuid('north'));
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
  void loadStreamToPlayer(streams[0]);
  await pass(100);
  expect(CurrentTrackObservable.value?.id).toBe('live-north');

  const sheet = createRef<ActionSheetHandle>();
  render(<NewActionSheetStreams newRef={sheet} playAfterSelection />, { wrapper: Frame });
  fireEvent.click(screen.getByText('south'));
  await pass(1000);
  void giveUpStart();
  await pass(3000);
  expect([CurrentTrackObservable.value?.id, PlayerState$.value.isPlaying]).toEqual([
    'live-south',
    false,
  ]);
});
