/*
 * Presses the cards of several kinds and checks where they lead and what they report. The cards
 * are drawn through the common entry component, so the choice of provider by media type is tested
 * along with them. Pages that a card pushes are seen in a mocked dispatch, those opened from
 * outside a component in a spy on the navigation ref. The store and the query cache are the app's
 * own and are shared by the tests.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { type CDSDocument } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { onPage } from '@/api/testing/Frame';
import { navigationRef } from '@/signals/navigation';
import { isSendungFavorite } from '@/store/slices/favoritesSlice';
import { addUpdatedSendung, selectSubscriptions } from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';
import { MediaTypeProvider } from '@/teasers/MediaTypeProvider';
import { type MediaTypeProviderProps, TeaserTypeEnum } from '@/teasers/types';
import { getAudioSubTitle } from './MediaTypeAudioProvider';
import { getProgrammeSubTitle } from './MediaTypeLabeledFilterProvider';

/**
 * Stands in for the navigation's dispatch, so a pushed page shows up as a recorded action.
 */
const dispatch = jest.fn();
const onPressTeaser = jest.fn();

/**
 * Index 1 of 4 is what the labels below read as "2 von 4". The extra props come last and can
 * override the defaults, such as the layout.
 */
const draw = (item: CDSDocument, props: Partial<MediaTypeProviderProps> = {}) =>
  render(
    <MediaTypeProvider
      index={1}
      item={item}
      itemLength={4}
      onPressTeaser={onPressTeaser}
      teaserType={TeaserTypeEnum.TEASER_NORMAL}
      {...props}
    />,
    { wrapper: onPage({ dispatch }) },
  );

/**
 * Half past eleven at night with an offset of one hour is 22:30 in UTC. Read in a zone two hours
 * ahead of UTC it would already be 6 March, so the expected 05.03.2024 also checks the time zone.
 */
const march = Date.parse('2024-03-05T23:30:00+01:00');
const programme: CDSDocument = {
  uuid: 'programm',
  mediaType: 'labeledFilter',
  title: 'Nachtschicht',
  subTitle: 'Ehrlich nach elf',
  broadcastTime: march,
};

beforeAll(() => {
  // Fills the cache with an empty list of station streams, so the cards find an answer without a
  // request.
  queryClient.setQueryData(['stationStreamsQueryKey'], []);
  // Data that doesn't go stale isn't fetched again, and a query that fails does so at once instead
  // of being repeated.
  queryClient.setDefaultOptions({ queries: { staleTime: Infinity, retry: false } });
});

// Clears the recorded calls but keeps mocked implementations, so a spy set up in one test stays in
// place for the next.
beforeEach(() => jest.clearAllMocks());

test('a programme opens its page, which ends the news about it', () => {
  // Marks the programme as having news first; without this the last check would pass even if
  // opening removed nothing.
  store.dispatch(addUpdatedSendung('programm'));
  draw(programme);
  fireEvent.click(
    screen.getByRole('button', {
      name: 'Podcast Teaser 2 von 4 - Alle Folgen von Nachtschicht, Neueste Folge: 05.03.2024',
    }),
  );
  expect(dispatch).toHaveBeenCalledWith(
    expect.objectContaining({
      payload: { name: 'SendungDetail', params: { itemUUID: 'programm' } },
    }),
  );
  // The callback gets the very item that was drawn, together with its title for tracking.
  expect(onPressTeaser).toHaveBeenCalledWith(programme, { trackingTitle: 'Nachtschicht' });
  expect(selectSubscriptions(store.getState()).updatedSendungen).not.toContain('programm');
});

test('a programme is followed, and no longer, by its own button', async () => {
  draw(programme);
  // The asynchronous act lets the updates that follow the press settle before the test goes on.
  const press = (name: string) =>
    act(async () => void fireEvent.click(screen.getByRole('button', { name })));
  await press('Podcast abonnieren');
  // Waits for the new label, since the card changes with the store and not directly with the
  // press.
  await screen.findByRole('button', { name: 'Podcast nicht mehr abonnieren' });
  expect(isSendungFavorite(store.getState(), 'programm')).toBe(true);
  // Following is undone again, which also leaves the shared store as this test found it.
  await press('Podcast nicht mehr abonnieren');
  await screen.findByRole('button', { name: 'Podcast abonnieren' });
  // Shows that a press on the button doesn't reach the card and open the page.
  expect(dispatch).not.toHaveBeenCalled();
});

