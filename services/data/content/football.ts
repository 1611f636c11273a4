import type { CDSDocument, NetcastMatch, SoccerEvent } from '../../../src/api/model';
import { liveAddress } from '../../media/url';
import { pictureUrl } from '../../pictures/url';
import { idOf } from '../ids';
import { DAY, HOUR, type Setting } from './setting';

const TEAMS = [
  ['SV Marienau', 'MAR'],
  ['Eintracht Lindenau', 'LIN'],
  ['1. FC Hohenried', 'HOH'],
  ['Borussia Altenhagen', 'ALT'],
  ['Fortuna Kranzbach', 'KRA'],
  ['TuS Steinach', 'STE'],
] as const;

const GROUNDS = ['Kanalstadion', 'Arena am Ring', 'Waldkampfbahn'] as const;

const teamOf = (position: number) => {
  const [name, microname] = TEAMS[position] ?? TEAMS[0];
  return { id: 100 + position, name, microname };
};

const dayText = (time: number): string =>
  new Intl.DateTimeFormat('de-DE', {
    timeZone: 'Europe/Berlin',
    day: '2-digit',
    month: '2-digit',
    year: 'numeric',
  }).format(time);

const liveOf = ({ baseUrl, station }: Setting): string => liveAddress(baseUrl, station, 'sport');

const matchOf = (setting: Setting, position: number): SoccerEvent => {
  const [home, away] = [teamOf(position * 2), teamOf(position * 2 + 1)];
  return {
    matchId: idOf('match', position),
    home,
    away,
    matchResults: {
      matchResult: [
        { team: { id: home.id }, result: 2 - (position % 2) },
        { team: { id: away.id }, result: position % 3 },
      ],
    },
    audioStream: liveOf(setting),
    streamStart: new Date(setting.now - HOUR).toISOString(),
    realLiveStatus: position === 2 ? 'finished' : 'ongoing',
    matchDay: 14,
    venue: GROUNDS[position],
    town: home.name.split(' ').at(-1),
  };
};

const leagueOf = ({ baseUrl }: Setting, title: string, matches: NetcastMatch[]): CDSDocument => ({
  uuid: idOf('league', title),
  mediaType: 'include',
  service: 'wellenappsFussballTeaser',
  parameterAttributes: {
    title,
    competitionId: idOf('competition', title),
    conferenceImageUrl: pictureUrl(baseUrl, 'sport-konferenz'),
    encounterImageUrl: pictureUrl(baseUrl, 'sport-einzelspiel'),
  },
  matches,
});

/** It is always match day: one league plays, the other one says when it will. */
export const buildLeagues = (setting: Setting): CDSDocument[] => [
  leagueOf(setting, 'Landesliga', [
    {
      conference: true,
      streamStart: new Date(setting.now - HOUR).toISOString(),
      streamEnd: new Date(setting.now + HOUR).toISOString(),
      matchDay: 14,
      audioStream: liveOf(setting),
    },
    ...GROUNDS.map((_ground, position) => matchOf(setting, position)),
  ]),
  leagueOf(setting, 'Landespokal', [{ nextDate: dayText(setting.now + 3 * DAY) }]),
];
