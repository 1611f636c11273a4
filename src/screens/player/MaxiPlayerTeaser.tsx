import { trackJumpmarkClick, voidPromise } from '@radio/toolkit';
import { Pressable, View } from 'react-native';
import { CDSStreamTypeEnum } from '@/api/model';
import { Shownotes } from '@/components/richText/Shownotes';
import { TeaserText } from '@/components/richText/TeaserText';
import { markTimeStamps } from '@/components/richText/timeStamps';
import { type PressTimeLink } from '@/components/richText/TimeLink';
import { toPlainLine } from '@/components/richText/writtenMarkup';
import { CustomText } from '@/components/text/CustomText';
import { seekToTime } from '@/player/playing/facade';
import { PlayerProgress$ } from '@/player/subjects';
import { type PlayerTrack } from '@/player/types';
import { useAppDispatch } from '@/store/hooks';
import { displayCopyContextMenu } from '@/store/slices/tempSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getPrevoiusAVEvent } from '@/tracking/avEvents';
import { MaxiPlayerTeaserActions } from './MaxiPlayerTeaserActions';

const jump: PressTimeLink = (seconds, text) => {
  trackJumpmarkClick(getPrevoiusAVEvent(), text);
  const { duration } = PlayerProgress$.value;
  // A wrong time in the text must not end the audio, which would then count as heard.
  if (duration === 0 || seconds < duration) voidPromise(seekToTime(seconds));
};

const getHeadline = ({ streamType, title, teaserTitle }: PlayerTrack): string | undefined =>
  streamType === CDSStreamTypeEnum.Live || streamType === CDSStreamTypeEnum.Loop
    ? title
    : teaserTitle;

type MaxiPlayerTeaserProps = {
  isStream: boolean;
  track: PlayerTrack;
  /** True if the actions are shown elsewhere. */
  hideActions?: boolean;
};

/** The station's text about the track, with times that the player can jump to. */
export const MaxiPlayerTeaser = ({ isStream, track, hideActions }: MaxiPlayerTeaserProps) => {
  const dispatch = useAppDispatch();
  const styles = useThemedStyles(createStyles);
  const { teaserText = [], showNotes } = track;
  // In a programme's text these are times of day, not positions in the stream.
  const onPressTimeLink = isStream ? undefined : jump;
  const copy = (): void => {
    const string = teaserText.map((line) => `${toPlainLine(line)}\n`).join('');
    if (string) dispatch(displayCopyContextMenu({ string }));
  };
  return (
    <View style={styles.teaser} testID="maxi-player-teaser">
      {/* Only for a long press: this is no button, and its links work by themselves. */}
      <Pressable accessible={false} tabIndex={-1} onLongPress={copy} style={styles.texts}>
        <CustomText.Bold accessibilityRole="header" aria-level={2} style={styles.headline}>
          {getHeadline(track)}
        </CustomText.Bold>
        <TeaserText lines={teaserText} textStyle={styles.text} onPressTimeLink={onPressTimeLink} />
      </Pressable>
      {showNotes ? (
        <Shownotes shownotes={markTimeStamps(showNotes)} onPressTimeLink={onPressTimeLink} />
      ) : null}
      {isStream || hideActions ? null : (
        <View style={styles.actions}>
          <MaxiPlayerTeaserActions track={track} />
        </View>
      )}
    </View>
  );
};

const createStyles = createStationStyle(({ theme, calcFS, isTablet }) => {
  const { colors, padding } = theme;
  const [headline, text] = [calcFS(24), calcFS(isTablet ? 18 : 16)];
  return {
    default: {
      teaser: { gap: padding.medium },
      texts: { gap: padding.main, cursor: 'auto' },
      // The same distance as between the parts below.
      actions: { marginTop: padding.xlarge - padding.medium },
      headline: { fontSize: headline, lineHeight: 1.25 * headline, color: colors.foreground },
      // Calculated from the text size: scaled on its own, it would be too small for large text.
      text: {
        fontSize: text,
        lineHeight: (isTablet ? 24 / 18 : 22 / 16) * text,
        color: colors.foreground,
      },
    },
  };
});
