/*
 * Renders `MessengerBubble` with the real store and checks what is seen and what is read aloud.
 * The text cases compare the visible stamp with the spoken label, the photo cases check which
 * upload or failure text appears, and the last test covers a recording without an address. `make`
 * supplies a complete message of the listener's own, of which each case changes only what it
 * needs.
 */
import { type ChatMessage } from '@radio/messenger';
import { cleanup, render, screen } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { setIsScreenReaderEnabled } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { MessengerBubble } from './MessengerBubble';

/**
 * Both the listener and the default author, which is why a message counts as the listener's own
 * unless a case replaces its `user`.
 */
const user = { _id: 'me', name: '' };

/** Half an hour past midnight at the station. */
const make = (changes: Partial<ChatMessage>): ChatMessage => ({
  _id: '1',
  createdAt: Date.parse('2026-01-10T23:30:00Z'),
  text: 'Hallo',
  user,
  ...changes,
});

const show = (message: Partial<ChatMessage>): void => {
  render(<MessengerBubble bubbleProps={{ currentMessage: make(message), user }} />, {
    wrapper: Frame,
  });
};

beforeAll(() => void store.dispatch(setIsScreenReaderEnabled(true)));
afterEach(cleanup);

/**
 * A single space as name is turned into an empty one by the bubble, and the text template then
 * falls back to the station's name, hence "ORBELA" below.
 */
const editor = { _id: 'backend- ', name: ' ' };

// 23:30 UTC is 00:30 at the station in January. The double blanks are expected: an empty name or
// state leaves the blanks on either side of it standing.
test.each<[string, Partial<ChatMessage>, string, string]>([
  ['own, without a nickname', {}, '00:30', 'Hallo \n\n Gesendet  00 Uhr 30'],
  ['never sent', { pending: true }, '00:30', 'Hallo \n\n  00 Uhr 30'],
  ['on its way', { uploading: true }, '00:30', 'Hallo \n\n  00 Uhr 30'],
  ['an editor’s', { user: editor }, 'ORBELA, 00:30', 'Hallo \n\n Erhalten ORBELA 00 Uhr 30'],
])('a text that is %s', (_name, message, stamp, spoken) => {
  show(message);
  expect(screen.getByText(stamp)).toBeTruthy();
  expect(document.querySelector('[aria-label^="Hallo"]')?.getAttribute('aria-label')).toBe(spoken);
});

// The first case has a failure status too, and proves that a running upload comes first. 302
// proves that failures start at 300, not at 400.
test.each<[string, Partial<ChatMessage>, string]>([
  ['on its way', { uploading: true, responseStatusCode: 413 }, 'Bild wird hochgeladen'],
  ['still processed by the service', { image: '' }, 'Bild wird hochgeladen'],
  ['too large', { responseStatusCode: 413 }, 'Datei zu groß'],
  ['of an odd kind', { responseStatusCode: 415 }, 'Datei nicht unterstützt'],
  [
    'sent to another address in vain',
    { responseStatusCode: 302 },
    'Fehler beim Hochladen der Datei',
  ],
  ['without an answer', { responseStatusCode: 404 }, 'Fehler beim Hochladen der Datei'],
])('a photo %s', (_name, message, text) => {
  show({ fileType: 'Image', ...message });
  expect(screen.getByText(new RegExp(`^${text}`))).toBeTruthy();
});

test('a recording that can’t be played is read without a length', async () => {
  // There is no address to play, so the error only appears after the player's asynchronous
  // preparation; `findByText` waits for it.
  show({ fileType: 'Audio', duration: 5 });
  const error = await screen.findByText(/^Audio wird noch verarbeitet/);
  expect(error.getAttribute('aria-label')).toBe(error.textContent);
});
