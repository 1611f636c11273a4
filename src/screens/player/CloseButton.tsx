/*
 * Draws the chevron that closes the large player and offers closing through accessibility actions
 * and, on the web, the keyboard. There is no onPress, so a plain touch does nothing here.
 */
import { Platform, View } from 'react-native';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { useMaxiPlayerClose } from '@/components/player/maxiPlayerMotion';
import { selectGeneralScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { dragArea, pressWithoutPointer } from './browserDrag';

/** Only for keyboards and screen readers: touches are handled by the header. */
export const CloseButton = () => {
  const { closeAudioPlayer } = useAppSelector(selectGeneralScreenA11yTexts);
  const close = useMaxiPlayerClose();
  const styles = useThemedStyles(createStyles);
  // The same close function is wired up several times because platforms report activation
  // differently. A View isn't in the browser's tab order by itself, hence the tabIndex on the web.
  return (
    <View
      accessible
      accessibilityRole="button"
      accessibilityLabel={closeAudioPlayer}
      accessibilityActions={[{ name: 'activate' }]}
      onAccessibilityAction={close}
      onAccessibilityTap={close}
      {...(Platform.OS === 'web' ? { tabIndex: 0, ...pressWithoutPointer(close) } : null)}
      style={styles.iconBox}
      testID="close-player"
    >
      <IconFont name={ICON_FONT.CHEVRON_BOLD_DOWN} style={styles.icon} />
    </View>
  );
};

/**
 * Since dragArea is spread last, it wins over equal keys above it. The orbela theme shrinks the
 * box to 30 and therefore resets the inward outline offset.
 */
const createStyles = createStationStyle(({ theme }) => ({
  default: {
    iconBox: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      // The box is higher than its row: the window's edge would cut off a focus ring around it.
      outlineOffset: -5,
      ...dragArea,
    },
    icon: { color: theme.colors.foreground, fontSize: 22 },
  },
  orbela: { iconBox: { width: 30, height: 30, outlineOffset: 0 } },
}));
