/*
 * Adapts the shared round button to live reports: the playing flag selects both the icon and the
 * spoken label, while loading state, press handler and size pass through unchanged.
 */
import { PlayButton as RoundButton, usePlayLabel } from '@/teasers/parts/PlayButton';

type PlayButtonProps = {
  playerHandler: () => unknown;
  isPlaying: boolean;
  isLoading: boolean;
  size?: number;
};

/** Plays or pauses a live report. */
export const PlayButton = ({ playerHandler, isPlaying, isLoading, size }: PlayButtonProps) => (
  <RoundButton
    accessibilityLabel={usePlayLabel(isPlaying)}
    iconState={isPlaying ? 'pause' : 'play'}
    isLoading={isLoading}
    onPress={playerHandler}
    size={size}
  />
);
