import { type ComponentRef, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
} from 'react-native';
import { getWidth, readWidth } from '@/components/layout/drawnSize';
import { SideScroll } from '@/components/layout/SideScroll';
import { TickerBand } from './TickerBand';

type TextTickerProps = {
  children: ReactNode;
  /** Style of the separators between the copies. */
  textStyles?: StyleProp<TextStyle>;
  /** Centres a content that fits. */
  centerText?: boolean;
  /** Stops a line that nobody can see. */
  isPaused?: boolean;
};

/** A content this close to the line's width already looks cut off. */
const TOLERANCE = 10;
/** The same text may become narrower when its font arrives, or in another size. */
const MOST_SHRINKS = 2;

/** A single line that scrolls from right to left if its content is too wide. */
export const TextTicker = (props: TextTickerProps) => {
  const { children, textStyles, centerText, isPaused = false } = props;
  const [lineWidth, setLineWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);
  const contentRef = useRef<ComponentRef<typeof View>>(null);
  const shrinks = useRef(0);
  // Before the next frame, in which a new text would be where the last one has scrolled to.
  useLayoutEffect(() => {
    shrinks.current = 0;
    if (contentRef.current) setContentWidth(getWidth(contentRef.current));
  }, [children]);
  /**
   * A browser that translates the page starts anew whenever the line begins or ends to scroll. If
   * only the translation is too wide, the line would do so for ever.
   */
  const noteContent = (event: LayoutChangeEvent): void => {
    const width = readWidth(event);
    if (width < contentWidth) shrinks.current += 1;
    if (width > contentWidth || shrinks.current <= MOST_SHRINKS) setContentWidth(width);
  };
  const isTicker = lineWidth > 0 && contentWidth > 0 && contentWidth >= lineWidth - TOLERANCE;

  const content = (
    <View ref={contentRef} onLayout={noteContent}>
      {children}
    </View>
  );

  return isTicker ? (
    <TickerBand
      contentWidth={contentWidth}
      isPaused={isPaused}
      onLineWidth={setLineWidth}
      textStyles={textStyles}
      copy={children}
    >
      {content}
    </TickerBand>
  ) : (
    <SideScroll
      // In a browser, a finger couldn't scroll the page from a disabled line.
      scrollEnabled={Platform.OS === 'web'}
      onLayout={(event) => setLineWidth(readWidth(event))}
      style={styles.line}
      contentContainerStyle={[styles.still, centerText && styles.centered]}
    >
      {content}
    </SideScroll>
  );
};

const styles = StyleSheet.create({
  line: { flexGrow: 0, width: '100%' },
  still: { minWidth: '100%' },
  centered: { justifyContent: 'center' },
});
