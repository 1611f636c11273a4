import { decodeCharacters } from '@radio/toolkit';
import { getOnDemandDefaultImage, getStreamImages } from '@/api/images';
import { CDSStreamTypeEnum } from '@/api/model';
import { readStationTime, toClock } from '@/config/stationTime';
import { trackToStream } from '@/player/converters';
import { constructTrack } from '@/player/track';
import type { EpgEntry, EpgOnAirResult, PlayerTrack, PlaylistTrack } from '@/player/types';
import { buildModeratorsPhrase, getRunning } from './nowPlaying';

/** The guide's times are shown in the station's time zone, not in the phone's. */
const toTime = (time?: string): string => toClock(readStationTime(time));

const getOnAirLines = (epg: EpgEntry): string[] => [
  `${toTime(epg.startTime)} - ${toTime(epg.endTime)} Uhr`,
  buildModeratorsPhrase(epg.moderatoren),
  epg.untertitel?.join('\n') ?? '',
  // Decoded first, because escaped characters end with a semicolon.
  decodeCharacters(epg.kurztext ?? '').replaceAll(';', ''),
  ...(epg.programmGuide ? (epg.programmGuide.copytext ?? []).map(({ text = '' }) => text) : ['']),
];

/** The current track as the player shows it; a live stream gets the programme that is on air. */
export const updateTrackObj = (
  track: PlayerTrack | null,
  onAir?: EpgOnAirResult,
  playlistTrack?: PlaylistTrack | null,
): PlayerTrack | null => {
  if (!track) return null;
  // Everything else has texts of its own. `trackIsLiveStream` would also include an audio whose id
  // happens to contain "live".
  if (
    track.streamType !== CDSStreamTypeEnum.Live &&
    track.streamType !== CDSStreamTypeEnum.LiveGeneric
  ) {
    return constructTrack({ ...track, artwork: track.artwork || getOnDemandDefaultImage() });
  }
  const running = getRunning(onAir);
  const epg = running?.epg;
  return constructTrack({
    ...track,
    ...getStreamImages(trackToStream(track), running, playlistTrack),
    teaserTitle: epg?.hauptTitel,
    teaserText: epg ? getOnAirLines(epg) : [],
    onAirTitle: epg?.sendetitel,
    onAirSubtitle: epg?.moderatorenhinweis ? [epg.moderatorenhinweis] : undefined,
    moderators: epg?.moderatoren ?? [],
    moderatorString: buildModeratorsPhrase(epg?.moderatoren),
  });
};
