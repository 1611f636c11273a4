/*
 * Checks the parameters for each kind of target: the query is not part of the id, and an address
 * without a last path segment or that cannot be parsed gives null.
 */
import { getMoreTarget } from './moreTarget';

it.each([
  ['uebersicht', 'https://a.de/x', { apiUrl: 'https://a.de/x', title: 'Neu' }],
  ['labeledFilter', 'https://a.de/doc/id-1?app=orbela', { itemUUID: 'id-1' }],
  ['beitrag', 'https://a.de/doc/id-1', { itemUUID: 'id-1' }],
  ['labeledFilter', 'https://a.de/doc/', null],
  ['beitrag', 'no address', null],
] as const)('leads from "%s" at %s', (type, address, params) => {
  expect(getMoreTarget(address, type, 'Neu')?.params).toEqual(params);
});

it('leads nowhere from other kinds', () => {
  expect(getMoreTarget('https://a.de/x', 'audio', 'Neu')).toBeUndefined();
});
