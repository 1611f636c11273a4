import { FALLBACK_IMAGE_URL } from '@/config/buildSettings';
import { getEbboConfig } from '@/config/getters';
import { findMedia, getMediaOwner } from './containedMedia';
import { DEFAULT_IMAGEFORMAT } from './imageVariants';
import { type CDSDocument, CDSStreamTypeEnum, type ContainedMedia } from './model';
import { findOfflineArtwork } from './offlineAudio';

/** The picture of a stream, a programme on air or a track. */
interface Picture {
  baseUrl?: string;
}

/** The fields of a stream that are needed to find its picture. */
interface StreamWithImage {
  streamType?: string;
  teaser?: { image?: Picture };
}

/** The fields of the programme on air that are needed to find its picture. */
interface OnAirWithImage {
  epg?: { broadcastImage?: Picture; moderatoren?: readonly { image?: Picture }[] } | null;
}

/** The field of the track on air that is needed to find its picture. */
interface TitleWithCover {
  cover?: Picture;
}

export interface StreamImageSet {
  /** The picture to show. */
  artwork: string;
  cover?: string;
  broadcastImage?: string;
  moderatorImage?: string;
  teaserImage?: string;
}

export const fallbackDefaultImage = FALLBACK_IMAGE_URL;

/** Puts the name of an image variant into an address template. */
export const qrxImageParser = (
  address: string | null | undefined,
  imageVariantName: string = DEFAULT_IMAGEFORMAT,
): string => {
  if (!address) {
    return '';
  }
  if (address.includes('file:///') && imageVariantName === 'TeaserAufmacher') {
    const fileName = address.lastIndexOf('/') + 1;
    return `${address.slice(0, fileName)}TeaserAufmacher-${address.slice(fileName)}`;
  }
  return address
    .replace('FORMATVARIANT', () => imageVariantName)
    .replace('%%FORMAT%%', () => imageVariantName);
};

const playerImages = () => getEbboConfig().defaultImageConfiguration.player;

export const getOnDemandDefaultImage = (): string =>
  playerImages().ondemand || fallbackDefaultImage;
export const getStreamDefaultImage = (): string =>
  playerImages().livestream || fallbackDefaultImage;
export const getStreamDelayedImage = (): string =>
  playerImages().livestreamDelayed || fallbackDefaultImage;
export const getLockscreenDefaultImage = (): string =>
  playerImages().lockscreen || fallbackDefaultImage;
export const getCoverDefaultImage = (): string =>
  getEbboConfig().defaultImageConfiguration.playlist.cover || fallbackDefaultImage;

export const getTeaserDefaultImage = (mediaType: string = 'default'): string => {
  const images = getEbboConfig().defaultImageConfiguration.teaser;
  return images[mediaType] || images.default || fallbackDefaultImage;
};

const getContainedImage = (document?: CDSDocument | null): ContainedMedia | undefined =>
  findMedia(getMediaOwner(document), 'image');

export const getDefaultContainsMediaTeaserImage = (
  document?: CDSDocument | null,
): string | undefined => getContainedImage(document)?.url;

export const getLastModifiedTimestampContainsMedia = (
  document?: CDSDocument | null,
): number | undefined => getContainedImage(document)?.sophoraLastModified;

/** The picture's address on the image server, which other devices can also load. */
export const getOnlineTeaserImageUrl = (document?: CDSDocument | null): string =>
  document?.teaserImage?.url ||
  getDefaultContainsMediaTeaserImage(document) ||
  getTeaserDefaultImage(document?.mediaType);

/** A downloaded audio uses the picture that was downloaded with it. */
export const getTeaserImageUrl = (document?: CDSDocument | null): string =>
  findOfflineArtwork(document) ?? getOnlineTeaserImageUrl(document);

/** Changes with the picture on the image server. */
export const getOnlineTeaserImageLastModified = (document?: CDSDocument | null): number =>
  document?.teaserImage?.sophoraLastModified ??
  getLastModifiedTimestampContainsMedia(document) ??
  0;

export const getTeaserImageLastModified = (document?: CDSDocument | null): number =>
  findOfflineArtwork(document) ? 0 : getOnlineTeaserImageLastModified(document);

export const getLoopStreamImage = (stream: StreamWithImage): StreamImageSet => ({
  artwork: stream.teaser?.image?.baseUrl || getStreamDefaultImage(),
});

export const getLoopDefaultImage = (streams: readonly StreamWithImage[]): string =>
  streams[0]?.teaser?.image?.baseUrl ?? '';

export const getLiveStreamImages = (
  stream: StreamWithImage,
  onAir?: OnAirWithImage | null,
  title?: TitleWithCover | null,
): StreamImageSet => {
  const cover = title?.cover?.baseUrl || '';
  const broadcastImage = onAir?.epg?.broadcastImage?.baseUrl || '';
  const moderatorImage = onAir?.epg?.moderatoren?.[0]?.image?.baseUrl || '';
  const teaserImage = stream.teaser?.image?.baseUrl;
  return {
    artwork: cover || broadcastImage || moderatorImage || teaserImage || getStreamDefaultImage(),
    cover,
    broadcastImage,
    moderatorImage,
    teaserImage,
  };
};

export const getStreamImages = (
  stream?: StreamWithImage | null,
  onAir?: OnAirWithImage | null,
  title?: TitleWithCover | null,
): StreamImageSet => {
  if (!stream) {
    return { artwork: getStreamDefaultImage() };
  }
  return stream.streamType === CDSStreamTypeEnum.Loop
    ? getLoopStreamImage(stream)
    : getLiveStreamImages(stream, onAir, title);
};

export const getImageUrlForStreamBanner = (
  stream?: StreamWithImage | null,
  onAir?: OnAirWithImage | null,
): string => {
  const picture =
    stream?.streamType === CDSStreamTypeEnum.Loop
      ? stream.teaser?.image
      : onAir?.epg?.broadcastImage;
  return picture?.baseUrl || getStreamDefaultImage();
};
