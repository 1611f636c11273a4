import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { passive } from '@/teasers/parts/TeaserCard';
import { defaultTeaserImageSize } from '@/teasers/parts/TeaserImages';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type ShapeProps = {
  image?: ReactNode;
  /** Doesn't catch presses: they reach the card below. */
  texts: ReactNode;
  /** The last line, with the card's own buttons. */
  footer?: ReactNode;
};

/** A square picture at the left. */
export const WideShape = ({ image, texts, footer }: ShapeProps) => {
  const styles = useThemedStyles(getStyles);
  return (
    <View style={styles.row}>
      <View style={styles.side}>{image}</View>
      <View style={[styles.texts, styles.column]}>
        <View style={passive}>{texts}</View>
        {footer}
      </View>
    </View>
  );
};

/** A wide picture on top, or none. */
export const TallShape = ({ image, texts, footer }: ShapeProps) => {
  const styles = useThemedStyles(getStyles);
  return (
    <View style={styles.box}>
      <View style={styles.top}>{image}</View>
      <View style={[styles.texts, styles.below]}>
        <View style={passive}>{texts}</View>
        {footer}
      </View>
    </View>
  );
};

/** The time at the left, the buttons at the right. */
export const Footer = ({ start, children }: { start?: ReactNode; children?: ReactNode }) => (
  <View style={footerStyles.footer}>
    <View style={footerStyles.start}>{start}</View>
    <View style={footerStyles.buttons}>{children}</View>
  </View>
);

const getStyles = createStationStyle(({ theme }) => ({
  default: {
    row: {
      flexGrow: 1,
      minHeight: defaultTeaserImageSize,
      flexDirection: 'row',
      pointerEvents: 'box-none',
    },
    side: { width: defaultTeaserImageSize, pointerEvents: 'box-none' },
    // In a higher card the extra space goes below the picture.
    top: { pointerEvents: 'box-none' },
    below: { flexGrow: 1, justifyContent: 'space-between' },
    column: { flex: 1, justifyContent: 'space-between' },
    box: { flexGrow: 1, pointerEvents: 'box-none' },
    texts: {
      paddingTop: theme.padding.main,
      paddingHorizontal: theme.padding.main,
      paddingBottom: theme.padding.small,
      pointerEvents: 'box-none',
    },
  },
}));

const footerStyles = StyleSheet.create({
  footer: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  start: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', pointerEvents: 'box-none' },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 10, pointerEvents: 'box-none' },
});
