import { station } from '@/config/buildConstants';
import { getEbboConfig, getGeneralScreenTexts, getMaxiPlayerScreenTexts } from '@/config/getters';
import { buildModeratorsPhrase } from '@/player/radio/nowPlaying';
import { type Moderator, type PlaylistTrack } from '@/player/types';

type TitleAndProgram = { title?: string; program?: string };

/** What is known of the current track. */
export type PlayerMetaData = {
  isLive: boolean;
  isLoop: boolean;
  isStream: boolean;
  /** Started from a content item, not from the station's own list. */
  isGeneric: boolean;
  /** Not one of the station's streams: the track itself holds all known data. */
  isTemporaryStream: boolean;
  temporaryStream?: TitleAndProgram;
  onDemandEpg?: TitleAndProgram;
  liveEpg?: TitleAndProgram & { moderators?: readonly Moderator[] };
  playlistTrack?: string;
  radioText?: string;
  livestream?: { name?: string };
};

export type MetaLines = { firstTextLine: string; secondTextLine: string };

/** The title of a song, built from the fields named in the configuration. */
export const joinTrackParts = (track: PlaylistTrack, parts: readonly string[]): string =>
  parts
    // A song may have several performers.
    .map((part) => [track[part]].flat().filter(Boolean).join(', '))
    .filter(Boolean)
    .join(' - ');

const stationNames: Partial<Record<string, string>> = {
  VIVANTO: 'Vivanto',
  QRX2: 'QRX 2',
  QRX3: 'QRX 3',
  QRX4: 'QRX 4',
  QRX5: 'QRX 5',
};

export const getStationName = (): string => {
  const key = station.toUpperCase();
  return getGeneralScreenTexts().fallbackStationName || (stationNames[key] ?? key);
};

/** This programme is all music: the slogan would stand under its title for hours. */
const TITLE_WITHOUT_SLOGAN = 'VIVANTO TIVVO';

/** Stands under the title of a programme while no song is known. */
export const getSlogan = (programme?: string): string =>
  programme === TITLE_WITHOUT_SLOGAN ? '' : getMaxiPlayerScreenTexts().metaContainerFill;

const getFillText = ({ liveEpg }: PlayerMetaData): string => getSlogan(liveEpg?.title);

/** "Nachtfahrt mit Anna Schmidt"; undefined without a list of moderators, even an empty one. */
const getProgramWithModerators = ({ liveEpg }: PlayerMetaData): string | undefined =>
  liveEpg?.moderators && liveEpg.program
    ? `${liveEpg.program} ${buildModeratorsPhrase(liveEpg.moderators)}`
    : undefined;

const getLiveTitle = (metaData: PlayerMetaData): string | undefined => {
  const { playlistTrack, radioText, liveEpg, livestream } = metaData;
  const usesRadioText = getEbboConfig().playerConfiguration.shouldUseRadioTextWhenNoMusic;
  return (
    playlistTrack ||
    (usesRadioText && radioText) ||
    getProgramWithModerators(metaData) ||
    liveEpg?.program ||
    liveEpg?.title ||
    livestream?.name
  );
};

const getFirstLine = (metaData: PlayerMetaData): string => {
  const { isTemporaryStream, isStream, isGeneric, isLive, isLoop } = metaData;
  const { temporaryStream, onDemandEpg, liveEpg } = metaData;
  const read = (group?: TitleAndProgram): string =>
    group ? (group.title ?? '') : getStationName();
  if (isTemporaryStream) return temporaryStream?.title ?? '';
  if (!isStream) return read(onDemandEpg);
  if (isGeneric && isLive) return read(liveEpg);
  if (isLoop) return read(onDemandEpg);
  return getLiveTitle(metaData) || getStationName();
};

const getSecondLine = (metaData: PlayerMetaData): string => {
  const { isTemporaryStream, isStream, isGeneric, isLoop, playlistTrack } = metaData;
  if (isTemporaryStream) return metaData.temporaryStream?.program ?? '';
  if (!isStream) return metaData.onDemandEpg?.program ?? '';
  if (isGeneric) return '';
  if (isLoop || !playlistTrack) return getFillText(metaData);
  return getProgramWithModerators(metaData) ?? getFillText(metaData);
};

/** The song over its programme; between songs the programme over the station's slogan. */
export const getLinesForMetaContainer = (metaData: PlayerMetaData): MetaLines => ({
  firstTextLine: getFirstLine(metaData),
  secondTextLine: getSecondLine(metaData),
});
