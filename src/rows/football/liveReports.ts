/*
 * Turns conferences and matches from the API into live reports, each a label with a track for the
 * player. Both builders collect the facts that differ and pass them to toReport, which adds the
 * settings that live reports share.
 */
import {
  type CDSParameterAttributes,
  type NetcastConference,
  type SoccerEvent,
  type SoccerTeam,
} from '@/api/model';
import { constructTrack } from '@/player/track';
import { type PlayerTrack } from '@/player/types';

/** A card and the report that it plays. */
export type LiveReport = { label: string; track: PlayerTrack };

type Facts = Pick<PlayerTrack, 'id' | 'artwork' | 'teaserTitle' | 'teaserText'> & {
  url?: string;
};

const toReport = (label: string, artist: string, { url = '', ...facts }: Facts): LiveReport => {
  // Reports without an id would otherwise count as the same one, and all show that they play.
  const id = facts.id || url;
  const track = constructTrack({
    ...facts,
    url,
    id,
    uuid: id,
    title: label,
    artist,
    album: artist,
    streamType: 'ondemand',
    mediaType: 'audio',
    hasepg: false,
    availableOffline: false,
    isSubscribable: false,
    isGeneric: false,
    isLiveStream: true,
    isLiveReport: true,
    disableTeaserActions: true,
  });
  return { label, track };
};

export const getConferenceReport = (
  { matchDay = '', audioStream }: NetcastConference,
  { title = '', competitionId = '', conferenceImageUrl }: CDSParameterAttributes,
  artist: string,
): LiveReport => {
  // Title "2. Liga" and match day "25" give "Konferenz 2. Liga 25. Spieltag". This is also the
  // track's title, which tells conferences with the same competition id apart.
  const label = `Konferenz ${title} ${matchDay}. Spieltag`;
  return toReport(label, artist, {
    id: competitionId,
    url: audioStream,
    artwork: conferenceImageUrl,
    teaserTitle: `Spieltag: ${matchDay}. Spieltag ${title}`,
    teaserText: [label],
  });
};

export const getMatchReport = (
  match: SoccerEvent,
  teams: { home: SoccerTeam; away: SoccerTeam },
  { title = '', encounterImageUrl }: CDSParameterAttributes,
  artist: string,
): LiveReport => {
  const { matchId, matchDay = '', audioStream, venue, town } = match;
  const label = `${teams.home.name ?? ''} : ${teams.away.name ?? ''}`;
  // The filter drops a missing venue or town together with its comma; without both, the second
  // text is empty.
  return toReport(label, artist, {
    id: matchId,
    url: audioStream,
    artwork: encounterImageUrl,
    teaserTitle: `Spieltag: ${title} ${matchDay}. Spieltag `,
    teaserText: [label, [venue, town].filter(Boolean).join(', ')],
  });
};
