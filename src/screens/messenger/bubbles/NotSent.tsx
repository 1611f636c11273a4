import { type ChatMessage } from '@radio/messenger';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { CustomText } from '@/components/text/CustomText';
import { selectMessengerScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type NotSentProps = { message: ChatMessage; onRetry?: (message: ChatMessage) => void };

/** The sign of a message that wasn't sent. If it can be sent again, a press does so. */
export const NotSent = ({ message, onRetry }: NotSentProps) => {
  const { permissionDeniedRetryOkTitle: retry } = useAppSelector(selectMessengerScreenTexts);
  const styles = useThemedStyles(createStyles);
  const glyph = <IconFont name={ICON_FONT.WARNING} style={styles.glyph} />;
  if (!onRetry) return glyph;
  return (
    <CustomTouchableOpacity
      accessible
      accessibilityLabel={retry}
      accessibilityRole="button"
      onPress={() => onRetry(message)}
      style={styles.button}
    >
      {glyph}
      <CustomText style={styles.label}>{retry}</CustomText>
    </CustomTouchableOpacity>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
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
