/*
 * Draws a round, half-transparent play icon in the middle of whatever contains it, so it has to
 * come after the picture inside the same container.
 */
import { StyleSheet, View } from 'react-native';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { createStyle, useThemedStyles } from '@/theme/theme';

/** Marks the picture of a video; the card itself handles the press. */
export const PlayMark = () => {
  const styles = useThemedStyles(getStyles);
  return (
    <View style={styles.middle}>
      <View style={styles.circle}>
        <IconFont name={ICON_FONT.PLAY} style={styles.icon} />
      </View>
    </View>
  );
};

/**
 * The other measures follow from this one: 48 gives a corner radius of 24, which makes a circle,
 * and an icon of 24.
 */
const SIZE = 48;

const getStyles = createStyle(() => ({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  icon: { color: 'white', fontSize: 0.5 * SIZE },
}));
