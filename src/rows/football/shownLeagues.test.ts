/*
 * Tests which leagues are shown, how many cards they get, which date comes next, and how times,
 * keys and ids turn out. The calls get the fixed moment below in place of the real clock, so the
 * results do not depend on the day of the run.
 */
import { type CDSDocument, type NetcastMatch, type SoccerEvent } from '@/api/model';
import { findNextDate, getCardKey, getCards, getClockTime, getShownLeagues } from './shownLeagues';
import { getMatchReport } from './liveReports';

/** Late Wednesday evening; in New York it is still afternoon. */
const now = Date.parse('2026-03-04T22:30:00+01:00');

const league = (title: string, ...matches: NetcastMatch[]): CDSDocument => ({
  uuid: title,
  parameterAttributes: { title },
  matches,
});
const conference = (streamEnd?: string) => ({ conference: true, streamEnd });
const over = conference('2026-03-04T22:00:00+01:00');
const match: SoccerEvent = {
  matchId: 'm',
  home: { id: '1' },
  away: { id: '2' },
  realLiveStatus: 'finished',
};

// The flag tells whether the league is shown, the number how many cards it has. A single entry
// decides by its kind, while two or more show the league in any case. Hence an ended conference
// hides a league when alone but not when a match follows it.
test.each<[string, NetcastMatch[], boolean, number]>([
  ['nothing', [], false, 0],
  ['a date to come', [{ nextDate: '07.03.2026' }], false, 0],
  ['a conference that is over', [over], false, 0],
  ['a conference that is over by the station’s clock', [conference('2026-03-04T22:00')], false, 0],
  ['a conference', [conference('2026-03-04T22:31:00+01:00')], true, 1],
  ['a conference without a readable end', [conference('bald')], true, 1],
  ['a finished match', [match], true, 1],
  ['matches after their conference', [over, match], true, 1],
  ['a match without a team', [{ ...match, away: undefined }, match], true, 1],
])('a league with %s', (_title, matches, isShown, cardCount) => {
  const given = league('Liga', ...matches);
  expect(getShownLeagues([given], now)).toEqual(isShown ? [given] : []);
  expect(getCards(given, now)).toHaveLength(cardCount);
});

// With today the 4th, the window runs from 04.03. to 11.03., both included, so the 3rd and the
// 12th drop out. Equal dates keep the order of the leagues, and texts that are no real date, such
// as 31.02., are passed over.
test.each<[string[], string | undefined]>([
  [['07.03.2026', '05.03.2026'], '2. Liga am 05.03.2026'],
  [['07.03.2026', '07.03.2026'], '1. Liga am 07.03.2026'],
  [['04.03.2026'], '1. Liga am 04.03.2026'],
  [['11.03.2026'], '1. Liga am 11.03.2026'],
  [['03.03.2026', '12.03.2026'], undefined],
  [['demnächst', '31.02.2026'], undefined],
])('of the dates %j the next one is %s', (dates, expected) => {
  const leagues = dates.map((nextDate, index) => league(`${index + 1}. Liga`, { nextDate }));
  const next = findNextDate(leagues, now);
  expect(next && `${next.league} am ${next.nextDate}`).toBe(expected);
});

// In July the station is two hours ahead of UTC, so 13:30Z becomes 15:30.
test('times are those of the station, and nothing where there is none', () => {
  expect(['2026-07-04T13:30:00Z', 'bald', undefined].map(getClockTime)).toEqual(['15:30', '', '']);
});

test('matches that come without an id are still different cards and reports', () => {
  const unnamed = { ...match, matchId: '' };
  // The index steps in for the empty id and gives "match-0" and "match-1".
  expect(getCardKey(unnamed, 0)).not.toBe(getCardKey(unnamed, 1));
  const teams = { home: { id: '1' }, away: { id: '2' } };
  const getId = (audioStream: string): string =>
    getMatchReport({ ...unnamed, audioStream }, teams, {}, '').track.id;
  // Here the stream address takes the place of the id.
  expect(getId('https://a.example')).not.toBe(getId('https://b.example'));
});
