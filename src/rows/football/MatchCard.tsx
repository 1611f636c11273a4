import { voidPromise } from '@radio/toolkit';
import { type ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { makeActionSet } from '@/components/a11y/actionSet';
import { useDimensions } from '@/components/layout/layout';
import { useModalContext } from '@/components/player/ModalContext';
import { CustomText } from '@/components/text/CustomText';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { usePlayPress } from '@/teasers/actions/playPress';
import { usePlayLabel } from '@/teasers/parts/PlayButton';
import { passive, TeaserCard } from '@/teasers/parts/TeaserCard';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { type LiveReport } from './liveReports';
import { paint } from './paint';
import { PlayButton } from './PlayButton';
import { openReport, toggleReport } from './reportPress';

type MatchCardProps = {
  report: LiveReport;
  /** When it begins, or how long it has been going on. */
  time: string;
  /** Screen-reader text for what the card shows only visually. */
  value?: string;
  /** The live report is over. */
  isFinished?: boolean;
  isOnlyItem: boolean;
  children: ReactNode;
};

const TABLET_WIDTH = 350;
const FINISHED_WIDTH = 220;
const WIDTH = 321;
/** The names of the teams need more room in large text. */
const LARGE_TEXT_ROOM = 15;
/** Space on both sides of a card that is alone in its row. */
const MARGINS = 24;
const CORNER = 8;

type CardSize = Pick<MatchCardProps, 'isOnlyItem' | 'isFinished'> & { textFactor: number };

const useCardWidth = ({ isOnlyItem, isFinished, textFactor }: CardSize): ViewStyle => {
  const { windowSize, isTablet, isLandscape } = useDimensions();
  if (isTablet && isLandscape) return { width: TABLET_WIDTH };
  const most = windowSize.width - MARGINS;
  if (isOnlyItem) return { width: most };
  const room = textFactor === 1.5 ? LARGE_TEXT_ROOM : 0;
  const width = Math.min((isFinished ? FINISHED_WIDTH : WIDTH) + room, most);
  return isFinished && textFactor === 2 ? { minWidth: width, maxWidth: most } : { width };
};

/** The card of a live report: its button plays it, the rest of the card opens the full player. */
export const MatchCard = (props: MatchCardProps) => {
  const { report, time, value, isFinished = false, isOnlyItem, children } = props;
  const { modalValueRef } = useModalContext();
  const textFactor = useAppSelector(getTextFactor);
  const isLargest = textFactor === 2;
  const styles = useThemedStyles(getStyles, { isLargest });
  const width = useCardWidth({ isOnlyItem, isFinished, textFactor });
  const { isLoading, isPlaying, press } = usePlayPress(report.track.id);
  const handlePress = () => press(() => toggleReport(report));
  const playLabel = usePlayLabel(isPlaying);
  const open = (): void => voidPromise(openReport(report, modalValueRef));
  return (
    <TeaserCard
      a11y={{
        accessibilityLabel: report.label,
        accessibilityValue: value ? { text: value } : undefined,
        ...makeActionSet(
          [!isFinished && { id: 'play', label: playLabel, handle: handlePress }],
          isFinished ? undefined : open,
        ),
      }}
      contentStyle={styles.content}
      isDisabled={isFinished}
      onPress={open}
      style={[styles.card, width]}
    >
      {isFinished ? null : (
        <View style={styles.control}>
          <PlayButton
            isLoading={isLoading}
            isPlaying={isPlaying}
            playerHandler={handlePress}
            size={isLargest ? 40 : 28}
          />
          {/* On Android a text takes every touch, unless the view around it lets them through. */}
          <View style={passive}>
            <CustomText style={styles.time}>{time}</CustomText>
          </View>
        </View>
      )}
      <View style={[styles.subject, passive]}>{children}</View>
    </TeaserCard>
  );
};

type Params = StyleFactoryParams & { isLargest: boolean };

const getStyles = createStationStyle(({ theme, calcFS, textFactor, isLargest }: Params) => ({
  default: {
    card: {
      height: isLargest ? 180 : textFactor === 1 ? 80 : 90,
      borderRadius: CORNER,
      overflow: 'hidden',
      backgroundColor: paint.card,
    },
    content: { flex: 1, flexDirection: isLargest ? 'column-reverse' : 'row' },
    control: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingLeft: theme.padding.small,
      pointerEvents: 'box-none',
      ...(isLargest ? { height: 60, gap: theme.padding.small } : null),
    },
    time: {
      // A minimum width, so that the scores line up.
      minWidth: calcFS(theme.fonts.sizes.baseplus) * 2.7,
      color: paint.text,
      fontSize: calcFS(theme.fonts.sizes.baseplus),
      fontVariant: ['tabular-nums'],
    },
    subject: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      paddingRight: theme.padding.small,
      ...(isLargest ? { paddingLeft: theme.padding.small, backgroundColor: paint.panel } : null),
    },
  },
}));
