/*
 * Renders teaser cards through `MediaTypeProvider` and checks which changes make a card draw again
 * and what a press on it does. Player subjects, the store and the query cache are the real
 * modules, fed directly by the tests, while navigation ends in a mocked `dispatch`. Timers are
 * fake, so updates that wait for a timer arrive only when `pass` moves the clock. The tests share
 * `dispatch` and the query cache, so what one test leaves there is visible to the next.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Profiler } from 'react';
import { type CDSDocument } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { onPage } from '@/api/testing/Frame';
import { CurrentTrackObservable, PlayerProgress$, PlayerState$ } from '@/player/subjects';
import { constructTrack } from '@/player/track';
import { updateHistory } from '@/store/slices/playerHistorySlice';
import { store } from '@/store/store';
import { MediaTypeProvider } from './MediaTypeProvider';

const dispatch = jest.fn();
/**
 * The page gets the mock as its navigation, so opening a page shows up as a dispatched action
 * instead of a real change of screen.
 */
const Frame = onPage({ dispatch, getState: () => undefined });

/**
 * The medium lasts ten minutes, which matches the 600 seconds used as the duration while playing
 * and the "10 Minuten" in the card's accessible name.
 */
const audio = (uuid: string): CDSDocument => ({
  uuid,
  mediaType: 'audio',
  title: `Titel ${uuid}`,
  programmeName: 'Magazin',
  containsMedia: { [uuid]: { mediaType: 'audio', mediaDuration: '00:10:00' } },
});

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

beforeAll(() => {
  jest.useFakeTimers();
  // With an infinite `staleTime`, the list of streams set below counts as fresh, so mounting a
  // card doesn't start a request for it.
  queryClient.setDefaultOptions({ queries: { staleTime: Infinity, retry: false } });
  queryClient.setQueryData(['stationStreamsQueryKey'], []);
});

afterAll(() => {
  jest.useRealTimers();
  queryClient.clear();
});

test('while an audio plays, only its own card is drawn anew', async () => {
  const draws: string[] = [];
  render(
    <Frame>
      {['a', 'b', 'c'].map((uuid) => (
        <Profiler key={uuid} id={uuid} onRender={(id) => draws.push(id)}>
          <MediaTypeProvider item={audio(uuid)} teaserType="teasernormal" />
        </Profiler>
      ))}
    </Frame>,
  );
  CurrentTrackObservable.next(constructTrack({ id: 'a', url: 'https://media.example/a' }));
  PlayerState$.next({ ...PlayerState$.value, isPlaying: true });
  await pass(1000);
  const playButtons = screen.getAllByRole('button', { name: /^(Abspielen|Pausieren)$/ });
  expect(playButtons.map((button) => button.getAttribute('aria-label'))).toEqual([
    'Pausieren',
    'Abspielen',
    'Abspielen',
  ]);
  // Emptied in place, because the `onRender` callbacks hold on to this array. Draws from mounting
  // and from the start of playback don't count; only those caused by progress do.
  draws.length = 0;
  for (let position = 1; position <= 20; position += 1) {
    PlayerProgress$.next({ position, duration: 600, connected: false });
    const entry = { id: 'a', progress: position / 600, duration: 600, position };
    act(() => void store.dispatch(updateHistory({ history: [{ ...entry, type: 'audio' }] })));
    await pass(500);
  }
  expect(draws).toContain('a');
  expect(draws).not.toContain('b');
  expect(draws).not.toContain('c');
});

test('a card follows its document, its row’s look and the station’s streams, and nothing else', async () => {
  let reads = 0;
  const stream: CDSDocument = {
    ...audio('s'),
    streamType: 'live',
    // A getter that counts its reads shows whether the card was drawn, since drawing it needs the
    // title.
    get title() {
      reads += 1;
      return 'Titel';
    },
  };
  const draw = (item: CDSDocument, teaserType: 'teasernormal' | 'teasernormalhighlight') => (
    <Frame>
      <MediaTypeProvider item={item} onPressTeaser={() => undefined} teaserType={teaserType} />
    </Frame>
  );
  const { rerender, container } = render(draw(stream, 'teasernormal'));
  expect(screen.queryByText('LIVE')).toBeNull();
  act(() => void queryClient.setQueryData(['stationStreamsQueryKey'], [{ uuid: 's' }]));
  await pass(1);
  expect(screen.queryByText('LIVE')).not.toBeNull();
  const before = container.innerHTML;
  reads = 0;
  // The document is the same object but `onPressTeaser` is a new function, which must not cause a
  // draw.
  rerender(draw(stream, 'teasernormal'));
  expect(reads).toBe(0);
  rerender(draw(stream, 'teasernormalhighlight'));
  expect(container.innerHTML).not.toBe(before);
  rerender(draw({ ...stream, title: 'Neuer Titel' }, 'teasernormal'));
  expect(screen.queryByText('Neuer Titel')).not.toBeNull();
});

test('keys and clicks open the page of an audio; its play button doesn’t', () => {
  const onPressTeaser = jest.fn();
  render(
    <Frame>
      <MediaTypeProvider
        index={2}
        item={audio('x')}
        itemLength={7}
        onPressTeaser={onPressTeaser}
        teaserType="teasernormal"
      />
    </Frame>,
  );
  const card = screen.getByRole('link', {
    name: 'Element 3 von 7, Audio Beitrag, MAGAZIN - Titel x - verbleibende Zeit 10 Minuten',
  });
  fireEvent.click(screen.getByRole('button', { name: 'Abspielen' }));
  expect(dispatch).not.toHaveBeenCalled();
  fireEvent.click(card);
  fireEvent.keyDown(card, { key: 'Enter' });
  // One call from the click and one from Enter; the earlier press on the play button added none.
  expect(dispatch).toHaveBeenCalledTimes(2);
  expect(dispatch).toHaveBeenCalledWith(
    expect.objectContaining({
      type: 'PUSH',
      payload: { name: 'AudioDetail', params: { itemUUID: 'x' } },
    }),
  );
  expect(onPressTeaser).toHaveBeenCalledWith(expect.objectContaining({ uuid: 'x' }), {
    trackingTitle: 'Titel x',
  });
});
