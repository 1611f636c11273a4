import { shareSheet } from '@/platform/share';
import { shareSendung, shareStory, shareTeaser } from './share';

jest.mock('@/platform/share', () => ({ shareSheet: { share: jest.fn(async () => undefined) } }));

const link = 'https://funkhaus.example/audio-100.html';
const shared = (): string | undefined => jest.mocked(shareSheet.share).mock.lastCall?.[0].message;

it.each([
  [() => shareTeaser(link, 'T', 'P'), 'Ich höre gerade "T" von P'],
  [() => shareTeaser(link, 'Für $& Cent', 'P', false), 'Ich sehe gerade "Für $& Cent" von P'],
  [() => shareStory(link, 'S'), 'Ich sehe mit gerade die Story "S" an'],
  [() => shareSendung('Nebenan', link), 'Ich höre gerade Nebenan'],
])('puts the sentence before the link, a blank line between them', (act, sentence) => {
  act();
  expect(shared()).toBe(`${sentence} \n\n ${link}`);
});

it('shares the sentence alone when a document has no address', () => {
  shareTeaser(undefined, 'T', 'P');
  expect(shared()).toBe('Ich höre gerade "T" von P');
});
