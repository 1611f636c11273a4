/*
 * Checks how a player report becomes a place on the seek bar, and how a place on the bar becomes a
 * clock time. The table covers on-demand and live tracks with playing, paused and stopped states.
 */
import { type PlayerTrack } from '@/player/types';
import { getClockLabel, type PlayerReport, toFraction } from './seekFraction';

const idle = { isLoading: false, isPlaying: false, isPaused: false, isStopped: false };
const playing = { ...idle, isPlaying: true };
const paused = { ...idle, isPaused: true };
const stopped = { ...idle, isStopped: true };

const audio = { id: 'a', url: 'a.mp3', streamType: 'ondemand' } as PlayerTrack;
const live = { id: 'live-a', url: 'a.m3u8', streamType: 'live' } as PlayerTrack;

/**
 * With a delay of 0, the live cases get their fraction from duration minus position.
 */
const report = (
  track: PlayerTrack,
  position: number,
  duration: number,
  state = playing,
): PlayerReport => ({ track, position, duration, delay: 0, state });

test.each<[name: string, report: PlayerReport, fraction: number]>([
  ['an audio, unrounded', report(audio, 1, 3), 1 / 3],
  ['an audio paused at its place', report(audio, 30, 60, paused), 0.5],
  ['an audio stopped at its place, where it will go on', report(audio, 30, 60, stopped), 0.5],
  ['an audio of unknown length', report(audio, 0, 0), 0],
  ['live, a little late: rounded up', report(live, 7190, 7200), 1],
  ['live, an hour late', report(live, 3600, 7200), 0.5],
  ['live, an hour late but for a few seconds', report(live, 3604, 7200), 0.5],
  ['live, paused', report(live, 3600, 7200, paused), 1],
  ['live without a window', report(live, 0, 0), 1],
])('%s', (_name, value, fraction) => {
  // For 3604 of 7200 seconds the raw value is 50.06 percent; less the slack of 0.1 it rounds up to
  // 50, not 51.
  expect(toFraction(value)).toBe(fraction);
});

test('the clock is Berlin’s, on both sides of its changes to summer time', () => {
  // Noon UTC is 14:00 in Berlin; half of 7200 seconds back gives 13:00.
  const summer = Date.parse('2026-07-01T12:00:00Z');
  const winter = Date.parse('2026-03-29T00:30:00Z');
  expect(getClockLabel(0.5, 7200, summer)).toBe('13:00 Uhr');
  expect(getClockLabel(0.5, 7200, winter)).toBe('00:30 Uhr');
  expect(getClockLabel(0.99, 7200, summer)).toBe('');
});
