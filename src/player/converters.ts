/*
 * Turns documents and radio streams into the tracks the player works with, and turns both back
 * into the stream shape. A document's audio data is looked up first and then merged with its
 * texts; a stream's metadata is fetched as JSONP and combined with the listener's quality setting.
 * The two paths fail differently: a document that can't be converted is reported and yields null,
 * while a missing stream throws. Only the document path touches the shared loading state.
 */
import { bubbleError, CustomError, handleError } from '@radio/toolkit';
import { getStreamImages, getTeaserImageUrl } from '@/api/images';
import { fetchJsonPQuery, parseJsonP } from '@/api/jsonP';
import { type CDSDocument, CDSStreamTypeEnum, type JsonPMedia } from '@/api/model';
import { isDownloaded } from '@/api/offlineAudio';
import { toDateText } from '@/config/stationTime';
import { isStreamQualityHigh } from '@/store/slices/appSettingsSlice';
import { selectHasRegionalStream } from '@/store/slices/stationStreamsSlice';
import { store } from '@/store/store';
import {
  getAudioData,
  getAudioEntry,
  getAudioUrl,
  isDateLessThan30Days,
  readAudioAddress,
} from '@/player/media/audioData';
import { getNewestRequest } from '@/player/playing/playRequest';
import { getSelectedStream } from '@/player/radio/streams';
import { PlayerIsLoadingObservable } from './subjects';
import { constructTrack, parseDuration } from './track';
import type { PlayerTrack, StationStream } from './types';

/**
 * Gives an empty string, not undefined, when the date is missing, 0 or too far off, so the track's
 * teaserText keeps its number of entries.
 */
const getAvailability = (validTo?: number): string =>
  validTo && isDateLessThan30Days(validTo) ? `Verfügbar bis: ${toDateText(validTo)}` : '';

const buildAudioTrack = async (document: CDSDocument): Promise<PlayerTrack> => {
  const { audioUrl, trackerData, broadcastDate } = await getAudioData(document);
  // Caught in teaserItemToTrack, which reports it and returns null.
  if (!audioUrl) throw new Error('The audio has no address');
  const audio = getAudioEntry(document);
  // The parsed seconds are for the player; the line for the listener shows the original text.
  // 01:00:05 gives a duration of 3605 and the text "01:00:05 Min.".
  const duration = parseDuration(audio?.mediaDuration);
  // An empty audioTitle must fall through to title, which ?? would not do.
  const title = document.audioTitle || document.title || '';
  const programmeTitle = document.programme?.title ?? '';
  return constructTrack({
    url: audioUrl,
    id: document.uuid ?? audioUrl,
    uuid: document.uuid ?? '',
    title,
    teaserTitle: title,
    artist: programmeTitle,
    album: programmeTitle,
    artwork: getTeaserImageUrl(document),
    duration,
    audioTeaser: document,
    teaserText: [
      ...(document.teaserText ?? []),
      [broadcastDate && `${broadcastDate} Uhr`, duration > 0 && `${audio?.mediaDuration} Min.`]
        .filter(Boolean)
        .join(' | '),
      getAvailability(audio?.validTo),
    ],
    showNotes: document.shownotes,
    streamType: document.streamType ?? CDSStreamTypeEnum.Ondemand,
    hasepg: false,
    onAirSubtitle: [''],
    onAirTitle: '',
    trackerData,
    availableOffline: isDownloaded(document),
    programme: document.programme,
    mediaType: document.mediaType,
    containsMedia: document.containsMedia,
    isSubscribable: document.isSubscribable,
  });
};

/** Returns null if the document has no playable audio. */
export const teaserItemToTrack = async (
  document: CDSDocument,
  announceLoading = true,
): Promise<PlayerTrack | null> => {
  // Taken before the first await, so it stands for the request that was newest at the call. Asked
  // for later, it could be a newer one, and this conversion would then switch off the loading
  // state of another start.
  const request = getNewestRequest();
  // A newer request sets the loading state itself.
  const endLoading = (): void => {
    if (request.isCurrent()) PlayerIsLoadingObservable.next(false);
  };
  if (announceLoading) PlayerIsLoadingObservable.next(true);
  try {
    const track = await buildAudioTrack(document);
    // With announceLoading false, a success leaves the loading state to the caller; a failure
    // below ends it in either case, as no track will follow.
    if (announceLoading) endLoading();
    return track;
  } catch (error) {
    handleError(error, {
      topic: 'converter:teaserItemToTrack',
      message: 'Loading False: error teaser to track',
    });
    endLoading();
    return null;
  }
};

/** The message for the listener when a stream can't be loaded. */
export const streamUserMessage = {
  userMessage: {
    title: 'Fehler',
    message: 'Beim laden des Livestreams ist ein Fehler aufgetreten',
  },
  skip: { snackBar: false, capture: false },
};

