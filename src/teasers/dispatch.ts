import { type CDSDocument, CDSMediaTypeEnum, CDSServiceEnum, CDSStreamTypeEnum } from '@/api/model';

/** A kind of content in the next teaser generation; "base" stands for all others. */
export type ProviderKey =
  | 'uebersicht'
  | 'stories'
  | 'audioLive'
  | 'temporaryStream'
  | 'audio'
  | 'videoLive'
  | 'video'
  | 'link'
  | 'includeNetcast'
  | 'include'
  | 'labeledFilter'
  | 'base';

/** Only these two are streams; the "generic" types are recordings. */
export const isStreamTeaser = ({ streamType }: CDSDocument): boolean =>
  streamType === CDSStreamTypeEnum.Live || streamType === CDSStreamTypeEnum.Loop;

type StreamId = { uuid: string };

export const getProviderKey = (
  item: CDSDocument,
  stationStreams: readonly StreamId[] = [],
): ProviderKey => {
  switch (item.mediaType) {
    case CDSMediaTypeEnum.Uebersicht:
      return 'uebersicht';
    case CDSMediaTypeEnum.Story:
      return 'stories';
    case CDSMediaTypeEnum.Audio:
      if (!isStreamTeaser(item)) return 'audio';
      return stationStreams.some(({ uuid }) => uuid === item.uuid)
        ? 'audioLive'
        : 'temporaryStream';
    case CDSMediaTypeEnum.Video:
      return isStreamTeaser(item) ? 'videoLive' : 'video';
    case CDSMediaTypeEnum.Link:
      return 'link';
    case CDSMediaTypeEnum.Include:
      return item.service === CDSServiceEnum.Netcast ? 'includeNetcast' : 'include';
    case CDSMediaTypeEnum.LabeledFilter:
      return 'labeledFilter';
    default:
      return 'base';
  }
};

const legacyServices: readonly string[] = [CDSServiceEnum.Netcast, CDSServiceEnum.Messenger];

/** The keys to look up in the legacy families, most specific first. */
const getLegacyKeys = ({ mediaType, streamType, service }: CDSDocument): string[] => {
  if (!mediaType) return [];
  if (mediaType === CDSMediaTypeEnum.Include) {
    return service && legacyServices.includes(service) ? [`include_${service}`] : [];
  }
  return [`${mediaType}_${streamType ?? CDSStreamTypeEnum.Ondemand}`, mediaType];
};

/** The documents that the legacy generation has cards for; the others are left out of its lists. */
const legacyFamilies = [
  'audio',
  'audio_live',
  'audio_loop',
  'video',
  'link',
  'sendungDoc',
  'labeledFilter',
  'include_wellenappsMessengerTeaser',
] as const;
export type LegacyFamily = (typeof legacyFamilies)[number];

export const getLegacyFamily = (item: CDSDocument): LegacyFamily | undefined =>
  getLegacyKeys(item)
    .map((key) => legacyFamilies.find((family) => family === key))
    .find(Boolean);

/** Some kinds of documents have no card, and would leave gaps in a list. */
export const hasCard = (item: CDSDocument): boolean =>
  getProviderKey(item) !== 'base' || getLegacyFamily(item) !== undefined;
