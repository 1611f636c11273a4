import { type CDSDocument } from '@/api/model';
import { getNewestRequest } from '@/player/playRequest';
import { refuseStart } from '@/player/startRule';
import { type HeadlessVideoItem } from '@/player/types';
import { getVideoUrl, loadVideoData, type VideoData } from '@/player/videoData';
import { setHeadlessPlayerItem } from '@/store/slices/videoPlayerRegistrySlice';
import { store } from '@/store/store';
import { isStreamTeaser } from '@/teasers/dispatch';

/** A page lends its own scheme to an address without one; a phone has none to lend. */
const completeScheme = (address: string): string =>
  address.startsWith('//') ? `https:${address}` : address;

/** Some documents bring along what the others' metadata have to be asked for. */
const findVideo = async (document: CDSDocument): Promise<VideoData | undefined> => {
  const { dflt, captionsHash } = document.jsonp?.mediaResource ?? {};
  if (!dflt?.videoURL) return loadVideoData(getVideoUrl(document));
  const vtt = captionsHash?.vtt;
  return {
    videoUrl: completeScheme(dflt.videoURL),
    ...(vtt ? { vttSubtitle: completeScheme(vtt) } : {}),
  };
};

/** Only what is wide gains by a phone that turns. */
export const isWideVideo = ({ videoSizeRatio }: CDSDocument): boolean => videoSizeRatio === '16:9';

const toPlayerItem = (document: CDSDocument, video: VideoData): HeadlessVideoItem => {
  const source = { uri: video.videoUrl };
  if (isStreamTeaser(document)) {
    const { uuid, title = '' } = document;
    return { source, metaData: { externalId: uuid, title, isLiveStream: true } };
  }
  return {
    source,
    metaData: { allowLandscape: isWideVideo(document) },
    ...(video.vttSubtitle ? { subtitles: [{ vtt: video.vttSubtitle }] } : {}),
  };
};

export type VideoPress = {
  /** Laid over what the document says of its video. */
  metaData?: HeadlessVideoItem['metaData'];
  /** Called when there is something to wait for. */
  onAllowed?: () => void;
};

let newestPress: object | undefined;

/**
 * Opens a document's video over the whole app; true when it did. Of several taps the last one
 * counts, whether on a video or on an audio.
 */
export const playVideo = async (
  document: CDSDocument,
  { metaData, onAllowed }: VideoPress = {},
): Promise<boolean> => {
  if (!getVideoUrl(document) || refuseStart()) return false;
  onAllowed?.();
  const press = {};
  newestPress = press;
  const request = getNewestRequest();
  const video = await findVideo(document);
  if (!video?.videoUrl || newestPress !== press || !request.isCurrent()) return false;
  const item = toPlayerItem(document, video);
  store.dispatch(setHeadlessPlayerItem({ ...item, metaData: { ...item.metaData, ...metaData } }));
  return true;
};
