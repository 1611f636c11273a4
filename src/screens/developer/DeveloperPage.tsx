/*
 * Gives the developer screens their common layout: a scrolling page with one column, and sections
 * that set their controls in a wrapping row under an optional title. Both components draw their
 * styles from the same factory at the end, so a change of spacing there reaches the screens built
 * from them.
 */
import { type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { Page } from '@/components/layout/Page';
import { CustomText } from '@/components/text/CustomText';
import { getColumn } from '@/theme/column';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** A scrolling page, no wider than its lines can be read. */
export const DeveloperPage = ({ children }: { children: ReactNode }) => {
  const styles = useThemedStyles(createStyles);
  // With "handled", a tap on a button works while the keyboard is open, instead of being used up
  // by closing it.
  return (
    <Page>
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={styles.column}>{children}</View>
      </ScrollView>
    </Page>
  );
};

/** A title above a row of buttons. */
export const Section = ({ title, children }: { title?: string; children: ReactNode }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.section}>
      {title ? (
        <CustomText.Bold accessibilityRole="header" style={styles.title}>
          {title}
        </CustomText.Bold>
      ) : null}
      <View style={styles.buttons}>{children}</View>
    </View>
  );
};

/**
 * The bottom inset is added to the padding, so that the last section can be scrolled clear of the
 * system's bar.
 */
const createStyles = createStationStyle(({ theme, calcFS, insets }) => {
  const { colors, layout, padding } = theme;
  return {
    default: {
      column: {
        ...getColumn(layout),
        paddingTop: padding.main,
        paddingBottom: padding.xlarge + insets.bottom,
      },
      section: { gap: padding.main, padding: padding.main },
      title: { color: colors.foreground, fontSize: calcFS(20) },
      buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: padding.main },
    },
  };
});