/**
 * Typed as never, so callers can return it where a track is expected. The topic key is left out
 * when there is none, rather than passed on as undefined.
 */
export const raiseMissingStream: (topic?: string) => never = (topic) => {
  const info = 'no default stream available';
  const extra = { info, location: 'setTrackToLivestream', file: 'playerHelper' };
  return bubbleError(new CustomError(info, { extra }), {
    ...(topic ? { topic } : {}),
    ...streamUserMessage,
  });
};

/** A regional stream may have no programme guide; then the selected stream's guide is used. */
const getGuideAddress = async (
  stream: StationStream,
  isGeneric: boolean,
): Promise<string | undefined> => {
  // Only undefined leads to the fallback. An empty epgUrl is returned as it is, and jsonpToTrack
  // then counts it as no guide.
  if (stream.epgUrl !== undefined) return stream.epgUrl;
  if (isGeneric || !selectHasRegionalStream(store.getState())) return undefined;
  return (await getSelectedStream())?.epgUrl;
};

/** The listener may prefer a stream that needs less data. */
const getSource = (
  metadata: JsonPMedia | undefined,
  stream: StationStream,
): Pick<PlayerTrack, 'url' | 'type' | 'title'> => {
  // Also the last resort for low quality, when the stream has neither lqMp3 nor lqHls. Empty
  // strings are passed over like missing values, for the title too.
  const url = readAudioAddress(metadata);
  const title = stream.teaser?.title ?? '';
  if (isStreamQualityHigh(store.getState())) {
    const isHls = metadata?.mediaResource?.dflt?.mediaFormat === 'hls';
    return { url, title, type: isHls ? 'hls' : 'default' };
  }
  const { lqMp3, lqTitle } = stream.parameters ?? {};
  return { url: lqMp3 || stream.lqHls || url, title: lqTitle || title, type: 'default' };
};

/**
 * The id joins stream type and uuid, such as live-1, and so differs from the bare uuid that
 * identifies a document's track. A loop always counts as having a guide, and only a loop gets a
 * teaserText here.
 */
export const jsonpToTrack = async (
  metadata: JsonPMedia | undefined,
  stream: StationStream,
  isLoop: boolean,
  isGeneric: boolean,
): Promise<PlayerTrack> =>
  constructTrack({
    ...getSource(metadata, stream),
    ...getStreamImages(stream),
    id: `${stream.streamType ?? ''}-${stream.uuid}`,
    uuid: stream.uuid,
    isGeneric,
    hasepg: Boolean(await getGuideAddress(stream, isGeneric)) || isLoop,
    teaserText: isLoop ? [stream.teaser?.teaserText ?? ''] : undefined,
    streamType: stream.streamType,
    trackerData: metadata?.trackerData,
  });

export const streamToTrack = async (
  stream: StationStream | null | undefined,
  isGeneric = false,
): Promise<PlayerTrack> => {
  // Callers may pass the result of a search that found nothing; the error then reaches them as a
  // rejected promise.
  if (!stream || stream.jsonpUrl === undefined) return raiseMissingStream();
  const metadata = parseJsonP(await fetchJsonPQuery({ url: stream.jsonpUrl }));
  const isLoop = stream.streamType === CDSStreamTypeEnum.Loop;
  return jsonpToTrack(metadata, stream, isLoop, isGeneric);
};

/**
 * The word none stands where an address belongs, so the result carries the track's identity and
 * texts but not the source of its audio. Without an audioTeaser both texts are empty.
 */
export const trackToStream = (track: PlayerTrack): StationStream => ({
  jsonpUrl: 'none',
  streamType: track.streamType,
  position: 0,
  uuid: track.uuid ?? '',
  teaser: {
    image: { alt: '', baseUrl: '', title: '' },
    teaserText: track.audioTeaser?.teaserText?.join('') ?? '',
    title: track.audioTeaser?.audioTitle ?? '',
  },
});

/**
 * Here title comes before audioTitle, the reverse of buildAudioTrack. Link and image use title
 * alone and stay untitled when only audioTitle is set. The teaser paragraphs are joined without a
 * space between them.
 */
export const teaserToStream = (document: CDSDocument): StationStream => {
  const { title = '' } = document;
  return {
    position: 1,
    streamType: document.streamType,
    uuid: document.uuid ?? '',
    jsonpUrl: getAudioUrl(document),
    teaser: {
      title: title || document.audioTitle || '',
      teaserText: document.teaserText?.join('') ?? '',
      link: { title, link: document.shareLink },
      image: { alt: '', baseUrl: getTeaserImageUrl(document), title },
    },
  };
};
