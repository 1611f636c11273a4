/*
 * Checks what becomes of a chosen region when something comes between the press and the start of
 * its stream. The player's loading code and the store take part, while the audio player and the
 * sheet are replaced by simple ones. Most cases begin with chooseSouth, which stops one second
 * after the press, and then step in while the stream is still loading.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { CDSStreamTypeEnum } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { Frame } from '@/api/testing/Frame';
import { type ActionSheetProps } from '@/components/sheets/NewActionSheetTemplate';
import { giveUpStart, playTeaser } from '@/player/playing/facade';
import { loadStreamToPlayer } from '@/player/playing/loadStream';
import { CurrentTrackObservable, PlayerState$ } from '@/player/subjects';
import { answerLater, createSlowAudio } from '@/player/testing/slowAudio';
import { startPlayer } from '@/player/testing/startPlayer';
import { SnackbarObservable } from '@/signals/snackbar';
import { setHasRegionalStream, setSelectedStreamUuid } from '@/store/slices/stationStreamsSlice';
import { store } from '@/store/store';
import { type ActionSheetHandle, NewActionSheetStreams } from './NewActionSheetStreams';

// Jest lifts these calls above the imports, so the factory has to load its module itself.
jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));
// The choices are drawn even while the sheet is closed. Only "Abbrechen" depends on isVisible, so
// its presence shows that the sheet is open.
jest.mock('@/components/sheets/ActionSheet', () => ({
  NewActionSheet: ({ actionGroups, isVisible, closeModal }: ActionSheetProps) => (
    <>
      {Object.values(actionGroups)
        .flat()
        .map(({ id, label, handle }) => (
          <button key={id} onClick={() => void handle()}>
            {label}
          </button>
        ))}
      {isVisible ? <button onClick={closeModal}>Abbrechen</button> : null}
    </>
  ),
}));

// The query client is shared by the tests, and what it has cached would outlive each of them.
afterEach(() => {
  jest.useRealTimers();
  queryClient.clear();
});

const STREAMS = ['north', 'south'].map((uuid) => ({
  uuid,
  streamType: CDSStreamTypeEnum.Live,
  teaser: { title: uuid },
  jsonpUrl: `https://meta.example/${uuid}`,
}));

/**
 * Runs the timers that fall due and the promises between them; act has React apply the changes
 * before the next check.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

const getPlayer = () => [CurrentTrackObservable.value?.id, PlayerState$.value.isPlaying];

/** Chooses the other region, whose stream takes three seconds to start. */
const chooseSouth = async () => {
  await startPlayer(STREAMS);
  answerLater(STREAMS[0]!.jsonpUrl, 0, 'https://media.example/north');
  answerLater(STREAMS[1]!.jsonpUrl, 3000, 'https://media.example/south');
  store.dispatch(setHasRegionalStream(true));
  store.dispatch(setSelectedStreamUuid('north'));
  // North is loaded without being started, so it is the current track but not playing.
  void loadStreamToPlayer(STREAMS[0]);
  await pass(100);
  expect(getPlayer()).toEqual(['live-north', false]);

  const sheet = createRef<ActionSheetHandle>();
  render(<NewActionSheetStreams newRef={sheet} playAfterSelection />, { wrapper: Frame });
  act(() => sheet.current?.show());
  fireEvent.click(screen.getByText('south'));
  await pass(1000);
  return sheet;
};

test('the chosen region is the next to play, also if its first start was given up', async () => {
  await chooseSouth();
  // South still needs about two seconds here. It must become the current track all the same, but
  // stay silent.
  void giveUpStart();
  await pass(3000);
  expect(getPlayer()).toEqual(['live-south', false]);
});

test('a sheet that is opened again while the chosen region loads stays open', async () => {
  const sheet = await chooseSouth();
  // Closing withdraws the choice from the sheet, not from the player: south still starts, but its
  // end must not close the sheet opened since.
  fireEvent.click(screen.getByText('Abbrechen'));
  act(() => sheet.current?.show());
  await pass(3000);
  expect(getPlayer()).toEqual(['live-south', true]);
  expect(screen.queryByText('Abbrechen')).not.toBeNull();
});

test('without regions to choose from, the listener is told why nothing opens', () => {
  const sheet = createRef<ActionSheetHandle>();
  render(<NewActionSheetStreams newRef={sheet} playAfterSelection />, { wrapper: Frame });
  act(() => sheet.current?.show());
  expect(SnackbarObservable.value.title).toContain('Livestream ist gerade nicht erreichbar');
});

test('an audio that is started instead of the chosen region stays the current one', async () => {
  await chooseSouth();
  // Marks the list as old without fetching it, so that the fetch below really runs its function.
  const queryKey = ['stationStreamsQueryKey'];
  // The station's list is old, and fetched again.
  await queryClient.invalidateQueries({ queryKey, refetchType: 'none' });
  void queryClient.fetchQuery({
    queryKey,
    // setTimeout hands its third argument to resolve, so the list arrives after one second.
    queryFn: () => new Promise((resolve) => setTimeout(resolve, 1000, STREAMS)),
  });
  void playTeaser(createSlowAudio('episode', 500));
  // Long enough for both late answers, the list's and south's, to arrive and do their harm if they
  // could.
  await pass(5000);
  expect(getPlayer()).toEqual(['episode', true]);
});
