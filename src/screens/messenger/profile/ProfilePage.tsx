/*
 * Gives the profile pages their common frame: a scrolling column, room for the keyboard and
 * headlines for groups of fields. ProfilePage joins the shared content style with the caller's and
 * hands both to the list, either directly or by way of useHeaderInsets. The escape gesture of a
 * screen reader goes back.
 */
import { type ReactNode } from 'react';
import { Platform, ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { Page } from '@/components/layout/Page';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { useKeyboard } from '@/components/layout/layout';
import { CustomText } from '@/components/text/CustomText';
import { goBack } from '@/signals/navigation';
import { getColumn } from '@/theme/column';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type ProfilePageProps = {
  testID: string;
  /** True if the page begins below its own header. */
  isBelowHeader?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Room for Android's keyboard. An iPhone's list makes room itself, and a browser moves the page. */
const useSpaceBelow = (): number => {
  // An open keyboard 300 high gives 300 on Android and 0 on iOS, where
  // automaticallyAdjustKeyboardInsets does the work.
  const { visible, height } = useKeyboard();
  return Platform.OS === 'android' && visible ? height : 0;
};

/** A scrolling page of fields that stay visible above the keyboard. */
export const ProfilePage = (props: ProfilePageProps) => {
  const { testID, isBelowHeader = false, style, children } = props;
  const styles = useThemedStyles(createStyles);
  // The caller's style comes last, so it can override the shared one.
  const contentContainerStyle = [styles.content, style];
  // Called even when isBelowHeader leaves its result unused, because a hook must run on every
  // render.
  const { scrollViewProps } = useHeaderInsets({ contentContainerStyle });
  // This goes to the page around the list and not into its content, so the list itself ends above
  // the keyboard.
  const paddingBottom = useSpaceBelow();
  return (
    <Page onAccessibilityEscape={goBack} style={{ paddingBottom }}>
      <ScrollView
        {...(isBelowHeader ? { contentContainerStyle } : scrollViewProps)}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        testID={testID}
      >
        {children}
      </ScrollView>
    </Page>
  );
};

/** The headline of the fields below it. */
export const ProfileHeadline = ({ children }: { children: string }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <CustomText.Bold accessibilityRole="header" aria-level={2} style={styles.headline}>
      {children}
    </CustomText.Bold>
  );
};

/**
 * The bottom inset is added to the padding, so the last field can be scrolled clear of the
 * screen's lower edge.
 */
const createStyles = createStationStyle(({ theme, calcFS, insets }) => {
  const { colors, fonts, layout, padding } = theme;
  return {
    default: {
      content: {
        ...getColumn(layout),
        gap: padding.xlarge,
        paddingTop: padding.xlarge,
        paddingHorizontal: padding.medium,
        paddingBottom: padding.xxlarge + insets.bottom,
      },
      headline: {
        color: colors.mainText,
        fontSize: calcFS(fonts.sizes.base),
        textTransform: 'uppercase',
      },
    },
  };
});
