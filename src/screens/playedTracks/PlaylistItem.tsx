import { toClock } from '@/config/stationTime';
import { type PlayedTrack } from '@/player/radio/playedTracks';
import { clock } from '@/signals/clock';
import { useObservableValue } from '@/signals/useObservable';
import { type TemplateMap, useTemplate } from '@/theme/templates';
import { PlaylistItemQRX3Template } from './PlaylistItemQRX3Template';
import { PlaylistItemTemplate } from './PlaylistItemTemplate';

export type PlaylistItemProps = Pick<
  PlayedTrack,
  'interpret' | 'title' | 'starttime' | 'composer' | 'ensemble' | 'solist' | 'dirigent'
> & {
  coverBaseUrl?: string;
  /** Number of rows in this row's group, and its index there. */
  itemLength: number;
  index: number;
  first: boolean;
  last: boolean;
  /** True if the radio text names this track. */
  isCurrentlyPlaying: boolean;
  /** The start of the track that the radio text names, if it is in the list. */
  currentStart?: number;
  onItemPress?: (song: Pick<PlayedTrack, 'interpret' | 'title'>) => void;
  forceDefaultLayout?: boolean;
  /** True if the row has no background of its own. */
  transparent?: boolean;
};

export type PlaylistItemTemplateProps = PlaylistItemProps & {
  /** "14:05" */
  time: string;
  isAhead: boolean;
};

/**
 * If the radio text has stopped, it still names its last track. After this time that track is over.
 */
const LONGEST_TITLE_MS = 30 * 60_000;

const templates: TemplateMap<typeof PlaylistItemTemplate> = {
  base: PlaylistItemTemplate,
  qrx3: PlaylistItemQRX3Template,
};

/** A track that a stream has played, plays, or is about to play. */
export const PlaylistItem = (props: PlaylistItemProps) => {
  const { starttime, isCurrentlyPlaying, currentStart = 0, forceDefaultLayout } = props;
  // What is on air has begun, even if the device's clock is slow.
  const isAhead = useObservableValue(clock, (now) => starttime > Math.max(now, currentStart));
  const isRecent = useObservableValue(clock, (now) => starttime + LONGEST_TITLE_MS >= now);
  const StationTemplate = useTemplate(templates);
  const Template = forceDefaultLayout ? PlaylistItemTemplate : StationTemplate;
  return (
    <Template
      {...props}
      time={toClock(starttime)}
      isAhead={isAhead}
      isCurrentlyPlaying={isCurrentlyPlaying && isRecent}
    />
  );
};
