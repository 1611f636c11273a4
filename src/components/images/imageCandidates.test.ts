/*
 * Checks which addresses are tried for a picture, and in which order, and how a stamp is added to
 * an address.
 */
import { addStamp, getImageCandidates } from './imageCandidates';

/**
 * The wish that the rows start from: a row's own fields replace these, so one without a format
 * asks for `square-m` at 400.
 */
const square = {
  format: 'square-m',
  width: 400,
  defaultImageUrl: 'https://i.example/d/%%FORMAT%%',
};

// The order counts, best variant first. The default address is a template as well and gets the
// name of the best variant: a wide picture at 1280 ends with `HDready`, a square one at 400 with
// `square-m`. The first row also shows `http` becoming `https`.
test.each([
  {
    name: 'a template tries every variant of the ratio, then the default image',
    uri: 'http://i.example/a/%%FORMAT%%.jpg',
    expected: [
      'https://i.example/a/square-m.jpg',
      'https://i.example/a/square-xs.jpg',
      'https://i.example/a/Podcast.jpg',
      'https://i.example/d/square-m',
    ],
  },
  {
    name: 'an address that names the best variant has the name swapped',
    uri: 'https://i.example/a/square-m.jpg',
    expected: [
      'https://i.example/a/square-m.jpg',
      'https://i.example/a/square-xs.jpg',
      'https://i.example/a/Podcast.jpg',
      'https://i.example/d/square-m',
    ],
  },
  {
    name: 'one fixed address is tried once: it would not fail a second time',
    uri: 'https://i.example/a.jpg',
    expected: ['https://i.example/a.jpg', 'https://i.example/d/square-m'],
  },
  {
    name: 'a download has a wide picture, or else a square one',
    uri: 'file:///documents/a.jpg',
    format: 'TeaserAufmacher',
    width: 1280,
    expected: [
      'file:///documents/TeaserAufmacher-a.jpg',
      'file:///documents/a.jpg',
      'https://i.example/d/HDready',
    ],
  },
  { name: 'no address', uri: undefined, expected: ['https://i.example/d/square-m'] },
  { name: 'an empty address', uri: '', expected: ['https://i.example/d/square-m'] },
])('$name', ({ expected, ...wish }) =>
  expect(getImageCandidates({ ...square, ...wish })).toEqual(expected),
);

// The stamp begins a query or joins an existing one with `&`. Local files and a stamp of 0 leave
// the address as it is.
test.each([
  ['https://i.example/a.jpg', 17, 'https://i.example/a.jpg?17'],
  ['https://i.example/a.jpg?w=1', 17, 'https://i.example/a.jpg?w=1&17'],
  ['file:///documents/a.jpg', 17, 'file:///documents/a.jpg'],
  ['https://i.example/a.jpg', 0, 'https://i.example/a.jpg'],
])('the stamp %s + %p', (address, stamp, expected) =>
  expect(addStamp(address, stamp)).toBe(expected),
);
