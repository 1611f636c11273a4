/*
 * Finds out where a document's audio and artwork come from: the copy on the device if there is
 * one, otherwise the network. Online, the document's audio entry leads to metadata, and that holds
 * the playable address and the tracker data. The store decides whether a copy counts as
 * downloaded; the file itself isn't looked at.
 */
import { DateTime } from 'luxon';
import { getTeaserImageUrl } from '@/api/images';
import { fetchJsonPQuery, parseJsonP } from '@/api/jsonP';
import {
  CDSContainsMediaTypeEnum,
  type CDSDocument,
  type ContainedMedia,
  type JsonPMedia,
  type JsonPTrackerData,
} from '@/api/model';
import { timezone } from '@/config/buildConstants';
import { files } from '@/platform/files';
import { isAudioDownloaded } from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';

export interface AudioData {
  audioUrl: string;
  trackerData?: JsonPTrackerData;
  /**
   * Empty for a downloaded audio and when the metadata names no air time.
   */
  broadcastDate: string;
}

/** A document's uuid becomes part of a file's name: nothing in it may lead elsewhere. */
const getOfflinePath = (uuid: string, extension: string): string =>
  `${files.documentsPath}${encodeURIComponent(uuid)}.${extension}`;

export const getOfflinePathAudio = (uuid: string): string => getOfflinePath(uuid, 'mp3');
export const getOfflinePathArtwork = (uuid: string): string => getOfflinePath(uuid, 'jpg');

export const isDownloaded = (document?: CDSDocument | null): boolean =>
  Boolean(document?.uuid && isAudioDownloaded(store.getState(), document.uuid));

/**
 * The first audio entry wins if a document contains several.
 */
export const getAudioEntry = (document?: CDSDocument | null): ContainedMedia | undefined =>
  Object.values(document?.containsMedia ?? {}).find(
    ({ mediaType }) => mediaType === CDSContainsMediaTypeEnum.Audio,
  );

export const getAudioUrl = (document?: CDSDocument | null): string | undefined =>
  getAudioEntry(document)?.url;

const getMetadata = async (document: CDSDocument): Promise<JsonPMedia | undefined> => {
  // Metadata that came with the document saves the request, and then no audio entry is needed
  // either.
  if (document.jsonp) return document.jsonp;
  const url = getAudioUrl(document);
  if (!url) throw new Error('The document has no audio');
  return parseJsonP(await fetchJsonPQuery({ url }));
};

/**
 * An address that begins with two slashes has no protocol and gets `https:`; others stay as they
 * are. Missing metadata gives an empty string, not an error.
 */
export const readAudioAddress = (metadata?: JsonPMedia): string =>
  (metadata?.mediaResource?.dflt?.audioURL ?? '').replace(/^\/\//, 'https://');

/** Where the audio comes from, also when the phone holds a copy. */
export const getOnlineAudioUrl = async (document?: CDSDocument): Promise<string> =>
  document ? readAudioAddress(await getMetadata(document)) : '';

export const getAudioData = async (document: CDSDocument): Promise<AudioData> => {
  // Returns before any request, so a downloaded audio also plays offline, but without tracker
  // data.
  if (document.uuid && isDownloaded(document)) {
    return { audioUrl: getOfflinePathAudio(document.uuid), broadcastDate: '' };
  }
  const metadata = await getMetadata(document);
  return {
    audioUrl: readAudioAddress(metadata),
    trackerData: metadata?.trackerData,
    broadcastDate: metadata?.trackerData?.trackerClipAirTime ?? '',
  };
};

/**
 * Follows the same choice as `getAudioData`, so audio and artwork both come from the device or
 * both from the network.
 */
export const getArtworkUrl = (document: CDSDocument): string =>
  document.uuid && isDownloaded(document)
    ? getOfflinePathArtwork(document.uuid)
    : getTeaserImageUrl(document);

/** At most one calendar month ahead. */
export const isDateLessThan30Days = (date: number): boolean =>
  date <= DateTime.now().setZone(timezone).plus({ months: 1 }).toMillis();
