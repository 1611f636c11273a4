/*
 * Draws the button that downloads an audio, deletes the download, or stops one that is running.
 * The state comes from `useOfflineState`, and the progress alone decides between the two press
 * actions and between icon and ring. Presses go to the offline actions, and their effect comes
 * back through that state.
 */
import { voidPromise } from '@radio/toolkit';
import { type StyleProp, type ViewStyle } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { Button } from '@/components/controls/Button';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectActionSheetScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { askAndStopDownload, toggleOfflineAudio } from '@/teasers/actions/offlineAudio';
import { trackButton } from '@/teasers/actions/trackButton';
import { useDotBtnSize } from '@/teasers/parts/buttonSizes';
import { useOfflineState } from '@/teasers/parts/offlineState';
import { Ring } from '@/teasers/parts/ProgressRing';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

type DownloadButtonProps = {
  item: CDSDocument;
  disabled?: boolean;
  /**
   * Placed before the style of the size, which wins where both set the same property, such as the
   * width of the small button.
   */
  containerStyles?: StyleProp<ViewStyle>;
  /** The small button has no text. */
  size?: 'small' | 'large';
};

/** Downloads an audio. During the download a ring shows the progress, and a press stops it. */
export const DownloadButton = (props: DownloadButtonProps) => {
  const { item, disabled, containerStyles, size = 'large' } = props;
  const { uuid = '' } = item;
  const texts = useAppSelector(selectActionSheetScreenTexts);
  const { progress, isDownloaded, label } = useOfflineState(item);
  const diameter = useDotBtnSize();
  const styles = useThemedStyles(getStyles, { diameter });
  // A progress of 0 means that no download is running, before the start as well as after the end.
  // Any other value turns the press into a stop.
  const isRunning = progress !== 0;

  // Serves both directions: the action gets the item and no wish, so the stored state decides
  // between download and deletion.
  const toggle = (): void => {
    trackButton(item, 'DOWNLOAD');
    voidPromise(toggleOfflineAudio(item));
  };
  // Visible in the large button only. The accessibility label is set for both sizes, so the small
  // one has a name too.
  const text = isDownloaded ? texts.deleteAudioLabel : texts.downloadAudioLabel;
  // Ten less than the button's diameter, so that the ring stays inside the edge: 30 in a button of
  // 40.
  const ring = () => (
    <Ring
      animatedColor={styles.ring.color}
      progressValue={progress}
      size={diameter - 10}
      staticColor={styles.track.color}
    />
  );
  return (
    <Button
      accessibilityLabel={label}
      disabled={disabled}
      hitSlop={size === 'small' ? 8 : undefined}
      iconNameRight={isDownloaded ? ICON_FONT.DOWNLOADED : ICON_FONT.DOWNLOAD}
      iconRight={isRunning ? ring : undefined}
      onPress={isRunning ? () => voidPromise(askAndStopDownload(uuid)) : toggle}
      style={[containerStyles, styles[size]]}
    >
      {size === 'large' ? text : undefined}
    </Button>
  );
};

type Params = StyleFactoryParams & { diameter: number };

/**
 * The keys `large` and `small` must match the values of `size`, which picks one by name. `ring`
 * and `track` are not applied as styles; they only carry theme colours to the ring. Half the
 * diameter as radius makes the small button a circle.
 */
const getStyles = createStationStyle(({ theme: { colors }, diameter }: Params) => ({
  default: {
    large: { minWidth: 180 },
    small: {
      width: diameter,
      height: diameter,
      paddingVertical: 0,
      paddingHorizontal: 0,
      borderRadius: diameter / 2,
    },
    ring: { color: colors.text },
    track: { color: colors.progressBackground ?? colors.scrubbarTrack },
  },
}));
