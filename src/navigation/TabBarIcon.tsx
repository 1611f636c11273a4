/*
 * Draws the icon of a tab in the tab bar, in one of two shapes depending on focus, and for the
 * messenger's tab a dot on its corner. The dot is a component of its own, so the state of new
 * messages is only followed for that tab. Focus passes down from the icon to the dot, where it
 * also clears the update.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { IconFont } from '@/components/icons/IconFont';
import { useMessengerIsUpdated } from '@/signals/messengerUpdate';
import { createStationStyle, useThemedStyles, useTheme } from '@/theme/theme';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';

type TabBarIconProps = {
  focused: boolean;
  iconFocused: string;
  iconUnFocused: string;
  /**
   * Without it, no colour is passed and IconFont decides.
   */
  color?: string;
  isMessengerTab?: boolean;
};

export const TabBarIcon = (props: TabBarIconProps) => {
  const { focused, iconFocused, iconUnFocused, color, isMessengerTab = false } = props;
  const { sizes } = useTheme().fonts;
  // With any other text factor than 1, the tab bar leaves out its labels, so the icon takes the
  // larger size.
  const size = useAppSelector(getTextFactor) === 1 ? sizes.xxlarge : sizes.xxxlarge;
  return (
    <View style={{ width: size }}>
      <IconFont
        name={focused ? iconFocused : iconUnFocused}
        style={color ? { color, fontSize: size } : { fontSize: size }}
      />
      {isMessengerTab ? <TabBarIconMessengerIndicator focused={focused} /> : null}
    </View>
  );
};

/** A dot for new messages; it disappears when the listener opens the tab. */
export const TabBarIconMessengerIndicator = ({ focused }: { focused: boolean }) => {
  const { update, resetUpdateStatus } = useMessengerIsUpdated(focused);
  const styles = useThemedStyles(createStyles);
  // Runs after the render, both when the tab gains focus and when it is focused from the start.
  useEffect(() => {
    if (focused) resetUpdateStatus();
  }, [focused, resetUpdateStatus]);
  return update ? (
    <View style={styles.dot} testID="messenger-update">
      <View style={styles.centre} />
    </View>
  ) : null;
};

/**
 * The border counts towards the 12 points: 4 on each side leave 4 inside, just enough for the
 * centre of 3.5. The negative offsets let the dot stick out over the icon's corner.
 */
const createStyles = createStationStyle(({ theme }) => ({
  default: {
    dot: {
      position: 'absolute',
      top: -5,
      right: -4,
      width: 12,
      height: 12,
      borderRadius: 6,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.colors.badge,
      // With forced colours a browser drops backgrounds, but draws borders.
      borderWidth: 4,
      borderColor: theme.colors.badge,
    },
    centre: { width: 3.5, height: 3.5, borderRadius: 1.75, backgroundColor: '#FFFFFF' },
  },
}));
