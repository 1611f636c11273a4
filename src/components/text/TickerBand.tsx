import { Fragment, type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
} from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { setNotAccessible } from '@/components/a11y/utils';
import { LinkCopyContext } from '@/components/controls/Link';
import { useIsPageCovered } from '@/components/layout/coveredPage';
import { readWidth } from '@/components/layout/drawnSize';
import { SideScroll } from '@/components/layout/SideScroll';
import { innerFocusRing } from '@/theme/focusRing';
import { CustomText } from './CustomText';
import { MovingBand } from './MovingBand';

const SEPARATOR = 40;
const COPIES = 7;
/** The copy that is visible at rest: it is the real text, the others are only visual copies. */
const ORIGINAL = 2;
const MS_PER_POINT = 30;
/** How long a line stays where a wheel has scrolled it. */
const SCROLLED_MS = 1000;
/** The moving text fades out beside its line, so that no letter looks cut off; iOS can't do it. */
const FADE = Platform.OS === 'ios' ? 0 : 12;

type TickerBandProps = {
  contentWidth: number;
  isPaused: boolean;
  /** Receives the width in which a content needs no band. */
  onLineWidth: (width: number) => void;
  textStyles: StyleProp<TextStyle>;
  copy: ReactNode;
  children: ReactNode;
};

/** The endless band: the content and its copies. It stops while it is touched or focused. */
export const TickerBand = (props: TickerBandProps) => {
  const { contentWidth, isPaused, onLineWidth, textStyles, copy, children } = props;
  const step = contentWidth + SEPARATOR;
  const { scrollRef, round, isHeld, handlers } = useHolding(step - FADE);
  const isMotionAllowed = useAnimations();
  const isCovered = useIsPageCovered();
  const isResting = !isMotionAllowed || isPaused || isCovered;
  return (
    <SideScroll
      {...handlers}
      ref={scrollRef}
      decelerationRate={0}
      overScrollMode="never"
      fadingEdgeLength={FADE}
      onLayout={(event) => onLineWidth(readWidth(event) - 2 * FADE)}
      style={[styles.moving, innerFocusRing, fadingEdges]}
    >
      <MovingBand
        key={round}
        step={step}
        duration={MS_PER_POINT * contentWidth}
        state={isResting ? 'resting' : isHeld ? 'held' : 'running'}
        style={[styles.band, { width: COPIES * step }]}
      >
        {Array.from({ length: COPIES }, (_, index) => (
          <Fragment key={index}>
            {index === ORIGINAL ? (
              children
            ) : (
              <View {...setNotAccessible()}>
                <LinkCopyContext value>{copy}</LinkCopyContext>
              </View>
            )}
            <View {...setNotAccessible()} style={styles.separator}>
              <CustomText style={textStyles}>{' - '}</CustomText>
            </View>
          </Fragment>
        ))}
      </MovingBand>
    </SideScroll>
  );
};

/** Stops the band while the listener holds or scrolls it, and moves it back afterwards. */
const useHolding = (start: number) => {
  const scrollRef = useRef<ScrollView>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isFlung = useRef(false);
  const isPinned = useRef(false);
  const [isHeld, setHeld] = useState(false);
  const [round, setRound] = useState(0);

  const rest = useCallback(
    () => scrollRef.current?.scrollTo({ x: start, animated: false }),
    [start],
  );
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

  const pin = (): void => {
    isPinned.current = true;
    clearTimeout(timer.current);
    setHeld(true);
  };
  const unpin = (): void => {
    isPinned.current = false;
    releaseAfter(300);
  };

  const handlers = {
    onTouchStart: pin,
    onTouchEnd: unpin,
    onTouchCancel: unpin,
    onFocus: pin,
    onBlur: unpin,
    // A trackpad or a wheel reports no end of the touch.
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const isAtRest = Math.abs(nativeEvent.contentOffset.x - start) < 1;
      if (isPinned.current || isFlung.current || isAtRest) return;
      setHeld(true);
      releaseAfter(SCROLLED_MS);
    },
    onMomentumScrollBegin: () => {
      isFlung.current = true;
    },
    onMomentumScrollEnd: () => {
      // An iPhone also reports the end of each `scrollTo`, and the line would never come to rest.
      if (!isFlung.current) return;
      isFlung.current = false;
      releaseAfter(100);
    },
  };
  return { scrollRef, round, isHeld, handlers };
};

/** Android's scroll view has a property of its own for it. */
const fadingEdges = Platform.select<object>({
  web: {
    maskImage: `linear-gradient(90deg, transparent, black ${FADE}px calc(100% - ${FADE}px), transparent)`,
  },
  default: {},
});

const styles = StyleSheet.create({
  moving: { flexGrow: 0, alignSelf: 'stretch', marginHorizontal: -FADE },
  band: { flexDirection: 'row', overflow: 'hidden' },
  separator: { width: SEPARATOR, alignItems: 'center' },
});