// Covers the order of the checks: hiding beats the normal layout, a search without a date keeps
// the bare word with its trailing space, and other layouts get nothing.
test.each<[Partial<MediaTypeProviderProps>, string | undefined]>([
  [{ teaserType: 'teasernormal' }, 'Ehrlich nach elf'],
  [{ teaserType: 'teasernormal', hideSubTitle: true }, undefined],
  [{ teaserType: 'teasersearch' }, 'Sendung | aktualisiert: 05.03.2024'],
  [{ teaserType: 'teasersearch', item: { ...programme, broadcastTime: undefined } }, 'Sendung '],
  [{ teaserType: 'mini' }, undefined],
])('a programme in %j has the second line %p', (props, line) => {
  // The row's props come last, so the fourth one can replace the programme with one that has no
  // date.
  expect(getProgrammeSubTitle({ item: programme, ...props })).toBe(line);
});

// The value 1e20 lies beyond the 8.64e15 milliseconds a JavaScript date can hold. It has to be
// treated like a missing date instead of throwing or showing an invalid one.
test.each([
  [march, 'Audio: 05.03.2024'],
  [undefined, 'Audio'],
  [1e20, 'Audio'],
])('a search dates an audio of %p as %p', (broadcastTime, line) => {
  expect(getAudioSubTitle({ item: { broadcastTime }, teaserType: 'teasersearch' })).toBe(line);
});

test('a topic opens its page of rows', () => {
  draw({ mediaType: 'uebersicht', title: 'Wissen', apiUrl: 'https://cds.example/wissen' });
  fireEvent.click(screen.getByRole('link', { name: /^Element 2 von 4, Wissen - Navigiert/ }));
  // The page receives the address and the title unchanged.
  const params = { apiUrl: 'https://cds.example/wissen', title: 'Wissen' };
  expect(dispatch).toHaveBeenCalledWith(
    expect.objectContaining({ payload: { name: 'Overview', params } }),
  );
});

// Both cards have the same texts and differ only in their service, so the service alone decides
// whether the messenger opens.
test('an invitation to write opens the messenger; another include only reports the press', () => {
  const navigate = jest.spyOn(navigationRef, 'navigate').mockImplementation();
  // The ref isn't attached to a real container here, so it has to claim to be ready.
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  const parameterAttributes = { TeaserTitel: 'Sprich mit uns', teaserCtaButtonTitle: 'Schreib' };
  const include: CDSDocument = { mediaType: 'include', parameterAttributes };
  const { unmount } = draw({ ...include, service: 'wahltabelle' });
  fireEvent.click(screen.getByRole('button', { name: 'Schreib' }));
  expect(onPressTeaser).toHaveBeenCalledTimes(1);
  expect(navigate).not.toHaveBeenCalled();
  // Removes the first card, as two buttons named "Schreib" would make the next query fail.
  unmount();
  draw({ ...include, service: 'wellenappsMessengerTeaser' });
  fireEvent.click(screen.getByRole('button', { name: 'Schreib' }));
  expect(navigate).toHaveBeenCalledWith('TeaserMessengerStack', undefined, { pop: true });
});

test.each<CDSDocument>([
  { mediaType: 'imageGallery' },
  { mediaType: 'include' },
  { mediaType: 'link' },
  { mediaType: 'labeledFilter' },
  { mediaType: 'uebersicht' },
])('%j without anything else still draws, in every layout', (item) => {
  // There is nothing to expect: an error thrown while drawing fails the test. Unmounting at once
  // keeps the layouts apart.
  for (const teaserType of Object.values(TeaserTypeEnum)) draw(item, { teaserType }).unmount();
});

test('a story opens with its slides, and one that a list only names without them', () => {
  const navigate = jest.spyOn(navigationRef, 'navigate').mockImplementation();
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  const story: CDSDocument = { uuid: 's', mediaType: 'imageGallery', schlagzeile: 'Ein Brot' };
  // Draws, presses and cleans up, then returns the first two arguments of the newest navigation,
  // so the second story isn't compared with the first one's call.
  const open = (item: CDSDocument): unknown => {
    const { unmount } = draw(item);
    fireEvent.click(screen.getByRole('link', { name: 'Element 2 von 4, Story, EIN BROT' }));
    unmount();
    return navigate.mock.lastCall?.slice(0, 2);
  };
  // The literal type is kept by "as const"; a plain string would be too wide for the paragraph's
  // type.
  const galleryBody = [{ paragraphType: 'media', paragraphValue: 'm1' } as const];
  expect(open({ ...story, galleryBody })).toEqual([
    'Stories',
    { itemUUID: 's', stories: [expect.objectContaining({ id: 'm1', storyTitle: 'Ein Brot' })] },
  ]);
  // Note that toEqual treats an undefined property like a missing one, so this checks that no
  // slides are passed, not that the key is there.
  expect(open(story)).toEqual(['Stories', { itemUUID: 's', stories: undefined }]);
});
