/*
 * Draws headlines and two-column lists of labelled texts in the theme's colours. The facts come in
 * as finished pairs of strings and are shown in the given order, without any formatting.
 */
import { View } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/**
 * The label also serves as React's key, so it must be unique within a list: two facts with the
 * same label would clash.
 */
export type Fact = readonly [label: string, value: string];

export const Headline = ({ children }: { children: string }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <CustomText.Bold role="heading" style={styles.headline}>
      {children}
    </CustomText.Bold>
  );
};

/** Labels at the left, their values at the right. */
export const FactList = ({ facts }: { facts: readonly Fact[] }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.list}>
      {facts.map(([label, value]) => (
        <View key={label} style={styles.row}>
          <CustomText.Plain style={styles.label}>{label}</CustomText.Plain>
          <CustomText.Plain style={[styles.label, styles.value]}>{value}</CustomText.Plain>
        </View>
      ))}
    </View>
  );
};

/**
 * The headline has two fixed sizes, 28 normally and 36 once textFactor is above 1, while the rows
 * scale through calcFS. A value takes the label's style as well, so both sides can shrink and a
 * long text wraps instead of pushing the other out.
 */
const createStyles = createStationStyle(({ theme, calcFS, textFactor }) => {
  const { colors, fonts, padding } = theme;
  return {
    default: {
      headline: {
        marginTop: padding.main,
        paddingHorizontal: padding.main,
        color: colors.mainText,
        fontSize: textFactor > 1 ? 36 : 28,
      },
      list: { gap: padding.small, padding: padding.main, paddingBottom: padding.xlarge },
      row: { flexDirection: 'row', justifyContent: 'space-between', gap: padding.main },
      label: { flexShrink: 1, color: colors.text, fontSize: calcFS(fonts.sizes.baseplus) },
      value: { textAlign: 'right' },
    },
  };
});
