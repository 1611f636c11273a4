import { filter, firstValueFrom } from 'rxjs';
import { type CDSDocument } from '@/api/model';
import { getNewestRequest } from '@/player/playing/playRequest';
import { refuseStart } from '@/player/playing/startRule';
import { type HeadlessVideoItem } from '@/player/types';
import {
  getVideoUrl,
  loadVideoData,
  setHttpsPrefix,
  VIDEO_FAILURE,
  type VideoData,
} from '@/player/media/videoData';
import { VideoPlayerIsReady$, watchPlace } from '@/signals/layers';
import { showSnackbar } from '@/signals/snackbar';
import { setHeadlessPlayerItem } from '@/store/slices/videoPlayerRegistrySlice';
import { store } from '@/store/store';
import { isStreamTeaser } from '@/teasers/dispatch';

/** Some documents contain the video's address; for others it must be loaded. */
const findVideo = async (document: CDSDocument): Promise<VideoData | undefined> => {
  const { dflt, captionsHash } = document.jsonp?.mediaResource ?? {};
  if (!dflt?.videoURL) return loadVideoData(getVideoUrl(document));
  const vtt = captionsHash?.vtt;
  return {
    videoUrl: setHttpsPrefix(dflt.videoURL),
    ...(vtt ? { vttSubtitle: setHttpsPrefix(vtt) } : {}),
  };
};

/** Only a wide video gets larger when the phone is turned. */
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
  /** Overrides the document's own metadata of the video. */
  metaData?: HeadlessVideoItem['metaData'];
  /** Called when loading begins. */
  onAllowed?: () => void;
};

let newestPress: object | undefined;

/**
 * Opens a document's video above the whole app; true if it was opened. If the listener taps several
 * videos or audios, only the last tap counts, and none if the listener opens or leaves a page or a
 * layer.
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
  const isSamePlace = watchPlace();
  // Without its player, the video would open later, wherever the listener is by then.
  const [video] = await Promise.all([
    findVideo(document),
    firstValueFrom(VideoPlayerIsReady$.pipe(filter(Boolean))),
  ]);
  const isWanted = newestPress === press && request.isCurrent() && isSamePlace();
  if (!isWanted) return false;
  if (!video?.videoUrl) {
    showSnackbar(VIDEO_FAILURE, { intent: 'error' });
    return false;
  }
  const item = toPlayerItem(document, video);
  store.dispatch(setHeadlessPlayerItem({ ...item, metaData: { ...item.metaData, ...metaData } }));
  return true;
};
