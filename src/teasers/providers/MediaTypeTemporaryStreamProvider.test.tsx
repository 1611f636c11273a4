/*
 * Checks when a press on a temporary stream opens the full player. The start is held up half way
 * by a mocked step, the listener's next act is played in that gap, and the values sent to the
 * player's observable are compared with the expected ones.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { onPage } from '@/api/testing/Frame';
import { queryClient } from '@/api/queryClient';
import { stop } from '@/player/playing/facade';
import { ModalForceOpenObservable } from '@/signals/maxiPlayer';
import { persistor } from '@/store/store';
import { MediaTypeProvider } from '@/teasers/MediaTypeProvider';
import { TeaserTypeEnum } from '@/teasers/types';

// Jest moves this call above the imports, so the fake player is in place before the modules that
// use it load.
jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));

// Each row gives a name, what the listener does during the start, and the values the observable
// should send.
test.each([
  ['opens on a guest’s stream', () => undefined, [true]],
  ['stays closed if the listener stops the stream while it starts', () => void stop(), []],
])('the full player %s', async (name, goOn, expected) => {
  queryClient.setQueryData(['stationStreamsQueryKey'], []);
  const openings: boolean[] = [];
  const subscription = ModalForceOpenObservable.subscribe((isOpen) => openings.push(isOpen));
  // The test's name serves as uuid, so a stream left over from the first case can't count as
  // already playing in the second.
  const item = {
    uuid: name,
    title: 'Konzert',
    mediaType: 'audio' as const,
    streamType: 'live' as const,
    jsonp: { mediaResource: { dflt: { audioURL: 'https://media.example/konzert' } } },
  };
  render(
    <MediaTypeProvider
      index={0}
      item={item}
      itemLength={1}
      manuallyEnableNG
      teaserType={TeaserTypeEnum.TEASER_NORMAL}
    />,
    { wrapper: onPage({ getState: jest.fn() }) },
  );
  // Resolves once the start has reached this step, then holds it for 100 ms. That leaves time to
  // stop the stream while its start is still pending.
  const hasStarted = new Promise<void>((resolve) => {
    jest.spyOn(persistor, 'takeForeign').mockImplementationOnce(async () => {
      resolve();
      await new Promise((end) => setTimeout(end, 100));
    });
  });
  await act(async () => {
    fireEvent.click(screen.getByRole('button', { name: /Livestream, .*Konzert/ }));
    await hasStarted;
    goOn();
    // Waits well beyond the 100 ms, so an opening that comes late would still be recorded.
    await new Promise((end) => setTimeout(end, 500));
  });
  expect(openings).toEqual(expected);
  subscription.unsubscribe();
});
