/*
 * Pins down how the readers treat answers that differ from the expected form: usable values are
 * converted, unusable ones dropped, and only an answer that is wrong as a whole throws.
 */
import { readGuide, readRadioText, readTracks } from './radioAnswers';

test('an odd field costs a programme that field, and the day nothing else', () => {
  const odd = {
    epgId: 7,
    sendetitel: 'Soundcheck',
    untertitel: 'Neue Platten',
    moderatorenhinweis: { name: 'Nina' },
    wiederholungen: 'morgen',
    programmGuide: { copytext: [{ text: null }, 'nackt'] },
  };
  // The number becomes a text and the single subtitle a list. A list whose only item is unusable
  // stays as an empty one, and a `copytext` item without a valid text stays as an empty record.
  expect(readGuide([odd, null, 'kaputt', { sendetitel: 'Mixtape' }])).toEqual([
    {
      epgId: '7',
      sendetitel: 'Soundcheck',
      untertitel: ['Neue Platten'],
      wiederholungen: [],
      programmGuide: { copytext: [{}] },
    },
    { sendetitel: 'Mixtape' },
  ]);
  // No answer means a day without programmes, whereas a record in place of the list is an error.
  expect(readGuide(null)).toEqual([]);
  expect(() => readGuide({ error: 'kaputt' })).toThrow();
});

test('titles keep one artist or several, and lose what is neither', () => {
  const list = [
    { takeId: 1, starttime: '5', interpret: ['A', 'B'], composer: 'C', artist: { id: 1 } },
  ];
  expect(readTracks({ playlist: { list } })).toEqual([
    { takeId: '1', starttime: 5, interpret: ['A', 'B'], composer: 'C' },
  ]);
  expect(readTracks('kaputt')).toEqual([]);
});

test('names and titles show no escaped characters', () => {
  const written = 'Simon &amp; Garfunkel';
  const read = 'Simon & Garfunkel';
  expect(readRadioText(written)).toBe(read);
  const list = [{ title: written, interpret: written, composer: [written] }];
  expect(readTracks({ playlist: { list } })).toEqual([
    { title: read, interpret: read, composer: [read] },
  ]);
  expect(readGuide([{ sendetitel: written, untertitel: written }])).toEqual([
    { sendetitel: read, untertitel: [read] },
  ]);
});

// The line break alone must give an empty text, so that nothing blank is shown as news.
test('a radio text is a text, or none', () => {
  expect(readRadioText('Gleich: Das Hörspiel\r\n')).toBe('Gleich: Das Hörspiel');
  expect(readRadioText('\r\n')).toBe('');
  expect(() => readRadioText('<!DOCTYPE html><html>Wartung</html>')).toThrow();
});
