import { RoundButton } from '@/components/controls/RoundButton';
import { ICON_FONT } from '@/components/icons/iconNames';
import {
  selectDiscoverScreenA11yTexts,
  selectGeneralScreenA11yTexts,
} from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';

export type PlayIconState = 'play' | 'pause' | 'stop';

type PlayButtonProps = {
  isLoading: boolean;
  iconState: PlayIconState;
  onPress: () => unknown;
  /** Replaces the default label. */
  accessibilityLabel?: string;
  /** Side length of the pressable square. */
  clickArea?: number;
  /** Diameter of the circle. */
  size?: number;
};

const icons = { play: ICON_FONT.PLAY, pause: ICON_FONT.PAUSE, stop: ICON_FONT.STOP } as const;
const labels = {
  play: 'playButtonLabelStart',
  pause: 'playButtonLabelPause',
  stop: 'playButtonLabelStop',
} as const;

/** The label also mentions the audio, because the button may be read out on its own. */
export const usePlayLabel = (isPlaying: boolean): string => {
  const texts = useAppSelector(selectDiscoverScreenA11yTexts);
  return isPlaying ? texts.teaserPlayButtonPause : texts.teaserPlayButton;
};

/** The round play button of the teasers. */
export const PlayButton = ({ iconState, onPress, ...props }: PlayButtonProps) => {
  const texts = useAppSelector(selectGeneralScreenA11yTexts);
  return (
    <RoundButton
      {...props}
      accessibilityLabel={props.accessibilityLabel ?? texts[labels[iconState]]}
      icon={icons[iconState]}
      onPress={onPress}
    />
  );
};
