/*
 * Holds the record of one media event and the two ways to get its content fields: built from a
 * track, or copied out of an earlier record. A new record starts from the empty one, over which
 * the caller spreads the content and then the event's own values.
 */
import { type PlayerTrack } from '@/player/types';

export const ON_DEMAND = 'ondemand';

type AvContent = {
  av_content_id: string;
  av_content: string;
  av_show: string;
  av_content_type: string;
  av_broadcasting_type: string;
  av_content_duration: number;
};

export type AvEventRecord = AvContent & {
  av_position: number;
  av_previous_position: number;
  av_duration: number;
  av_previous_event: string;
  av_player: '';
  av_content_url: '';
  /** Milliseconds since 1970. */
  timestamp?: number;
  /** The player's position. */
  cursor: number;
  event: string;
};

/**
 * Also the mark for "nothing reported yet": avEvents compares by identity, so a copy with equal
 * fields wouldn't count as empty. It has no timestamp, which makes the next av_duration 0.
 */
export const emptyAVEvent: AvEventRecord = {
  av_content_id: '',
  av_content: '',
  av_show: '',
  av_content_type: '',
  av_broadcasting_type: '',
  av_content_duration: 0,
  av_position: 0,
  av_previous_position: 0,
  av_duration: 0,
  av_previous_event: '',
  av_player: '',
  av_content_url: '',
  cursor: 0,
  event: '',
};

/**
 * Anything but on-demand gets a fixed show text and length 0, whatever duration is passed in.
 */
export const describeContent = (track: PlayerTrack, duration: number): AvContent => {
  const isOnDemand = track.streamType === ON_DEMAND;
  return {
    av_content_id: track.trackerData?.trackerClipId ?? '',
    av_content: track.title ?? '',
    av_show: isOnDemand ? (track.programme?.title ?? '') : 'Ohne Sendereihe',
    av_content_type: 'Audio',
    av_broadcasting_type: track.streamType ?? '',
    av_content_duration: isOnDemand ? duration : 0,
  };
};

export const getContent = ({
  av_content_id,
  av_content,
  av_show,
  av_content_type,
  av_broadcasting_type,
  av_content_duration,
}: AvEventRecord): AvContent => ({
  av_content_id,
  av_content,
  av_show,
  av_content_type,
  av_broadcasting_type,
  av_content_duration,
});
