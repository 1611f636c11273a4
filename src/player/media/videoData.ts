/*
 * Finds the video of a document and loads the metadata that hold its address and subtitles.
 * loadVideoData gets the text through the query client, parses it and completes the addresses for
 * the player. Both loading functions report errors themselves and then return undefined, so
 * callers check the result instead of catching.
 */
import { handleError } from '@radio/toolkit';
import { findMedia } from '@/api/containedMedia';
import { getHTTPS } from '@/api/https';
import { getTeaserDefaultImage } from '@/api/images';
import { fetchMetadata, parseJsonPVideo } from '@/api/jsonP';
import { type CDSDocument, type ContainedMedia } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { getEbboConfig } from '@/config/getters';
import { deviceFacts } from '@/platform/deviceFacts';

export interface VideoData {
  /** Empty if the document has no video. */
  videoUrl: string;
  /**
   * Missing, rather than empty, if the metadata name no VTT file.
   */
  vttSubtitle?: string;
}

export const getMediaVideo = (document?: CDSDocument | null): ContainedMedia | undefined =>
  findMedia(document, 'video');

export const getVideoUrl = (document?: CDSDocument | null): string | undefined =>
  getMediaVideo(document)?.url;

/**
 * Without a video or an end date, 0 is compared, so the video counts as expired. The end itself is
 * already too late.
 */
export const videoIsValid = (document?: CDSDocument | null): boolean =>
  (getMediaVideo(document)?.validTo ?? 0) > Date.now();

/**
 * An empty address falls back to the default image, too, which `??` wouldn't do.
 */
export const getVideoPreviewImageUrl = (document?: CDSDocument | null): string =>
  getMediaVideo(document)?.playerImageUrl || getTeaserDefaultImage('default');

/** The service's addresses may start with "https://", with "//", or without either. */
export const setHttpsPrefix = (address: string): string => {
  const complete = /^https?:\/\//i.test(address)
    ? address
    : `https://${address.replace(/^\/\//, '')}`;
  return address && getHTTPS(complete);
};

const getUserAgent = (): string => {
  const headers = getEbboConfig().platformConfiguration.ios.customHeaders;
  // 'iOS' is also the answer on other systems, and when the configured header is empty.
  return (deviceFacts.os === 'ios' && headers['User-Agent']) || 'iOS';
};

export const fetchJsonPVideoQuery = async ({
  url,
}: {
  url?: string;
}): Promise<string | undefined> => {
  try {
    return await queryClient.fetchQuery({
      queryKey: ['jsonPVideoQueryKey', url],
      // The query keeps the text, not the parsed object, so loadVideoData parses it again.
      queryFn: () => fetchMetadata(url ?? '', parseJsonPVideo, getUserAgent()),
    });
  } catch (error) {
    handleError(error, { topic: 'useJsonPVideoQuery:fetchJsonPVideoQuery' });
    return undefined;
  }
};

export const VIDEO_FAILURE = 'Das Video konnte nicht geladen werden';

/**
 * Metadata without a video address give an empty `videoUrl`, not undefined; callers have to check
 * for both.
 */
export const loadVideoData = async (url?: string): Promise<VideoData | undefined> => {
  try {
    const media = parseJsonPVideo(await fetchJsonPVideoQuery({ url }))?.mediaResource;
    const vtt = media?.captionsHash?.vtt;
    const videoUrl = setHttpsPrefix(media?.dflt?.videoURL ?? '');
    return { videoUrl, ...(vtt ? { vttSubtitle: setHttpsPrefix(vtt) } : {}) };
  } catch (error) {
    handleError(error, {
      topic: 'VideoplayerEmbedded:loadVideoData',
      userMessage: { message: VIDEO_FAILURE },
      skip: { capture: true },
      level: 'warning',
      tags: { content: 'video' },
      extra: { location: 'loadVideoData', file: 'VideoPlayerEmbedded', mediaUrl: url },
    });
    return undefined;
  }
};
