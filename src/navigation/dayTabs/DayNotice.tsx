/*
 * Fills the place of a day's list with a text and, depending on the state, a spinner or a button
 * to retry. Being offline comes before all of these and shows the general notice instead. While
 * loading, the content stays invisible until useIsLate reports a delay, so a quick load doesn't
 * flash a message.
 */
import { View } from 'react-native';
import { useAnnouncement } from '@/components/a11y/screenReader';
import { Activity } from '@/components/controls/Activity';
import { useIsLate } from '@/components/controls/useIsLate';
import { EmptyRoom, RetryButton } from '@/components/notices/EmptyRoom';
import { CustomText } from '@/components/text/CustomText';
import { useHasInetConnection } from '@/signals/connectivity';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type DayNoticeProps = {
  text: string;
  isLoading: boolean;
  /** Omitted if a retry can't help. */
  onRetry?: () => void;
};

/** Shown instead of a day's list that is loading, failed to load or is empty. */
export const DayNotice = ({ text, isLoading, onRetry }: DayNoticeProps) => {
  const isOnline = useHasInetConnection();
  const isLate = useIsLate();
  // Requires onRetry as well, so a notice without a retry is shown but not announced here.
  const isEnded = onRetry !== undefined && !isLoading;
  // Gets undefined while offline, when the text isn't on the screen either. Like the other hooks,
  // it must stay above the early return.
  useAnnouncement(isOnline && isEnded ? text : undefined);
  const styles = useThemedStyles(createStyles);
  if (!isOnline) return <EmptyRoom />;
  return (
    <View style={[styles.room, isLoading && !isLate ? styles.unseen : null]}>
      <CustomText.Bold style={styles.text}>{text}</CustomText.Bold>
      {isLoading ? <Activity animating size="small" /> : null}
      {isEnded ? <RetryButton onRetry={onRetry} /> : null}
    </View>
  );
};

/**
 * Hiding by opacity keeps the space taken, so nothing shifts when the text appears. The line
 * height follows the scaled font size: 20 gives 28.
 */
const createStyles = createStationStyle(({ theme: { colors, fonts, padding }, calcFS }) => ({
  default: {
    room: { alignItems: 'center', gap: padding.main, padding: padding.xxlarge },
    unseen: { opacity: 0 },
    text: {
      maxWidth: 420,
      color: colors.mainText,
      fontSize: calcFS(fonts.sizes.baseplus),
      lineHeight: 1.4 * calcFS(fonts.sizes.baseplus),
      textAlign: 'center',
    },
  },
}));
