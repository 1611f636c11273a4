import { trackJumpmarkClick, voidPromise } from '@radio/toolkit';
import { Pressable, View } from 'react-native';
import { CDSStreamTypeEnum } from '@/api/model';
import { HTMLRenderer } from '@/components/richText/HTMLRenderer';
import { Shownotes } from '@/components/richText/Shownotes';
import { markTimeStamps } from '@/components/richText/timeStamps';
import { type PressTimeLink } from '@/components/richText/TimeLink';
import { CustomText } from '@/components/text/CustomText';
import { seekToTime } from '@/player/facade';
import { type PlayerTrack } from '@/player/types';
import { useAppDispatch } from '@/store/hooks';
import { displayCopyContextMenu } from '@/store/slices/tempSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getPrevoiusAVEvent } from '@/tracking/avEvents';
import { MaxiPlayerTeaserActions } from './MaxiPlayerTeaserActions';

const jump: PressTimeLink = (seconds, text) => {
  trackJumpmarkClick(getPrevoiusAVEvent(), text);
  voidPromise(seekToTime(seconds));
};

const getHeadline = ({ streamType, title, teaserTitle }: PlayerTrack): string | undefined =>
  streamType === CDSStreamTypeEnum.Live || streamType === CDSStreamTypeEnum.Loop
    ? title
    : teaserTitle;

type MaxiPlayerTeaserProps = { isStream: boolean; track: PlayerTrack };

/** What the station writes about the track, with times that the player jumps to. */
export const MaxiPlayerTeaser = ({ isStream, track }: MaxiPlayerTeaserProps) => {
  const dispatch = useAppDispatch();
  const styles = useThemedStyles(createStyles);
  const { teaserText = [], showNotes } = track;
  const copy = (): void => {
    const string = teaserText.map((line) => `${line}\n`).join('');
    if (string) dispatch(displayCopyContextMenu({ string }));
  };
  return (
    <View style={styles.teaser} testID="maxi-player-teaser">
      {/* Only for the finger that rests on it: it is no control, and its links are their own. */}
      <Pressable accessible={false} tabIndex={-1} onLongPress={copy} style={styles.texts}>
        <CustomText.Bold accessibilityRole="header" style={styles.headline}>
          {getHeadline(track)}
        </CustomText.Bold>
        {teaserText.map((line, index) =>
          line ? (
            <HTMLRenderer
              key={index}
              value={markTimeStamps(line)}
              textStyle={styles.text}
              onPressTimeLink={jump}
            />
          ) : null,
        )}
      </Pressable>
      {showNotes ? (
        <Shownotes shownotes={markTimeStamps(showNotes)} onPressTimeLink={jump} />
      ) : null}
      {isStream ? null : <MaxiPlayerTeaserActions track={track} />}
    </View>
  );
};

const createStyles = createStationStyle(({ theme, calcFS, isTablet }) => {
  const { colors, padding } = theme;
  return {
    default: {
      teaser: { gap: padding.medium, paddingBottom: padding.xlarge },
      texts: { gap: padding.main, cursor: 'auto' },
      headline: { fontSize: calcFS(24), lineHeight: calcFS(30), color: colors.foreground },
      text: {
        fontSize: calcFS(isTablet ? 18 : 16),
        lineHeight: calcFS(isTablet ? 24 : 22),
        color: colors.foreground,
      },
    },
  };
});
