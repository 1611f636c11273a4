import { type ComponentRef, type RefObject, useEffect, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { focusSoon } from '@/components/a11y/utils';
import { OpenLayers$ } from '@/signals/layers';
import { MaxiPlayerModalOpenObservable } from '@/signals/maxiPlayer';
import { useObservable } from '@/signals/useObservable';
import { MetaContainer } from './MetaContainer';

const FOCUS_DELAY_MS = 100;

type LinesRef = RefObject<ComponentRef<typeof View> | null>;

/** Browsers would scroll to the lines of a turned window before everything has its new size. */
const WITHOUT_SCROLLING = { preventScroll: true };

/**
 * When the player opens, a screen reader first reads the current track. Another layout draws all
 * anew, and the focus would be lost with what had it.
 */
export const useFocusOnOpening = (layout: unknown): LinesRef => {
  const lines: LinesRef = useRef(null);
  const isOpen = useObservable(MaxiPlayerModalOpenObservable);
  useEffect(() => {
    if (!isOpen) return;
    // A sheet that opens together with the player, such as the choice of a region, keeps the focus.
    const getLines = () => (OpenLayers$.value > 1 ? null : lines.current);
    return focusSoon(getLines, FOCUS_DELAY_MS, WITHOUT_SCROLLING);
  }, [isOpen, layout]);
  return lines;
};

/** The current track in large text. */
export const PlayerLines = ({ ref }: { ref: LinesRef }) => {
  // Phones focus only a whole element; without a screen reader it would block the link inside.
  const isOneElement = useScreenReader() && Platform.OS !== 'web';
  return (
    <View ref={ref} accessible={isOneElement} style={styles.lines} testID="maxi-player-lines">
      <MetaContainer />
    </View>
  );
};

/** These lines get the focus only to be read out, so they need no focus ring. */
const withoutFocusRing = Platform.select<object>({ web: { outlineStyle: 'none' }, default: {} });

const styles = StyleSheet.create({ lines: { width: '100%', ...withoutFocusRing } });
