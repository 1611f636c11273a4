import { Fragment, type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
} from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomText } from './CustomText';
import { BandView, useTickerMotion } from './tickerMotion';

type TextTickerProps = {
  children: ReactNode;
  /** Style of the separators between the copies. */
  textStyles?: StyleProp<TextStyle>;
  /** Centres a content that fits. */
  centerText?: boolean;
};

const SEPARATOR = 40;
const COPIES = 6;
const MS_PER_POINT = 30;
/** A content this close to the line's width already looks cut off. */
const TOLERANCE = 10;

const getWidth = ({ nativeEvent }: LayoutChangeEvent): number => nativeEvent.layout.width;

/** One line that runs from right to left when its content is too wide for it. */
export const TextTicker = ({ children, textStyles, centerText }: TextTickerProps) => {
  const [lineWidth, setLineWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);
  const isTicker = lineWidth > 0 && contentWidth > 0 && contentWidth >= lineWidth - TOLERANCE;

  const content = (
    <View style={styles.content} onLayout={(event) => setContentWidth(getWidth(event))}>
      {children}
    </View>
  );

  const measureLine = (event: LayoutChangeEvent): void => setLineWidth(getWidth(event));
  return isTicker ? (
    <Band
      contentWidth={contentWidth}
      onLayout={measureLine}
      textStyles={textStyles}
      copy={children}
    >
      {content}
    </Band>
  ) : (
    <ScrollView
      horizontal
      scrollEnabled={false}
      showsHorizontalScrollIndicator={false}
      onLayout={measureLine}
      style={styles.line}
      contentContainerStyle={[styles.still, centerText && styles.centered]}
    >
      {content}
    </ScrollView>
  );
};

type BandProps = {
  contentWidth: number;
  onLayout: (event: LayoutChangeEvent) => void;
  textStyles: StyleProp<TextStyle>;
  copy: ReactNode;
  children: ReactNode;
};

/** The endless band: the content and its copies. A finger holds it and can drag it. */
const Band = ({ contentWidth, onLayout, textStyles, copy, children }: BandProps) => {
  const step = contentWidth + SEPARATOR;
  const { scrollRef, round, isHeld, touchHandlers } = useHolding(step);
  const isMoving = useAnimations();
  const motion = useTickerMotion({
    step,
    duration: MS_PER_POINT * contentWidth,
    isRunning: isMoving && !isHeld,
  });
  return (
    <ScrollView
      {...touchHandlers}
      ref={scrollRef}
      horizontal
      decelerationRate={0}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      onLayout={onLayout}
      style={styles.line}
    >
      <BandView key={round} style={[styles.band, { width: 7 * step }, motion]}>
        {children}
        {Array.from({ length: COPIES }, (_, index) => (
          <Fragment key={index}>
            <View {...setNotAccessible()} style={styles.separator}>
              <CustomText style={textStyles}>{' - '}</CustomText>
            </View>
            <View {...setNotAccessible()} style={styles.content}>
              {copy}
            </View>
          </Fragment>
        ))}
      </BandView>
    </ScrollView>
  );
};

/** Stops the band under a finger and brings it back to its place after the finger has left. */
const useHolding = (step: number) => {
  const scrollRef = useRef<ScrollView>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isFlung = useRef(false);
  const [isHeld, setHeld] = useState(false);
  const [round, setRound] = useState(0);

  const rest = useCallback(() => scrollRef.current?.scrollTo({ x: step, animated: false }), [step]);
  useEffect(() => {
    rest();
  }, [rest]);
  useEffect(() => () => clearTimeout(timer.current), []);

  const releaseAfter = (delay: number): void => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      if (isFlung.current) return;
      rest();
      setHeld(false);
      setRound((last) => last + 1);
    }, delay);
  };

  const touchHandlers = {
    onTouchStart: () => {
      clearTimeout(timer.current);
      setHeld(true);
    },
    onTouchEnd: () => releaseAfter(300),
    onTouchCancel: () => releaseAfter(300),
    onMomentumScrollBegin: () => {
      isFlung.current = true;
    },
    onMomentumScrollEnd: () => {
      isFlung.current = false;
      releaseAfter(100);
    },
  };
  return { scrollRef, round, isHeld, touchHandlers };
};

const styles = StyleSheet.create({
  line: { flexGrow: 0, width: '100%' },
  still: { minWidth: '100%' },
  centered: { justifyContent: 'center' },
  band: { flexDirection: 'row', overflow: 'hidden' },
  content: { flexShrink: 0 },
  separator: { width: SEPARATOR, alignItems: 'center', flexShrink: 0 },
});
