/*
 * Draws a round close button in the story's upper right corner, with a touch area that is larger
 * than the visible circle.
 */
import { View } from 'react-native';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectGeneralScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

export const StoryCloseButton = ({ onPress }: { onPress: () => void }) => {
  const { closeStory } = useAppSelector(selectGeneralScreenA11yTexts);
  const styles = useThemedStyles(getStyles);
  return (
    <CustomTouchableOpacity
      accessibilityLabel={closeStory}
      accessibilityRole="button"
      onPress={onPress}
      style={styles.button}
    >
      <View style={styles.circle}>
        <IconFont name={ICON_FONT.CLOSE} style={styles.icon} />
      </View>
    </CustomTouchableOpacity>
  );
};

/**
 * With the reach of 4 on both sides the touch area measures 36 + 2 * 4 = 44.
 */
const CIRCLE = 36;
/** Width of the touch area around the circle. */
const REACH = 4;

/**
 * The reach is taken off the position and added again as padding, so the circle itself stays put:
 * 12 - 4 + 4 leaves it 12 from the right edge. On tablets the story's area is centred below the
 * screen's top, so no inset is added.
 */
const getStyles = createStationStyle(({ theme: { padding }, insets, isTablet }) => ({
  default: {
    button: {
      position: 'absolute',
      top: (isTablet ? 0 : insets.top) + 2 * padding.main - REACH,
      right: 12 - REACH,
      padding: REACH,
    },
    circle: {
      width: CIRCLE,
      height: CIRCLE,
      borderRadius: CIRCLE / 2,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: '#00000099',
    },
    icon: { color: 'white', fontSize: 28 },
  },
}));
