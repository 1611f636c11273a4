/*
 * Shows paragraphs as one pressable block that a screen reader reads as a single text, with any
 * children below them inside the same block. The emphasis flag travels through the style hook into
 * the style factory, where it swaps the text colour and nothing else.
 */
import { type ReactNode } from 'react';
import { Pressable } from 'react-native';
import { TeaserText } from '@/components/richText/TeaserText';
import { toPlainLine } from '@/components/richText/writtenMarkup';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

type TeaserDetailProps = {
  /** Paragraphs. */
  text: string[];
  isEmphasised?: boolean;
  onLongPress?: () => void;
  children?: ReactNode;
};

/** A document's full teaser text. */
export const TeaserDetail = (props: TeaserDetailProps) => {
  const { text, isEmphasised = false, onLongPress, children } = props;
  const styles = useThemedStyles(createStyles, { isEmphasised });
  return (
    // Only for a long press: this is no button, and its links work by themselves.
    <Pressable
      accessible
      tabIndex={-1}
      accessibilityLabel={text.map(toPlainLine).join(',')}
      accessibilityRole="text"
      onLongPress={onLongPress}
      style={styles.block}
    >
      <TeaserText lines={text} textStyle={styles.text} />
      {children}
    </Pressable>
  );
};

type Params = StyleFactoryParams & { isEmphasised: boolean };

const createStyles = createStationStyle(({ theme, calcFS, isEmphasised }: Params) => {
  const { colors, fonts, padding } = theme;
  // The line height is derived from this scaled size, so both grow together: a size of 16 gives
  // lines of 22.
  const fontSize = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      block: { gap: padding.main },
      text: {
        fontSize,
        lineHeight: 1.375 * fontSize,
        color: isEmphasised ? colors.foregroundInvert : colors.mainText,
      },
    },
  };
});
