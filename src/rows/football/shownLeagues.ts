import {
  type NetcastConference,
  type NetcastLeague,
  type NetcastMatch,
  type NetcastNextDate,
  type SoccerEvent,
} from '@/api/model';
import { addDays, readDateText, readStationTime, toClock, toDay } from '@/config/stationTime';

export const isConference = (match: NetcastMatch): match is NetcastConference =>
  'conference' in match;

const isNextDate = (match?: NetcastMatch): match is NetcastNextDate =>
  match !== undefined && 'nextDate' in match;

/** A conference without a valid end time counts as running. */
const hasEnded = ({ streamEnd }: NetcastConference, now: number): boolean =>
  readStationTime(streamEnd) < now;

/** The leagues that have a live report or results. */
export const getShownLeagues = (leagues: readonly NetcastLeague[], now: number): NetcastLeague[] =>
  leagues.filter(({ matches = [] }) => {
    const [first] = matches;
    if (!first || matches.length > 1) return matches.length > 1;
    return !isNextDate(first) && !(isConference(first) && hasEnded(first, now));
  });

type NextDate = { league: string; nextDate: string };

const DAYS_AHEAD = 7;

/** The next live broadcast within the coming days. A date of today counts until midnight. */
export const findNextDate = (
  leagues: readonly NetcastLeague[],
  now: number,
): NextDate | undefined => {
  const today = toDay(now);
  const lastDay = addDays(today, DAYS_AHEAD);
  const dates = leagues.flatMap(({ matches, parameterAttributes }) => {
    const first = matches?.[0];
    if (!isNextDate(first)) return [];
    const { nextDate } = first;
    const day = readDateText(nextDate);
    return day >= today && day <= lastDay
      ? [{ league: parameterAttributes?.title ?? '', nextDate, day }]
      : [];
  });
  // If two days are equal, the first entry wins.
  return dates.sort((a, b) => a.day.localeCompare(b.day))[0];
};

/** "15:30" in the station's time zone; empty for an invalid time. */
export const getClockTime = (moment?: string): string => toClock(readStationTime(moment));

/** The entries of a league that get their own card. */
export const getCards = (
  { matches = [] }: NetcastLeague,
  now: number,
): (NetcastConference | SoccerEvent)[] =>
  matches.filter((match): match is NetcastConference | SoccerEvent => {
    if (isConference(match)) return !hasEnded(match, now);
    return !isNextDate(match) && Boolean(match.home && match.away);
  });

/** Some matches come without an id. With equal keys, cards would stay that are long gone. */
export const getCardKey = (card: NetcastConference | SoccerEvent, index: number): string =>
  isConference(card) ? `conference-${card.streamStart}` : card.matchId || `match-${index}`;
