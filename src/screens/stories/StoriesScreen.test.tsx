/** @jest-environment ./src/testing/fetchEnvironment.js */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { fetchDocumentByUUIDQuery } from '@/api/documents';
import { queryClient } from '@/api/queryClient';
import { createStoriesNavigationParams } from '@/api/storySlides';
import { onPage } from '@/api/testing/Frame';
import { AlertActionSheet } from '@/components/sheets/AlertActionSheet';
import { openWindow } from '@/platform/shared/systemWindows';
import { useAlertStore } from '@/signals/alertSheet';
import { StoriesScreen } from './StoriesScreen';

/**
 * One picture is enough: the screen treats an empty list of slides as a failure.
 */
const story = { galleryBody: [{ paragraphType: 'media' as const, paragraphValue: 'picture' }] };
/**
 * Subscribing must return a function, because effects call it to unsubscribe.
 */
const navigation = { addListener: () => () => undefined, isFocused: () => true };

// Without a height the story's own motion has no numbers to work with.
jest.spyOn(document.documentElement, 'clientHeight', 'get').mockReturnValue(844);
// The imports have already run by now, so the event prompts listeners to read the size again.
dispatchEvent(new Event('resize'));

// The first case brings its slides in the route's params, which disables the query. The second has
// only the id and depends on the cached document.
test.each([
  ['a card has opened', { stories: createStoriesNavigationParams(story) }],
  ['a link has opened', {}],
])('a story that %s stays if it can’t be loaded again', async (_opener, params) => {
  globalThis.fetch = async () => new Response('', { status: 500 });
  // Dated as old as possible, so the cached story doesn't spare the request. The failed fetch that
  // follows leaves the query with data and an error at once, the state in which the slides must
  // win.
  queryClient.setQueryData(['DocumentsByUUIDQueryKey', 'x'], story, { updatedAt: 0 });
  await expect(fetchDocumentByUUIDQuery('x')).rejects.toThrow('status 500');
  render(<StoriesScreen />, {
    wrapper: onPage(navigation, 'Stories', { itemUUID: 'x', ...params }),
  });
  // In the link case mounting starts another request. Looking before it has failed would prove
  // nothing.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(screen.queryByText('Nochmal versuchen')).toBeNull();
  // The client is shared by the whole module, so the story would otherwise stay cached for later
  // tests.
  queryClient.clear();
});

/** Opens a story with these three slides. */
const openStory = () => {
  // Has to come before rendering, or the story would start its timers on the real clock.
  jest.useFakeTimers();
  const galleryBody = ['Ufer', 'Markt', 'Turm'].flatMap((headline) => [
    { paragraphType: 'media' as const, paragraphValue: headline },
    { paragraphType: 'headline' as const, paragraphValue: headline },
  ]);
  const stories = createStoriesNavigationParams({ galleryBody });
  const screens = (
    <>
      <StoriesScreen />
      <AlertActionSheet />
    </>
  );
  render(screens, { wrapper: onPage(navigation, 'Stories', { stories }) });
};

/**
 * Lets enough time pass for a running story to leave its slide, then reads the text of the one
 * shown. The same wait proves standstill if the text is unchanged.
 */
const waitAndLook = (): string | null => {
  act(() => jest.advanceTimersByTime(16_000));
  return screen.getByTestId('story-slide').textContent;
};

test('a story that opens in a hidden browser tab begins when the tab is shown', () => {
  // Mocked before the story opens, so that it is hidden from its first render on.
  const visibility = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  openStory();
  expect(waitAndLook()).toContain('Ufer');
  visibility.mockRestore();
  // Restoring the property notifies nobody; the story learns of the change through this event.
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  expect(waitAndLook()).not.toContain('Ufer');
});

/**
 * Like the other openers in the table, it starts the interruption and returns the function that
 * ends it.
 */
const askInChat = () => {
  useAlertStore.getState().show({ text: 'Fortsetzen?' });
  return () => useAlertStore.getState().hide();
};

/** Some systems don't tell that a window has closed, but the listener can press the story again. */
const loseWindow = () => {
  // The returned function is dropped on purpose: here a press on the story has to end the wait
  // instead.
  openWindow();
  return () => void fireEvent.click(screen.getByRole('button', { name: 'Vorherige Story' }));
};

test.each([
  ['the chat’s question', askInChat],
  ['a question of the system', openWindow],
  ['a window whose end isn’t reported', loseWindow],
])('a story stands still behind %s, and goes on after it', async (_name, ask) => {
  openStory();
  // Tries both ways forward, the key and the passing of time. Behind a question neither may work,
  // so Ufer stays. Afterwards the key leads to Markt and the wait to Turm.
  const pressAndWait = (): string | null => {
    fireEvent.keyDown(document, { key: 'ArrowRight' });
    return waitAndLook();
  };
  // The code of the chat's sheet comes a little later.
  const answer = await act(async () => ask());
  expect(pressAndWait()).toContain('Ufer');
  act(answer);
  expect(pressAndWait()).toContain('Turm');
});
