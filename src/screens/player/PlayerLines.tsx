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

/**
 * When the player opens, a screen reader first reads the current track. Not when the window turns,
 * which draws new lines: a browser would scroll to them before everything has its new size.
 */
export const useFocusOnOpening = (): LinesRef => {
  const lines: LinesRef = useRef(null);
  const isOpen = useObservable(MaxiPlayerModalOpenObservable);
  useEffect(() => {
    if (!isOpen) return;
    // A sheet that opens together with the player, such as the choice of a region, keeps the focus.
    return focusSoon(() => (OpenLayers$.value > 1 ? null : lines.current), FOCUS_DELAY_MS);
  }, [isOpen]);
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
