/*
 * Tests the storages that share localStorage: that they and the apps of different stations stay
 * apart, that fast values keep their type, and that failed writes are reported. The imported
 * storages chose their prefixes at load, whereas the test with two stations calls `prefixed`
 * itself.
 */
import { asyncStorage, fastStorage } from '.';
import { prefixed } from './prefixed';

beforeEach(() => localStorage.clear());
afterEach(() => jest.restoreAllMocks());

test('clearing one storage keeps the other', async () => {
  await asyncStorage.setItem('root', '{}');
  fastStorage.set('root', 'fast');
  await asyncStorage.clear();
  expect(await asyncStorage.getAllKeys()).toEqual([]);
  expect(fastStorage.getString('root')).toBe('fast');

  await asyncStorage.setItem('root', '{}');
  fastStorage.clear();
  expect(fastStorage.getString('root')).toBeUndefined();
  expect(await asyncStorage.getItem('root')).toBe('{}');
});

test('the apps of two stations at one address keep their own entries', () => {
  // Written before entries could belong to another station's app.
  localStorage.setItem('async:root', 'first');
  // `beforeEach` has also removed the owner entry, so this call makes 'first' the owner. Its
  // prefix is plain `async:`, which includes the older entry; the second app gets `second:async:`.
  prefixed('async:', 'first').set('other', 'first');
  const second = prefixed('async:', 'second');
  expect(second.get('root')).toBeNull();
  second.set('root', 'second');
  second.clear();

  const first = prefixed('async:', 'first');
  expect(first.keys()).toEqual(['root', 'other']);
  expect(first.get('root')).toBe('first');
});

test('fast values keep their type and tell of their change', () => {
  const changed: string[] = [];
  const subscription = fastStorage.onChange((key) => changed.push(key));
  fastStorage.set('flag', false);
  fastStorage.set('text', 'true');
  subscription.remove();
  fastStorage.set('later', true);
  expect([fastStorage.getBoolean('flag'), fastStorage.getString('flag')]).toEqual([
    false,
    undefined,
  ]);
  // The text is stored as JSON, with its quotes, and so differs from the boolean.
  expect([fastStorage.getBoolean('text'), fastStorage.getString('text')]).toEqual([
    undefined,
    'true',
  ]);
  expect(changed).toEqual(['flag', 'text']);
});

test('a full storage rejects; nothing is lost in silence', async () => {
  // Storage methods live on the prototype, so the spy is set there.
  jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  await expect(asyncStorage.setItem('root', '{}')).rejects.toThrow('full');
  // This storage is synchronous, so it throws where the other one rejects.
  expect(() => fastStorage.set('flag', true)).toThrow('full');
});
