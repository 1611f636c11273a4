/*
 * Renders an article's headlines and running text, both as HTML and with the same inset at the
 * sides.
 */
import { View } from 'react-native';
import { HTMLRenderer } from '@/components/richText/HTMLRenderer';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { INSET } from './insets';

/**
 * The value is placed inside the h2 as it is, so inline markup in a headline stays markup. The
 * role on the box marks it as a heading for screen readers.
 */
export const MessageBodyHeadline = ({ paragraphValue }: { paragraphValue: string }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View accessibilityRole="header" testID="DetailsHeadline" style={styles.headlineBox}>
      <HTMLRenderer value={`<h2>${paragraphValue}</h2>`} textStyle={styles.headline} />
    </View>
  );
};

type CopyTextProps = { paragraphValue: string; marginTop: boolean };

/**
 * Despite its name, marginTop adds padding inside the box; without it the text starts right at the
 * top edge.
 */
export const MessageBodyCopyText = ({ paragraphValue, marginTop }: CopyTextProps) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View testID="DetailsCopytext" style={[styles.textBox, marginTop ? styles.apart : null]}>
      <HTMLRenderer value={paragraphValue} textStyle={styles.text} />
    </View>
  );
};

/**
 * Headline and text share one font size and differ in line height: a size of 20 gives 26 for the
 * headline and 29 for the text.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  const fontSize = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      headlineBox: {
        paddingTop: padding.main,
        marginBottom: padding.main,
        paddingHorizontal: INSET,
      },
      headline: { color: colors.text, fontSize, lineHeight: 1.3 * fontSize },
      textBox: { paddingBottom: padding.main, paddingHorizontal: INSET },
      apart: { paddingTop: padding.main },
      text: { color: colors.text, fontSize, lineHeight: 1.45 * fontSize },
    },
  };
});
