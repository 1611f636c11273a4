import type { CDSDocument, CDSStreamTypeEnum, JsonPTrackerData } from '@/api/model';
import type { CastPlayerState, CastState } from '@/platform/cast/types';

export type { PlayHistoryEntry } from '@/store/slices/playerHistorySlice';
export type { HeadlessVideoItem } from '@/store/slices/videoPlayerRegistrySlice';

/** Format hint for the player, which recognises all formats except HLS by itself. */
type TrackType = 'hls' | 'default';

interface StreamPicture {
  baseUrl?: string;
  alt?: string;
  title?: string;
}

export interface Moderator {
  firstname?: string;
  lastname?: string;
  /** "Moderation" marks a presenter. */
  funktion?: string;
  image?: StreamPicture;
  link?: string;
}

/**
 * One record for the player, the cast device, the history and the screens. Which fields are set
 * depends on the source of the track.
 */
export interface PlayerTrack {
  /** A document's uuid, or a stream's type, "-" and its uuid. */
  id: string;
  uuid?: string;
  url: string;
  type?: TrackType;
  title?: string;
  artist?: string;
  album?: string;
  genre?: string;
  date?: string;
  artwork?: string;
  /** Seconds. */
  duration?: number;
  streamType?: CDSStreamTypeEnum;
  mediaType?: CDSDocument['mediaType'];
  isGeneric?: boolean;
  hasepg?: boolean;
  /** For the lock screen. Set, like `isEndless`, when the player loads the track. */
  isLiveStream?: boolean;
  /** The audio has no end, like a live stream. */
  isEndless?: boolean;
  /** A live report that the service offers as an audio; it can't be resumed at a position. */
  isLiveReport?: boolean;
  trackerData?: JsonPTrackerData;
  teaserTitle?: string;
  teaserText?: string[];
  /** HTML */
  showNotes?: string;
  onAirTitle?: string;
  onAirSubtitle?: string[];
  moderators?: Moderator[];
  moderatorString?: string;
  /** The document that the track was built from. */
  audioTeaser?: CDSDocument;
  programme?: CDSDocument['programme'];
  containsMedia?: CDSDocument['containsMedia'];
  isSubscribable?: boolean;
  /** Downloaded, so it plays without a connection. */
  availableOffline?: boolean;
  disableTeaserActions?: boolean;
  cover?: string;
  broadcastImage?: string;
  moderatorImage?: string;
  teaserImage?: string;
}

export interface TogglePlayOptions {
  /** Never pause: a track that already plays is loaded again. */
  forceStart?: boolean;
  /** Empty the player before the track is loaded. */
  resetTrack?: boolean;
  /** Seconds; 0 means the position from the play history. */
  position?: number;
  /** Stops instead of pausing, for live and loop streams. */
  stopOnPause?: boolean;
}

/** One stream as the radio interface sends it; fields not named here pass through unread. */
export interface StationStream {
  uuid: string;
  streamType?: CDSStreamTypeEnum;
  position?: number;
  /** The stream's media document; a stream without it can't be loaded. */
  jsonpUrl?: string;
  epgUrl?: string;
  playlistUrl?: string;
  radioTxtUrl?: string;
  lqHls?: string;
  parameters?: {
    lqMp3?: string;
    lqTitle?: string;
    radioTxt?: string;
    programmUrl?: string;
    stationTag?: string;
    /** "true" for an event stream. */
    eventStream?: string;
  };
  teaser?: {
    title?: string;
    teaserText?: string;
    image?: StreamPicture;
    link?: { title?: string; link?: string };
  };
}

export interface PlaylistStream {
  uuid: string;
  name?: string;
  postion?: number;
  playlistUrl: string;
}

export type TextOrTexts = string | readonly string[];

/** One music title of the radio interface. */
export interface PlaylistTrack {
  /** The radio text of a stream identifies the current song by this id. */
  takeId?: string;
  /** Milliseconds since 1970. */
  starttime?: number;
  title?: string;
  publicationTitle?: string;
  interpret?: TextOrTexts;
  artist?: TextOrTexts;
  composer?: TextOrTexts;
  ensemble?: TextOrTexts;
  solist?: TextOrTexts;
  dirigent?: TextOrTexts;
  cover?: StreamPicture;
  startTime?: string;
  [field: string]: unknown;
}

interface EpgRepeat {
  startTime?: string;
  station?: string;
}

export interface EpgEntry {
  epgId?: string;
  /** Berlin time; the offset may be missing. */
  startTime?: string;
  endTime?: string;
  station?: string;
  sendetitel?: string;
  hauptTitel?: string;
  untertitel?: string[];
  kurztext?: string;
  moderatorenhinweis?: string;
  autorenhinweis?: string;
  moderatoren?: Moderator[];
  wiederholungen?: EpgRepeat[];
  broadcastImage?: StreamPicture;
  programmGuide?: { copytext?: { text?: string }[] };
}

export interface EpgOnAirResult {
  epg: EpgEntry;
  /** Index in the day's list; -1 if nothing is on air and `epg` is only a default. */
  index: number;
  mods: { metaContainerModerator: string };
}

export interface RadioTextResult {
  radioText: string;
  takeId: string | null;
}

/** At most one is true. */
export interface PlayerStateFlags {
  isLoading: boolean;
  isPlaying: boolean;
  isPaused: boolean;
  isStopped: boolean;
}

export interface PlayerProgressInfo {
  /** Seconds. */
  position: number;
  duration: number;
  /** The values come from the cast device. */
  connected?: boolean;
}

type CastConnection = Exclude<CastState, 'noDevicesAvailable'>;

export interface CastConnectionState {
  connected: boolean;
  deviceName?: string;
  connectionState: CastConnection;
  /** The track that was last sent to the cast device. */
  track: PlayerTrack | null;
}

export interface CastMediaState {
  streamDuration: number;
  streamPosition: number;
  playerState: CastPlayerState;
}

/** What a track's play button shows. */
export interface TrackActivity {
  isLoading: boolean;
  isPlaying: boolean;
}

export interface TrackPlayState extends TrackActivity {
  /** Far enough behind live that the screens show the delay. */
  isDelayed: boolean;
  delay: number;
}
