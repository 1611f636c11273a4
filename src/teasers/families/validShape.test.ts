/*
 * Checks both outcomes of the lookup: 'max' is a key of the templates, 'special' isn't and gives
 * 'min', the first key.
 */
import { type CDSDocument } from '@/api/model';
import { getValidTeaserShape } from './validShape';

test('a shape that the family lacks becomes its first', () => {
  const templates = { min: 1, max: 2 };
  const item: CDSDocument = { teaserFormat: { teaserShape: 'max' } };
  expect(getValidTeaserShape({ item, templates, forcedShape: '' })).toBe('max');
  expect(getValidTeaserShape({ item, templates, forcedShape: 'special' })).toBe('min');
});
