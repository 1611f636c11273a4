/*
 * Runs getSecondLine through a table in which each row lists just the sources that differ from a
 * shared live teaser.
 */
import { type CDSDocument } from '@/api/model';
import { getSecondLine } from './secondLine';

/**
 * Two texts, to show that they are joined by a comma without a space.
 */
const live: CDSDocument = { streamType: 'live', teaserText: ['Musik', 'und mehr'] };
const loop: CDSDocument = { ...live, streamType: 'loop' };
const track = { title: 'Lied', interpret: 'Band' };
const trackParts = ['title', 'interpret'];

it.each([
  [{ hasRadioText: true, track, radioText: 'Text' }, 'Lied - Band'],
  [{ hasRadioText: true, track: { title: 'Lied' } }, 'Lied'],
  [{ hasRadioText: true, radioText: 'Text' }, 'Text'],
  [{ hasRadioText: true }, 'Musik,und mehr'],
  [{ hasRadioText: false, track, radioText: 'Text' }, 'Musik,und mehr'],
  [{ hasRadioText: true, track, teaser: loop }, 'Musik,und mehr'],
  [{ hasRadioText: true, track, teaser: { ...live, streamType: 'ondemand' as const } }, ''],
])('tells what plays %#', (sources, expected) => {
  // The spread comes last, so that a row can replace the live teaser.
  expect(getSecondLine({ teaser: live, trackParts, ...sources })).toBe(expected);
});
