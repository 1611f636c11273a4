/*
 * Fills the place of a story that isn't there yet, with a spinner while it loads and a text after
 * a failure. The parent owns the loading state and passes it in; a retry goes back to it through
 * onRetry. The failure texts are both drawn and announced to screen readers. The close button
 * stays in every state, so the user can leave at any time.
 */
import { voidPromise } from '@radio/toolkit';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAnnouncement } from '@/components/a11y/screenReader';
import { RetryButton } from '@/components/notices/EmptyRoom';
import { useFailureTexts } from '@/components/notices/useFailureTexts';
import { CustomText } from '@/components/text/CustomText';
import { selectFavoritesScreenTextsV2 } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { StoryCloseButton } from './StoryCloseButton';

type StoryToComeProps = {
  /**
   * False means that loading still goes on. The other flag, isMissing, changes nothing on the
   * screen until this one is true.
   */
  hasFailed: boolean;
  /** The story doesn't exist any more, so a retry would fail, too. */
  isMissing?: boolean;
  /**
   * No progress is kept here: for the spinner to return during a retry, the parent must set
   * hasFailed back to false.
   */
  onRetry: () => Promise<unknown>;
  onClose: () => void;
};

/**
 * Both hooks run whatever isMissing says, since React needs the same hooks in the same order on
 * each render.
 */
const useFailure = (isMissing: boolean) => {
  const failure = useFailureTexts();
  const { notAvailable } = useAppSelector(selectFavoritesScreenTextsV2);
  // The empty message keeps the shape the same for both cases. It isn't drawn, as a missing story
  // shows its title alone.
  return isMissing ? { title: notAvailable, message: '' } : failure;
};

/** Shown until a story has loaded. */
export const StoryToCome = (props: StoryToComeProps) => {
  const { hasFailed, isMissing = false, onRetry, onClose } = props;
  const styles = useThemedStyles(getStyles);
  const { title, message } = useFailure(isMissing);
  // Title and message go out as one announcement. While the story loads there is nothing to
  // announce, hence undefined.
  useAnnouncement(hasFailed ? `${title} ${message}` : undefined);
  return (
    <View style={StyleSheet.absoluteFill}>
      <View style={styles.room}>
        {hasFailed ? (
          <>
            <CustomText.Bold style={styles.text}>{title}</CustomText.Bold>
            {isMissing ? null : (
              <>
                <CustomText style={styles.text}>{message}</CustomText>
                <RetryButton onRetry={() => voidPromise(onRetry())} />
              </>
            )}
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
