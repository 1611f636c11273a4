import { getBestFormat, optimalImageFormatSequence, qrxFormatMap } from './imageVariants';

const namesOf = (variants: readonly { imageVariantName: string }[]): string[] =>
  variants.map(({ imageVariantName }) => imageVariantName);

it.each([
  [100, 'square-m', 'square-xs'],
  [300, 'TeaserAufmacher', 'ZNVAustauschformats'],
  [850, 'square-m', 'square-m'],
  [1000, 'square-m', 'Podcast'],
  [9000, 'fullhd', 'original'],
  [500, 'videowebl', 'videowebl'],
])('finds the best size for %i pixels with the ratio of %s', (width, name, expected) => {
  expect(getBestFormat(width, name).imageVariantName).toBe(expected);
});

it('tries every square size, the fitting one first', () => {
  const squares = qrxFormatMap.filter(({ ratio }) => ratio === 1);
  expect(namesOf(optimalImageFormatSequence(squares, 400))).toEqual([
    'square-m',
    'square-xs',
    'Podcast',
  ]);
});
