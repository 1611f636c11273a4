import { toClock } from '@/config/stationTime';
import { type PlayedTrack } from '@/player/playedTracks';
import { clock } from '@/signals/clock';
import { useSubject } from '@/signals/useSubject';
import { type TemplateMap, useTemplate } from '@/theme/templates';
import { PlaylistItemQRX3Template } from './PlaylistItemQRX3Template';
import { PlaylistItemTemplate } from './PlaylistItemTemplate';

export type PlaylistItemProps = Pick<
  PlayedTrack,
  'interpret' | 'title' | 'starttime' | 'composer' | 'ensemble' | 'solist' | 'dirigent'
> & {
  coverBaseUrl?: string;
  /** Rows of the group that this one stands in, and its place there. */
  itemLength: number;
  index: number;
  first: boolean;
  last: boolean;
  /** The radio text names this title. */
  isCurrentlyPlaying: boolean;
  onItemPress?: (song: Pick<PlayedTrack, 'interpret' | 'title'>) => void;
  forceDefaultLayout?: boolean;
  /** Without a box of its own. */
  transparent?: boolean;
};

export type PlaylistItemTemplateProps = PlaylistItemProps & {
  /** "14:05" */
  time: string;
  isAhead: boolean;
};

/** A radio text that has stopped still names its last title. */
const LONGEST_TITLE_MS = 30 * 60_000;

const templates: TemplateMap<typeof PlaylistItemTemplate> = {
  base: PlaylistItemTemplate,
  qrx3: PlaylistItemQRX3Template,
};

/** A title that a stream has played, plays, or is about to play. */
export const PlaylistItem = (props: PlaylistItemProps) => {
  const { starttime, isCurrentlyPlaying, forceDefaultLayout } = props;
  const isAhead = useSubject(clock, (now) => starttime > now);
  const isRecent = useSubject(clock, (now) => starttime + LONGEST_TITLE_MS >= now);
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
