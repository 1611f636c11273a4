/*
 * Compares the whole list of parts that `readInfoText` returns, so order, spaces and line breaks
 * count, too. The cases lead from text without marks to nested ones: a link within bold text
 * becomes bold, while stars within a link are only removed.
 */
import { readInfoText } from './readInfoText';

test.each([
  [
    'Nur Text: [kein Link] (auch nicht) 2 * 3',
    [{ text: 'Nur Text: [kein Link] (auch nicht) 2 * 3' }],
  ],
  [
    'Hier die [Datenschutzerklärung](rerove://privacyPolicy).',
    [
      { text: 'Hier die ' },
      { text: 'Datenschutzerklärung', target: 'rerove://privacyPolicy' },
      { text: '.' },
    ],
  ],
  [
    '**Wichtig**\n[Mehr](https://station.example/a?b=c)',
    [
      { text: 'Wichtig', isBold: true },
      { text: '\n' },
      { text: 'Mehr', target: 'https://station.example/a?b=c' },
    ],
  ],
  [
    '**Mehr [hier](https://a.de)** und [**da**](https://b.de)',
    [
      { text: 'Mehr ', isBold: true },
      { text: 'hier', target: 'https://a.de', isBold: true },
      { text: ' und ' },
      { text: 'da', target: 'https://b.de' },
    ],
  ],
])('"%s"', (text, runs) => {
  expect(readInfoText(text)).toEqual(runs);
});
