import { selectDiscoverScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { PlayButton as RoundButton } from '@/teasers/parts/PlayButton';

type PlayButtonProps = {
  playerHandler: () => unknown;
  isPlaying: boolean;
  isLoading: boolean;
  size?: number;
};

export const usePlayLabel = (isPlaying: boolean): string => {
  const texts = useAppSelector(selectDiscoverScreenA11yTexts);
  return isPlaying ? texts.teaserPlayButtonPause : texts.teaserPlayButton;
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
