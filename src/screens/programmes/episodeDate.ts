import { type CDSDocument, CDSITunesTypeEnum } from '@/api/model';
import { getPodcastDateString, usePodcastDate } from '@/player/media/podcastDate';

const DAY_MS = 24 * 60 * 60 * 1000;
const NEWS_DAYS = 15;

const getEpisodeDate = ({ broadcastTime }: CDSDocument): string =>
  getPodcastDateString(broadcastTime).toUpperCase();

/** "HEUTE", "GESTERN" or the date; empty for an episode that has never been on air. */
export const useEpisodeDate = (episode?: CDSDocument): string =>
  usePodcastDate(episode?.broadcastTime).toUpperCase();

type Circumstances = {
  wasPlayed: boolean;
  /** The date of the first episode on the programme's page. */
  newestDate?: string;
};

/**
 * Only episodes of the programme's latest day are new, and only until the listener has heard them.
 */
export const isNewEpisode = (
  item: CDSDocument,
  { wasPlayed, newestDate }: Circumstances,
): boolean =>
  !wasPlayed &&
  item.iTunesType !== CDSITunesTypeEnum.TRAILER &&
  item.broadcastTime !== undefined &&
  (Date.now() - item.broadcastTime) / DAY_MS < NEWS_DAYS &&
  getEpisodeDate(item) === newestDate;
