/*
 * Builds message bodies from short paragraph lists and compares the props of the elements that
 * getDocumentBody returns, so no block is ever rendered. One table covers the gap above each
 * block, one covers which text field is shown and in what shape, and the last test covers blocks
 * that are dropped.
 */
import { type ReactElement } from 'react';
import { type CDSParagraph, type CDSParagraphTypesEnum } from '@/api/model';
import { getDocumentBody } from './messageBody';

type Block = ReactElement<{ paragraphValue: string | string[]; marginTop?: boolean }>;

const build = (messageBody: CDSParagraph[]): Block['props'][] =>
  (getDocumentBody({ article: { messageBody } }) as Block[]).map(({ props }) => props);

/**
 * All paragraphs get the same text, so just their types and order can change the outcome.
 */
const ofTypes = (types: string): CDSParagraph[] =>
  types.split(' ').map((type) => ({
    paragraphType: type as CDSParagraphTypesEnum,
    paragraphValue: 'Text',
  }));

// Undefined marks a block that gets no marginTop at all. Unsupported types vanish from the result,
// so three paragraphs can give two distances.
test.each([
  ['copytext', [true]],
  ['headline copytext copytext', [undefined, false, false]],
  ['interview copytext', [undefined, true]],
  ['citation copytext', [undefined, true]],
  // A hidden block still separates the texts around it.
  ['copytext media copytext', [true, true]],
  ['socialmedia.twitter unheardOf include', []],
])('%s: distances above %j', (types, distances) =>
  expect(build(ofTypes(types)).map(({ marginTop }) => marginTop)).toEqual(distances),
);

test.each([
  ['headline', 'Text', '', ''],
  ['copytext', 'Text', '', 'Text'],
  ['copytext', 'Text', '<a>Text</a>', '<a>Text</a>'],
  ['orderedList', ['a', 'b'], ['<a>a</a>', 'b'], ['<a>a</a>', 'b']],
  ['unorderedList', 'a', undefined, ['a']],
  ['unorderedList', ['a', '', 'b'], undefined, ['a', 'b']],
  // Plain text, unlike the others: what looks like markup was quoted.
  ['citation', 'a <b> & b', undefined, 'a <b> & b'],
] as const)('%s %j with links %j shows %j', (paragraphType, value, links, shown) => {
  // The table's lists are readonly through "as const"; the spread turns them into ordinary arrays.
  const copy = (texts: string | readonly string[]) =>
    typeof texts === 'string' ? texts : [...texts];
  const [block] = build([
    {
      paragraphType,
      paragraphValue: copy(value),
      ...(links === undefined ? null : { paragraphValueLinks: copy(links) }),
    },
  ]);
  expect(block?.paragraphValue).toEqual(shown);
});

test('nothing stands where a piece of another site or a link is empty', () =>
  expect(
    build([{ paragraphType: 'html', paragraphValue: ' ' }, { paragraphType: 'link' }]),
  ).toEqual([]));
