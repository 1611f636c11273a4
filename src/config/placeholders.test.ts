/*
 * Checks how values are put into the placeholders of a template.
 */
import { placeholderTranslator } from './placeholders';

// Inserted text is neither expanded again nor read as a replacement pattern. 0 and false are
// printed; null, missing and inherited names give nothing.
test.each([
  ['{{a}} und {{a}}', { a: 'x' }, 'x und x'],
  ['„{{a}}”', { a: '$& {{b}} [[c]]' }, '„$& {{b}} [[c]]”'],
  ['{{n}}{{no}}{{nil}}{{flag}}', { n: 0, nil: null, flag: false }, '0false'],
  ['{{ a }} {{ä}} {{a-b}}', { a: 'x' }, '{{ a }} {{ä}} {{a-b}}'],
  ['{{constructor}}', {}, ''],
])('%s', (template, values, expected) =>
  expect(placeholderTranslator(template, values)).toBe(expected),
);

test('a missing template or missing values give an error text', () => {
  expect(placeholderTranslator(undefined, {})).toBe('error in template');
  expect(placeholderTranslator('x', undefined)).toBe('error in template');
});
