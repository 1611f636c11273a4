/*
 * Checks how a story's flat list of paragraphs is divided into slides, and what each slide shows,
 * reads aloud and links to. The grouping is tested by itself first, then the finished slides with
 * their HTML, spoken text and numbered links.
 */
import { type CDSParagraph, type CDSParagraphTypesEnum } from './model';
import { createStoriesGalleryBody, createStoriesNavigationParams } from './storySlides';

/** "media headline link" */
const write = (types: string): CDSParagraph[] =>
  types.split(' ').map((type, index) => ({
    paragraphType: type as CDSParagraphTypesEnum,
    paragraphValue: `${type}-${index}`,
  }));

// The numbers are positions in the list; a bar separates groups, and pictures are left out. In the
// second row the picture at 2 precedes a link, so it stays in the group begun at 0, and the
// headline at 4 opens the next. In the fourth row the link at 3 follows another link and therefore
// opens no group, but the text at 4 does.
test.each([
  ['media headline copytext link media copytext media copytext', '1 2 3 | 5 | 7'],
  ['headline copytext media link headline copytext media link', '0 1 3 | 4 5 7'],
  ['media link media link', '1 | 3'],
  ['media copytext link link copytext media copytext', '1 2 3 | 4 | 6'],
  ['media copytext media link media copytext', '1 3 | 5'],
])('%s: the texts form the groups %s', (types, expected) => {
  const groups = createStoriesGalleryBody(write(types));
  const positions = groups.map((group) =>
    group.map(({ paragraphValue }) => String(paragraphValue).split('-')[1]).join(' '),
  );
  expect(positions.join(' | ')).toBe(expected);
});

test('a slide has its texts as HTML and for screen readers', () => {
  const [slide] = createStoriesNavigationParams({
    galleryBody: [
      { paragraphType: 'media', paragraphValue: 'm1' },
      { paragraphType: 'headline', paragraphValue: 'Brot' },
      {
        paragraphType: 'copytext',
        paragraphValue: 'Für $& Cent: <b title="a > b">Mehl</b>',
        paragraphValueLinks:
          ' <abbr>Für</abbr> <a href="#" rel="d1">$& Cent</a>: <a rel="d2"></a><a href="/x">Mehl</a> ',
      },
      { paragraphType: 'copytext', paragraphValue: 'Und<br>Zeit.' },
      { paragraphType: 'unorderedList', paragraphValue: ['Wasser', 'Salz &amp; Öl'] },
      { paragraphType: 'orderedList', paragraphValue: ['Ofen'] },
      { paragraphType: 'link', paragraphValue: 'd3', paragraphAttributes: { linkText: 'Hören' } },
    ],
    containsMedia: { m1: { mediaType: 'image', altText: 'Ein Laib' } },
    schlagzeile: 'Ein Brot entsteht',
    shareLink: 'https://funk.de/brot',
  });
  // Only d1 becomes an inline link: d2 has no words, and the anchor around "Mehl" has no rel. The
  // ordered list adds nothing to the HTML but is read aloud. A line break separates the two
  // neighbouring copytexts, not the headline and the first one.
  expect(slide).toEqual({
    id: 'm1',
    media: { id: 'm1', mediaType: 'image', altText: 'Ein Laib' },
    htmlBody:
      '<h1>Brot\n</h1><abbr>Für</abbr> <a href="#" rel="d1">$& Cent</a>: <a rel="d2"></a><a href="/x">Mehl</a>' +
      '<br>Und<br>Zeit.<ul><li>Wasser</li><li>Salz &amp; Öl</li></ul>',
    a11yBodyContent:
      'Brot Für $& Cent - 1. weiterführender Link in den Aktionen: Mehl Und Zeit. Wasser Salz & Öl Ofen',
    inlineLinksUuids: [{ uuid: 'd1', label: '$& Cent' }],
    cta: expect.objectContaining({ paragraphValue: 'd3' }),
    shareLink: 'https://funk.de/brot',
    storyTitle: 'Ein Brot entsteht',
  });
});

test('a link with two lines is announced where it stands', () => {
  const [slide] = createStoriesNavigationParams({
    galleryBody: [
      { paragraphType: 'media', paragraphValue: 'm1' },
      {
        paragraphType: 'copytext',
        paragraphValue: 'Zum Brot<br>aus Köln.',
        paragraphValueLinks: 'Zum <a rel="d1">Brot<br>aus Köln</a>.',
      },
    ],
  });
  // The label and the text both get a space in place of the line break; otherwise the label would
  // not be found in the text.
  expect(slide?.a11yBodyContent).toBe(
    'Zum Brot aus Köln - 1. weiterführender Link in den Aktionen.',
  );
});

test('links with the same words are announced one after the other', () => {
  const [slide] = createStoriesNavigationParams({
    galleryBody: [
      { paragraphType: 'media', paragraphValue: 'm1' },
      {
        paragraphType: 'copytext',
        paragraphValue: 'Rezept: hier, Karte: hier. Mehr im Link.',
        paragraphValueLinks:
          'Rezept: <a rel="d1">hier</a>, Karte: <a rel="d2">hier</a>. Mehr im <a rel="d3">Link</a>.',
      },
    ],
  });
  // The announcement itself contains the word "Link", which is also the third label. The search
  // goes on in the text not yet spoken, so it can't match an announcement.
  const announce = (number: number) => ` - ${number}. weiterführender Link in den Aktionen`;
  expect(slide?.a11yBodyContent).toBe(
    `Rezept: hier${announce(1)}, Karte: hier${announce(2)}. Mehr im Link${announce(3)}.`,
  );
});

test('pictures without a text or without media data become slides, too', () => {
  const slides = createStoriesNavigationParams({
    galleryBody: write('media copytext media link media copytext'),
  });
  // Three pictures but two groups: the picture at 2 stands before a link and opens no group.
  // Groups are assigned by index, so the last picture gets none and its HTML is undefined, not
  // empty.
  expect(slides.map(({ htmlBody, cta }) => [htmlBody, cta?.paragraphValue])).toEqual([
    ['copytext-1', 'link-3'],
    ['copytext-5', undefined],
    [undefined, undefined],
  ]);
  expect(slides[2]).toMatchObject({ media: { id: 'media-4' }, a11yBodyContent: '' });
  expect(createStoriesNavigationParams({})).toEqual([]);
});
