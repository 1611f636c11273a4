/*
 * Invents a league and a cup whose matches progress with the clock. Nothing is stored: the current
 * time gives the number of the round, the round gives the pairs and ids, and these give the goals.
 * Each request therefore computes the same match again, only further on. Both competitions share
 * the round and its start, and pass their fixtures to matchOf, which works out score, clock and
 * status.
 */
import { DateTime } from 'luxon';
import type { CDSDocument, NetcastMatch, SoccerEvent } from '../../../src/api/model';
import { liveAddress } from '../../media/url';
import { pictureUrl } from '../../pictures/url';
import { idOf } from '../ids';
import { clubs, cupClubs, leagueClubs } from './clubs';
import { DAY, HOUR, pick, type Setting } from './setting';

const MINUTE = 60_000;

/**
 * There is always football to test with: a match day takes three hours, and the next one follows
 * immediately. During its first ten minutes only the date is known.
 */
const MATCH_DAY = 3 * HOUR;
/**
 * Equals the earliest kick-off, so the first two matches begin the moment the fixtures appear.
 */
const ANNOUNCED = 10 * MINUTE;
/**
 * Lies just after the last league match, which kicks off at minute 40 and ends 105 minutes later,
 * at 145.
 */
const CONFERENCE_END = 150 * MINUTE;
/**
 * One kick-off for each pair of league clubs; pairsOf makes as many pairs as there are entries
 * here. Each match has to end within the three hours, because the next round replaces it then.
 */
const KICK_OFFS = [10, 10, 25, 40].map((minutes) => minutes * MINUTE);
const CUP_KICK_OFF = 60 * MINUTE;

const HALF = 45;
const BREAK = 15;
const FULL_TIME = 2 * HALF + BREAK;
const MOST_GOALS = 4;

/**
 * The time zone is fixed, so the date doesn't depend on where the server runs.
 */
const dayText = (time: number): string =>
  DateTime.fromMillis(time, { zone: 'Europe/Berlin' }).toFormat('dd.MM.yyyy');

/** The minute of play, without the half-time break. */
const clockText = (passed: number): string => {
  // Minute 44 after kick-off shows 45’, minutes 45 to 59 show HZ, and minute 60 goes on with 46’.
  if (passed >= HALF && passed < HALF + BREAK) return 'HZ';
  return `${(passed < HALF ? passed : passed - BREAK) + 1}’`;
};

/** The minutes of the goals are the same on each request. */
const goalsOf = (matchId: string, side: string, passed: number): number =>
  Array.from({ length: pick(MOST_GOALS, matchId, side) }, (_, goal) =>
    pick(2 * HALF, matchId, side, goal),
  ).filter((minute) => (minute < HALF ? minute : minute + BREAK) < passed).length;

/**
 * Home and away are positions in the list of all clubs, not team ids.
 */
type Fixture = { id: string; kickOff: number; matchDay: string; home: number; away: number };

const matchOf = (setting: Setting, fixture: Fixture): SoccerEvent => {
  const { id, kickOff, matchDay } = fixture;
  // Rounding down makes this negative until kick-off, even seconds before it, and so keeps the
  // score and the clock out of the response.
  const passed = Math.floor((setting.now - kickOff) / MINUTE);
  const [home, away] = [fixture.home, fixture.away].map((club) => {
    const [name, microname] = clubs[club] ?? [];
    return { id: String(100 + club), name, microname };
  });
  // The match takes place at the ground of the home club.
  const [, , venue, town] = clubs[fixture.home] ?? [];
  const isOver = passed >= FULL_TIME;
  return {
    matchId: id,
    home,
    away,
    ...(passed >= 0
      ? {
          matchResults: {
            matchResult: [home, away].map((team) => ({
              team: { id: team?.id },
              result: String(goalsOf(id, team?.id ?? '', passed)),
            })),
          },
        }
      : null),
    ...(passed >= 0 && !isOver ? { matchTime: clockText(passed) } : null),
    audioStream: liveAddress(setting.baseUrl, setting.station, 'sport'),
    streamStart: new Date(kickOff).toISOString(),
    realLiveStatus: isOver ? 'finished' : 'ongoing',
    matchDay,
    venue,
    town,
  };
};

/** Each club plays every other one: the first keeps its place, the others move on by one. */
const pairsOf = (round: number): [number, number][] => {
  // Seven clubs rotate around the first one, so after seven rounds each has met every other.
  const others = leagueClubs.length - 1;
  const placed = leagueClubs.map((_club, place) =>
    place === 0 ? 0 : 1 + ((place - 1 + round) % others),
  );
  // Pairs the list from both ends. Round 0 gives 0–7, 1–6, 2–5 and 3–4; round 1 gives 0–1, 2–7,
  // 3–6 and 4–5.
  return KICK_OFFS.map((_kickOff, index) => [placed[index] ?? 0, placed[others - index] ?? 0]);
};

/**
 * The ids depend on the title alone, so a competition has the same ones at every station.
 */
const leagueOf = ({ baseUrl }: Setting, title: string, matches: NetcastMatch[]): CDSDocument => ({
  uuid: idOf('league', title),
  mediaType: 'include',
  service: 'wellenappsFussballTeaser',
  parameterAttributes: {
    title,
    competitionId: idOf('competition', title),
    conferenceImageUrl: pictureUrl(baseUrl, 'sport-einzelspiel'),
    encounterImageUrl: pictureUrl(baseUrl, 'sport-einzelspiel'),
  },
  matches,
});

const buildLeague = (setting: Setting, round: number, start: number): NetcastMatch[] => {
  // Counts from 1 to 14 and then starts again: round 13 is match day 14, round 14 is match day 1.
  const matchDay = String(1 + (round % (2 * (leagueClubs.length - 1))));
  if (setting.now < start + ANNOUNCED) return [{ nextDate: dayText(start + ANNOUNCED) }];
  return [
    {
      conference: true,
      streamStart: new Date(start + ANNOUNCED).toISOString(),
      streamEnd: new Date(start + CONFERENCE_END).toISOString(),
      matchDay,
      audioStream: liveAddress(setting.baseUrl, setting.station, 'sport'),
    },
    ...pairsOf(round).map(([home, away], index) =>
      matchOf(setting, {
        id: idOf('match', round, index),
        kickOff: start + (KICK_OFFS[index] ?? 0),
        matchDay,
        home,
        away,
      }),
    ),
  ];
};

/** A single cup match without a conference, on every second match day of the league. */
const buildCup = (setting: Setting, round: number, start: number): NetcastMatch[] => {
  if (round % 2 === 1 || setting.now < start + ANNOUNCED) {
    return [{ nextDate: dayText(start + 3 * DAY) }];
  }
  // The round is even here, so half of it is a whole number. Round 6 gives places 3 and 4, which
  // wrap around to clubs 11 and 8; round 8 gives clubs 8 and 9.
  const [home = 0, away = 0] = [round / 2, round / 2 + 1].map(
    (place) => leagueClubs.length + (place % cupClubs.length),
  );
  const id = idOf('cup', round);
  return [matchOf(setting, { id, kickOff: start + CUP_KICK_OFF, matchDay: '3', home, away })];
};

export const buildLeagues = (setting: Setting): CDSDocument[] => {
  // Rounds are counted in blocks of three hours UTC: at 13:30 the current one began at 12:00.
  const round = Math.floor(setting.now / MATCH_DAY);
  const start = round * MATCH_DAY;
  return [
    leagueOf(setting, 'Landesliga', buildLeague(setting, round, start)),
    leagueOf(setting, 'Landespokal', buildCup(setting, round, start)),
  ];
};
