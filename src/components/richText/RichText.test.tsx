/*
 * Draws show notes and linked texts as a listener meets them, by eye and by screen reader, and
 * checks what each link does. Documents come from a seeded query cache, and other requests answer
 * 404. In-app navigation is seen in the mocked `dispatch`, addresses that leave the app in the
 * device log. Cache, store and screen-reader state are shared by the tests, so their order of
 * setup and reset matters.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { type ReactNode } from 'react';
import * as documents from '@/api/documents';
import { type CDSDocument } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { onPage } from '@/api/testing/Frame';
import { deviceLog, setScreenReader } from '@/platform/shared/simulation';
import { RouteObservable } from '@/signals/navigation';
import { store } from '@/store/store';
import { setIsScreenReaderEnabled } from '@/store/slices/tempSlice';
import { LinkedText } from './LinkedText';
import { Shownotes } from './Shownotes';

const dispatch = jest.fn();

const draw = (text: ReactNode) => render(text, { wrapper: onPage({ dispatch }) });

/**
 * The key must match the one that the document query uses, or the component would go to the
 * network and get a 404.
 */
const keep = (document: CDSDocument) =>
  queryClient.setQueryData(['DocumentsByUUIDQueryKey', document.uuid], document);

/**
 * The simulated device and the store both hold this state, so they are switched together.
 */
const useScreenReader = (isOn: boolean): void => {
  setScreenReader(isOn);
  store.dispatch(setIsScreenReaderEnabled(isOn));
};

const opened = (): unknown[] => deviceLog.opened;

beforeAll(() => {
  jest.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation();
  // Documents that aren't in the cache don't exist.
  globalThis.fetch = jest.fn(async () => new Response('', { status: 404 }));
  keep({ uuid: 'audio-1', mediaType: 'audio' });
  keep({ uuid: 'link-1', mediaType: 'link', shareLink: 'https://www.funk.de/a' });
  // Exists but has no address, so it leads nowhere and must be drawn as text.
  keep({ uuid: 'link-2', mediaType: 'link' });
});

// Otherwise the next test would get the spoken form, in which links are buttons.
afterEach(() => useScreenReader(false));
afterAll(() => queryClient.clear());

test('a sentence keeps its words, whatever has become of the documents that it links', async () => {
  const { container } = draw(
    <Shownotes
      shownotes={`Hört <a rel="audio-1"><b>Folge 1</b></a>, <a rel="gone">Folge 2</a>,
<a rel="link-2">Folge 3</a> und <a rel="gone-2" href="https://funk.de/4">Folge 4</a>.`}
    />,
  );
  // Lets the failed requests for the missing documents settle before the text is read.
  await act(async () => undefined);
  // The end allows a blank and one icon character, which follow a link that leaves the app.
  expect(container.textContent).toMatch(/^Hört Folge 1, Folge 2,\nFolge 3 und Folge 4\s.?\.$/);
  // Seven characters cut off that blank and icon. "Folge 4" stays a link because its `href` steps
  // in for the missing document.
  expect(screen.getAllByRole('link').map(({ textContent }) => textContent?.slice(0, 7))).toEqual([
    'Folge 1',
    'Folge 4',
  ]);
  fireEvent.click(screen.getByText('Folge 1'));
  expect(dispatch.mock.lastCall?.[0].payload).toEqual({
    name: 'AudioDetail',
    params: { itemUUID: 'audio-1' },
  });
});

test('a link never leads to what the text before it has linked', async () => {
  const { rerender } = draw(<Shownotes shownotes={`<a rel="audio-1">Folge 1</a>`} />);
  expect(screen.getByRole('link').textContent).toBe('Folge 1');
  // The next track's notes take the place of these, and their document is still loading.
  rerender(<Shownotes shownotes={`<a rel="audio-2">Folge 2</a>`} />);
  expect(screen.getByText('Folge 2')).toBeTruthy();
  // If the earlier document were kept while the new one loads, "Folge 2" would be a link to
  // `audio-1`.
  expect(screen.queryByRole('link')).toBeNull();
  await act(async () => undefined);
});

test('web pages, e-mails and phone numbers open, times are reported', async () => {
  const jump = jest.fn();
  draw(
    <Shownotes
      shownotes={`<time>(12:34)</time> <a rel="link-1">Seite</a> an@funk.de 0221 / 567 89-0`}
      onPressTimeLink={jump}
    />,
  );
  fireEvent.click(screen.getByText('(12:34)'));
  // 12 minutes and 34 seconds are 12 * 60 + 34 = 754 seconds; the text is passed on with its
  // brackets.
  expect(jump).toHaveBeenCalledWith(754, '(12:34)');
  for (const text of ['Seite', 'an@funk.de', '0221 / 567 89-0']) {
    fireEvent.click(screen.getByText(text));
    // Opening is asynchronous, so each press is finished before the next to keep the log in order.
    await act(async () => undefined);
  }
  // The number is dialled without its blanks, slash and hyphen.
  expect(opened()).toEqual(['https://www.funk.de/a', 'mailto:an@funk.de', 'tel:0221567890']);
  // Lines break at blanks, but not within a number.
  expect(screen.getByText('0221 / 567 89-0').textContent).not.toContain(' ');
});

test('a screen reader hears each paragraph whole, and its links as actions', () => {
  useScreenReader(true);
  const jump = jest.fn();
  draw(
    <Shownotes
      shownotes="Ein <b>fetter</b> Satz<br><time>(01:30)</time> Musik an@funk.de"
      onPressTimeLink={jump}
    />,
  );
  // The line break splits the text into two labels, while bold type inside a sentence doesn't.
  expect(screen.getByLabelText('Ein fetter Satz')).toBeTruthy();
  expect(screen.getByLabelText('(01:30) Musik an@funk.de')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Email an an@funk.de öffnen' })).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'Ab 1 Minute, 30 Sekunden hören' }));
  expect(jump).toHaveBeenCalledWith(90, '(01:30)');
});

test.each([
  ['opens its page', 'text', 1],
  ['leaves alone who has gone on', 'elsewhere', 0],
])('a spoken link whose document comes late %s', async (_what, key, count) => {
  useScreenReader(true);
  // The page on which the link is pressed; its key is compared with the later one.
  RouteObservable.next({ key: 'text', name: 'AudioDetail' });
  let answer: (document: CDSDocument) => void = () => undefined;
  const late = new Promise<CDSDocument>((resolve) => (answer = resolve));
  // Only the first call gets the late promise, which stays open until the test answers it.
  jest.spyOn(documents, 'fetchDocumentByUUIDQuery').mockReturnValueOnce(late);
  draw(<Shownotes shownotes={`<a rel="audio-1">Folge 1</a>`} />);
  fireEvent.click(screen.getByRole('button', { name: 'Folge 1' }));
  // Forgets whatever the press itself dispatched, so that only calls after the answer count.
  dispatch.mockClear();
  // Both cases keep the name `AudioDetail`, so only the key can tell that the listener has gone on
  // to another page.
  RouteObservable.next({ key, name: 'AudioDetail' });
  await act(async () => answer({ uuid: 'audio-1', mediaType: 'audio' }));
  expect(dispatch).toHaveBeenCalledTimes(count);
});

test('a text that must keep its form does so for a screen reader as well', () => {
  useScreenReader(true);
  draw(<LinkedText preventScreenReaderUI>Mehr auf www.funk.de</LinkedText>);
  expect(screen.getByRole('link').textContent).toContain('www.funk.de');
  // The spoken form would offer the address as a button, so its absence shows that the text kept
  // its form.
  expect(screen.queryByRole('button')).toBeNull();
});
