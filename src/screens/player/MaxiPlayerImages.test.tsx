/*
 * Checks the player's picture in the rendered page, next to a teaser card or alone. The track is
 * published through CurrentTrackObservable before rendering, because MaxiPlayerImages takes its
 * picture from the current track and not from props. The last test also changes the store while
 * the picture is on screen.
 */
import { act, render } from '@testing-library/react';
import { getTeaserImageUrl } from '@/api/images';
import { Frame } from '@/api/testing/Frame';
import { CurrentTrackObservable } from '@/player/subjects';
import { constructTrack } from '@/player/track';
import { deleteOfflineAudio, setOfflineAudio } from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';
import { TeaserPicture } from '@/teasers/parts/TeaserPicture';
import { MaxiPlayerImages } from './MaxiPlayerImages';

const findPictures = () => {
  // The card gets this address with the format still open, while the track gets it with "square-m"
  // filled in, so both must arrive at the same address by different ways.
  const thumbnail = 'https://x.example/a/%%FORMAT%%';
  // The same 17 goes to the card as a prop; the player reads it from the track's teaserImage.
  const teaserImage = { url: thumbnail, sophoraLastModified: 17 };
  const artwork = thumbnail.replace('%%FORMAT%%', 'square-m');
  CurrentTrackObservable.next(
    constructTrack({ url: '', artwork, audioTeaser: { teaserImage }, streamType: 'ondemand' }),
  );
  const { container } = render(
    <>
      <TeaserPicture style={{ width: 400 }} teaserImageLastModified={17} thumbnail={thumbnail} />
      <MaxiPlayerImages maxHeight={42} />
    </>,
    { wrapper: Frame },
  );
  // In document order, so the card's picture comes first and the player's second.
  return [...container.querySelectorAll('img')];
};

test('the player shows the picture that the pressed card has already loaded', () => {
  const [card, player] = findPictures();
  // Fails if the card has no picture; otherwise two missing ones would count as equal below.
  expect(card?.src).toMatch(/square-m/);
  expect(player?.src).toBe(card?.src);
});

test('a picture that still loads leaves no hole in the player, as on cards', () => {
  const [card, player] = findPictures().map(
    ({ parentElement }) => getComputedStyle(parentElement!).backgroundColor,
  );
  // Rules out that both colours are merely empty strings.
  expect(card).toMatch(/^rgba?\(/);
  expect(player).toBe(card);
});

test('an audio that plays on while its download is deleted gets its online picture back', () => {
  const audioTeaser = { uuid: 'kept', teaserImage: { url: 'https://x.example/a/%%FORMAT%%' } };
  store.dispatch(setOfflineAudio({ item: audioTeaser, meta: { downloadSize: 1 } }));
  // Must come after the dispatch above: only with the stored download does this give a local file
  // address.
  const artwork = getTeaserImageUrl(audioTeaser);
  CurrentTrackObservable.next(
    constructTrack({ url: '', artwork, audioTeaser, streamType: 'ondemand' }),
  );
  const { container } = render(<MaxiPlayerImages maxHeight={42} />, { wrapper: Frame });
  expect(artwork).toMatch(/^file:/);
  // Inside act, so that the player has rendered the change before its picture is looked up.
  act(() => void store.dispatch(deleteOfflineAudio('kept')));
  expect(container.querySelector('img')?.src).toMatch(/^https:\/\/x.example\/a\/square/);
});
