/*
 * Checks the pure functions behind the search filters: finding the group of kinds, switching one
 * filter on or off, and dropping filters that are no longer offered. The tables pass plain arrays
 * and objects, so nothing has to be rendered.
 */
import { type Facets, getTypeFacets, keepOffered, toggleFacet } from './facets';

const facetField = 'documentType_s';
const audio = { key: facetField, value: 'audio' };
const video = { key: facetField, value: 'video' };
const year = { key: 'year_i', value: '2024' };
const types = [
  { facetField, name: 'audio', count: 2 },
  { facetField, name: 'link', count: 1 },
];
const facets: Facets = { type: types, years: [{ facetField: 'year_i', name: '2024', count: 3 }] };

test('the kinds of hits are found among the other counts', () => {
  // toBe demands the very same array, so the group must be returned as it is and not as a copy.
  expect(getTypeFacets(facets)).toBe(types);
  expect(getTypeFacets(undefined)).toEqual([]);
});

test.each([
  ['switches on', [], audio, [audio]],
  ['switches off', [year, audio], audio, [year]],
  ['takes the place of another', [audio, year], video, [year, video]],
])('a pressed kind %s', (_case, selected, chosen, expected) => {
  expect(toggleFacet(selected, chosen)).toEqual(expected);
});

test.each([
  ['stays while it is offered', facets, [audio]],
  ['goes with its pill', { type: types.slice(1) }, []],
  ['goes when the counts didn’t come', undefined, []],
])('a filter %s', (_case, offered, expected) => {
  expect(keepOffered([audio], offered)).toEqual(expected);
});
