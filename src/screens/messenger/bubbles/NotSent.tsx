/*
 * Draws a warning sign with a retry label under it, as one button, and passes the message to the
 * chat's `onRetry` when pressed. It keeps no state of its own; the bubbles that use it decide when
 * a message counts as not sent.
 */
import { type ChatMessage } from '@radio/messenger';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { CustomText } from '@/components/text/CustomText';
import { selectMessengerScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { useChat } from '../chat/ChatContext';

/** The sign of a message that wasn't sent; a press sends it again. */
export const NotSent = ({ message }: { message: ChatMessage }) => {
  const { onRetry } = useChat();
  // One text serves as both the visible and the spoken label, so the two can't differ.
  const { permissionDeniedRetryOkTitle: retry } = useAppSelector(selectMessengerScreenTexts);
  const styles = useThemedStyles(createStyles);
  return (
    <CustomTouchableOpacity
      accessible
      accessibilityLabel={retry}
      accessibilityRole="button"
      onPress={() => onRetry(message)}
      style={styles.button}
    >
      <IconFont name={ICON_FONT.WARNING} style={styles.glyph} />
      <CustomText style={styles.label}>{retry}</CustomText>
    </CustomTouchableOpacity>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  // The width grows with the scaled font: a size of 12 gives 5.8 * 12 = 69.6, rounded to 70. A
  // fixed width would break the words at large font settings.
  const size = calcFS(theme.fonts.sizes.xsmall);
  return {
    default: {
      // As wide as the longer of its words.
      button: { alignItems: 'center', width: Math.round(5.8 * size) },
      glyph: { color: theme.colors.secondaryColor, fontSize: 42 },
      label: { color: theme.colors.subText, fontSize: size, textAlign: 'center' },
    },
  };
});
