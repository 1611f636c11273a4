/*
 * Shows a heading and a button whose press runs the given action and then, if wanted, closes the
 * player. The action may be synchronous or return a promise, since its result is awaited either
 * way.
 */
import { voidPromise } from '@radio/toolkit';
import { type ReactElement } from 'react';
import { View } from 'react-native';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { CustomText } from '@/components/text/CustomText';
import { closePlayer } from '@/signals/pages';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type MaxiPlayerNavigationTeaserProps = {
  title: string;
  buttonIcon?: string;
  /**
   * A string gets the station's label style; elements are drawn as they are and must bring their
   * own colour, size and capitals.
   */
  buttonText: string | ReactElement | ReactElement[];
  onPress: () => unknown;
  /**
   * False if left out: the player then stays open after the action.
   */
  shouldCloseMaxiplayer?: boolean;
};

/** Leads from the player to another page. */
export const MaxiPlayerNavigationTeaser = (props: MaxiPlayerNavigationTeaserProps) => {
  const { title, buttonIcon, buttonText, onPress, shouldCloseMaxiplayer = false } = props;
  const styles = useThemedStyles(createStyles);
  const press = async (): Promise<void> => {
    // The player closes only after the action has finished. If the action throws or rejects,
    // closePlayer is not reached and the player stays open.
    await onPress();
    if (shouldCloseMaxiplayer) closePlayer();
  };
  return (
    <View style={styles.panel}>
      <CustomText.Bold accessibilityRole="header" aria-level={2} style={styles.title}>
        {title}
      </CustomText.Bold>
      <CustomTouchableOpacity
        accessibilityRole="button"
        onPress={() => voidPromise(press())}
        style={styles.button}
      >
        {buttonIcon ? <IconFont name={buttonIcon} style={styles.icon} /> : null}
        {typeof buttonText === 'string' ? (
          <CustomText.Bold style={styles.label}>{buttonText}</CustomText.Bold>
        ) : (
          buttonText
        )}
      </CustomTouchableOpacity>
    </View>
  );
};

/**
 * The station entries add to the default styles: for "vivanto" both title and label are in
 * capitals, for "orbela" just the label. This is done by style, so the strings themselves keep
 * their case.
 */
const createStyles = createStationStyle(({ theme, calcFS, isTablet }) => {
  const { border, colors, fonts, padding } = theme;
  const capitals = { textTransform: 'uppercase' } as const;
  return {
    default: {
      panel: { gap: padding.main },
      title: { color: colors.foreground, fontSize: calcFS(fonts.sizes.large) },
      button: {
        minHeight: 50,
        flexDirection: 'row',
        alignItems: 'center',
        gap: padding.main,
        paddingVertical: padding.small,
        paddingHorizontal: padding.main,
        borderRadius: border.teaser,
        backgroundColor: colors.buttonBackground,
      },
      icon: { color: colors.foreground, fontSize: calcFS(isTablet ? 28 : 24) },
      label: { flexShrink: 1, color: colors.foreground, fontSize: calcFS(fonts.sizes.baseplus) },
    },
    vivanto: { title: capitals, label: capitals },
    orbela: { label: capitals },
  };
});
