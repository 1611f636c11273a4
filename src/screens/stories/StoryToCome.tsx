import { voidPromise } from '@radio/toolkit';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAnnouncement } from '@/components/a11y/screenReader';
import { RetryButton } from '@/components/notices/EmptyRoom';
import { CustomText } from '@/components/text/CustomText';
import { getErrorMessageFromEbbo } from '@/config/userMessages';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { StoryCloseButton } from './StoryCloseButton';

type StoryToComeProps = {
  hasFailed: boolean;
  onRetry: () => Promise<unknown>;
  onClose: () => void;
};

/** Shown until a story has loaded. */
export const StoryToCome = ({ hasFailed, onRetry, onClose }: StoryToComeProps) => {
  const styles = useThemedStyles(getStyles);
  const { title, message } = getErrorMessageFromEbbo('default');
  useAnnouncement(hasFailed ? `${title} ${message}` : undefined);
  return (
    <View style={StyleSheet.absoluteFill}>
      <View style={styles.room}>
        {hasFailed ? (
          <>
            <CustomText.Bold style={styles.text}>{title}</CustomText.Bold>
            <CustomText style={styles.text}>{message}</CustomText>
            <RetryButton onRetry={() => voidPromise(onRetry())} />
          </>
        ) : (
          <ActivityIndicator accessibilityLabel="Wird geladen" color="white" size="large" />
        )}
      </View>
      <StoryCloseButton onPress={onClose} />
    </View>
  );
};

const getStyles = createStationStyle(({ theme: { fonts, padding }, calcFS }) => ({
  default: {
    room: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: padding.medium,
      padding: padding.xxlarge,
    },
    text: {
      color: 'white',
      fontSize: calcFS(fonts.sizes.base),
      lineHeight: 1.5 * calcFS(fonts.sizes.base),
      textAlign: 'center',
    },
  },
}));
