/*
 * Checks the messages that the share functions hand to a mocked share sheet, read back from its
 * latest call. The first tests rely on the texts the store starts with. The last two dispatch
 * other configurations, which stay in the store afterwards, so the order of the tests matters.
 */
import { completeConfig } from '@/config/completeConfig';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { profile as qrx5 } from '@/config/profiles/qrx5/profile';
import { deviceFacts } from '@/platform/deviceFacts';
import { shareSheet } from '@/platform/share';
import { store } from '@/store/store';
import { shareSendung, shareStory, shareTeaser } from './share';

jest.mock('@/platform/share', () => ({ shareSheet: { share: jest.fn(async () => undefined) } }));

const link = 'https://funkhaus.example/audio-100.html';
const shared = (): string | undefined => jest.mocked(shareSheet.share).mock.lastCall?.[0].message;

// The title with "$&" would come out garbled if it were inserted as a replacement string;
// shareTeaser splits the template instead.
it.each([
  [() => shareTeaser(link, 'T', 'P'), 'Ich höre gerade "T" von P'],
  [() => shareTeaser(link, 'Für $& Cent', 'P', false), 'Ich sehe gerade "Für $& Cent" von P'],
  [() => shareStory(link, 'S'), 'Ich sehe mit gerade die Story "S" an'],
  [() => shareSendung('Nebenan', link), 'Ich höre gerade Nebenan'],
])('puts the sentence before the link, a blank line between them', (act, sentence) => {
  act();
  expect(shared()).toBe(`${sentence} \n\n ${link}`);
});

it.each([undefined, ''])('shares only the sentence when a document’s address is %p', (address) => {
  // On iOS the link goes into a field of its own, so this is the platform where an empty one
  // matters.
  const os = jest.replaceProperty(deviceFacts, 'os', 'ios');
  shareTeaser(address, 'T', 'P');
  expect(shareSheet.share).toHaveBeenLastCalledWith({ message: 'Ich höre gerade "T" von P' });
  os.restore();
});

it.each(['', 'T'])('ends with the title when there is no programme but %p', (programme) => {
  // A programme that equals the title counts as missing, so "von" disappears as well.
  shareTeaser(link, 'T', programme);
  expect(shared()).toBe(`Ich höre gerade "T" \n\n ${link}`);
});

it('leaves out the programme if the station’s text has no place for it', () => {
  store.dispatch(updateEbboConfig({ screenConfiguration: qrx5.screenConfiguration }));
  shareTeaser(link, 'T', 'P');
  expect(shared()).toBe(`Ich höre gerade "T" aus der Sendung P \n\n ${link}`);
  // This text has no second placeholder: split gives two pieces, and getEnding returns the second
  // one, which is empty here.
  shareTeaser(link, 'T', 'P', false);
  expect(shared()).toBe(`Ich sehe gerade "T" \n\n ${link}`);
});

it('shares the bare title of a programme when the configuration has no text for it', () => {
  const maxiPlayerScreen = { miscellaneous: { moderatorStart: 'mit' } };
  store.dispatch(updateEbboConfig(completeConfig({ screenConfiguration: { maxiPlayerScreen } })));
  shareSendung('Nebenan', link);
  expect(shared()).toBe(`Nebenan \n\n ${link}`);
});
