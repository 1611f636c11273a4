import {
  type CDSDocument,
  type NetcastConference,
  type NetcastMatch,
  type NetcastNextDate,
  type SoccerEvent,
} from '@/api/model';
import { addDays, readDateText, readStationTime, toClock, toDay } from '@/config/stationTime';

export const isConference = (match: NetcastMatch): match is NetcastConference =>
  'conference' in match;

const isNextDate = (match?: NetcastMatch): match is NetcastNextDate =>
  match !== undefined && 'nextDate' in match;

/** A conference without a readable end goes on. */
export const hasEnded = ({ streamEnd }: NetcastConference, now: number): boolean =>
  Date.parse(streamEnd ?? '') < now;

/** The leagues that have something to listen to, or results to tell. */
export const getShownLeagues = (leagues: readonly CDSDocument[], now: number): CDSDocument[] =>
  leagues.filter(({ matches = [] }) => {
    const [first] = matches;
    if (!first || matches.length > 1) return matches.length > 1;
    return !isNextDate(first) && !(isConference(first) && hasEnded(first, now));
  });

type NextDate = { league: string; nextDate: string };

const DAYS_AHEAD = 7;

/** The earliest live broadcast of the days to come. A date of today counts until the day is over. */
export const findNextDate = (
  leagues: readonly CDSDocument[],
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
  // Of equal ones the first stays the first.
  return dates.sort((a, b) => a.day.localeCompare(b.day))[0];
};

/** "15:30", where the station is; nothing for what is no time. */
export const getClockTime = (moment?: string): string => toClock(readStationTime(moment));

/** The entries of a league that have a card of their own. */
export const getCards = (
  { matches = [] }: CDSDocument,
  now: number,
): (NetcastConference | SoccerEvent)[] =>
  matches.filter((match): match is NetcastConference | SoccerEvent => {
    if (isConference(match)) return !hasEnded(match, now);
    return !isNextDate(match) && Boolean(match.home && match.away);
  });
