/*
 * Finds the audio of a document and gathers what is needed to play it. A downloaded copy wins in
 * getAudioData; without one, the address comes from the JSONP metadata, which is requested only if
 * the document doesn't carry it already. getOnlineAudioUrl takes the same way but never looks for
 * a download.
 */
import { findMedia } from '@/api/containedMedia';
import { fetchJsonPQuery, parseJsonP } from '@/api/jsonP';
import {
  type CDSDocument,
  type ContainedMedia,
  type JsonPMedia,
  type JsonPTrackerData,
} from '@/api/model';
import { findOfflineAudio } from '@/api/offlineAudio';
import { addMonth } from '@/config/stationTime';

interface AudioData {
  audioUrl: string;
  trackerData?: JsonPTrackerData;
  /**
   * Empty for a download, and when the metadata names no air time.
   */
  broadcastDate: string;
}

export const getAudioEntry = (document?: CDSDocument | null): ContainedMedia | undefined =>
  findMedia(document, 'audio');

export const getAudioUrl = (document?: CDSDocument | null): string | undefined =>
  getAudioEntry(document)?.url;

/**
 * Rejects if there is neither metadata nor an audio address, but may also resolve to undefined, so
 * callers have to cope with both.
 */
const getMetadata = async (document: CDSDocument): Promise<JsonPMedia | undefined> => {
  if (document.jsonp) return document.jsonp;
  const url = getAudioUrl(document);
  if (!url) throw new Error('The document has no audio');
  return parseJsonP(await fetchJsonPQuery({ url }));
};

export const readAudioAddress = (metadata?: JsonPMedia): string =>
  (metadata?.mediaResource?.dflt?.audioURL ?? '').replace(/^\/\//, 'https://');

/** The online address, even if the audio is downloaded. */
export const getOnlineAudioUrl = async (document?: CDSDocument): Promise<string> =>
  document ? readAudioAddress(await getMetadata(document)) : '';

export const getAudioData = async (document: CDSDocument): Promise<AudioData> => {
  const offlineAudio = await findOfflineAudio(document);
  // Returns before any metadata is read, so a download comes without tracker data.
  if (offlineAudio) return { audioUrl: offlineAudio, broadcastDate: '' };
  const metadata = await getMetadata(document);
  return {
    audioUrl: readAudioAddress(metadata),
    trackerData: metadata?.trackerData,
    broadcastDate: metadata?.trackerData?.trackerClipAirTime ?? '',
  };
};

/** At most one calendar month ahead. */
export const isDateLessThan30Days = (date: number): boolean => date <= addMonth(Date.now());
