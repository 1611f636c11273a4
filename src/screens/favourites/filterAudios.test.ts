/*
 * Runs filterAudios over one set of saved audios and one of downloads, for each filter in both
 * orders, and compares the uuids.
 */
import { type CDSDocument } from '@/api/model';
import { filterAudios } from './filterAudios';

const DAY = 24 * 60 * 60_000;

/**
 * The picture expired long ago: if its validTo were read in place of the audio's, 'for ever' would
 * turn up under 'lastChance'.
 */
const audio = (uuid: string, days?: number): CDSDocument => ({
  uuid,
  containsMedia: {
    picture: { mediaType: 'image', validTo: 1 },
    [uuid]: { mediaType: 'audio', validTo: days && Date.now() + days * DAY },
  },
});

/**
 * The limit is 30 days, so half a day on either side keeps the result independent of how long the
 * test runs.
 */
const saved = [
  audio('for ever'),
  audio('in 29.5 days', 29.5),
  audio('in 30.5 days', 30.5),
  audio('ended yesterday', -1),
  { uuid: 'without media' },
];
const downloaded = [audio('kept'), audio('ended yesterday', -1)];

const all = saved.map(({ uuid }) => uuid);

test.each([
  ['allAudios', false, all],
  ['allAudios', true, [...all].reverse()],
  ['lastChance', false, ['in 29.5 days', 'ended yesterday']],
  ['lastChance', true, ['ended yesterday', 'in 29.5 days']],
  // Downloads keep their order, and stay when the audio is no longer saved.
  ['downloaded', false, ['kept', 'ended yesterday']],
  ['downloaded', true, ['kept', 'ended yesterday']],
] as const)('%s, last one first: %s', (filterMethod, filterReverse, expected) => {
  const shown = filterAudios(saved, { filterMethod, filterReverse }, downloaded);
  expect(shown.map(({ uuid }) => uuid)).toEqual(expected);
});
