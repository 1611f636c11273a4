/*
 * Draws a play button in the middle of a square box, with a ring around it for the part already
 * heard. The item's `uuid` ties the pieces together: it picks the play state in `usePlayPress` and
 * the progress in the player history. A press hands `onPress`, or the default `pressPlay`, to the
 * hook's `press`.
 */
import { StyleSheet, View } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { selectTrackFromHistory } from '@/store/slices/playerHistorySlice';
import { useTheme } from '@/theme/theme';
import { getRingRoom, PlaybuttonSize, usePlayBtnSize } from './buttonSizes';
import { PlayButton, type PlayIconState } from './PlayButton';
import { pressPlay, usePlayPress } from '@/teasers/actions/playPress';
import { PlayButtonProgress } from './ProgressRing';

type TeaserPlayButtonProps = {
  /** Its uuid is the id of the track that the button starts. */
  item: CDSDocument;
  size?: PlaybuttonSize;
  /** Replaces the default action; resolves to true if something was started. */
  onPress?: () => Promise<boolean>;
  /** True for streams, which are stopped instead of paused. */
  shouldUseStopIcon?: boolean;
  shouldHideProgress?: boolean;
};

const useListenedPart = (uuid: string): number => {
  const progress = useAppSelector((state) => selectTrackFromHistory(state, uuid)?.progress);
  // A track without a history entry gives `undefined`, which fails this check just as `NaN` does.
  // Both become 0, and for 0 the ring is left out.
  return Number.isFinite(progress) ? Number(progress) : 0;
};

const getIconState = (isPlaying: boolean, shouldUseStopIcon?: boolean): PlayIconState => {
  // The stop flag counts only during playback, so an idle stream shows the play icon too.
  if (!isPlaying) return 'play';
  return shouldUseStopIcon ? 'stop' : 'pause';
};

/** Plays an audio; a ring shows how much of it the listener has heard. */
export const TeaserPlayButtonNG = (props: TeaserPlayButtonProps) => {
  const { item, size = PlaybuttonSize.Small, shouldUseStopIcon, shouldHideProgress } = props;
  const { uuid = '' } = item;
  const { layout } = useTheme();
  const textFactor = useAppSelector(getTextFactor);
  const diameter = usePlayBtnSize(size);
  // Box and ring share this side. The ring room is 14 at text factor 2 and 8 otherwise, which
  // leaves 7 or 4 on each side of the centred button.
  const side = diameter + getRingRoom(textFactor);
  const { isLoading, isPlaying, press } = usePlayPress(uuid);
  const { onPress = () => pressPlay(item, 'PLAYBUTTON_CLICK') } = props;
  const progress = useListenedPart(uuid);
  return (
    <View style={[styles.box, { width: side, height: side }]}>
      {shouldHideProgress || progress === 0 ? null : (
        <View style={styles.ring}>
          <PlayButtonProgress
            progressValue={progress}
            size={side}
            strokeWidth={textFactor === 2 ? 4 : 2}
          />
        </View>
      )}
      <PlayButton
        clickArea={layout.playButtonSizeL}
        iconState={getIconState(isPlaying, shouldUseStopIcon)}
        isLoading={isLoading}
        onPress={() => press(onPress)}
        size={diameter}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  ring: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
});
