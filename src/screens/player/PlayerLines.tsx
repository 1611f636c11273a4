import { type ComponentRef, useEffect, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { setAccessibilityFocus } from '@/components/a11y/utils';
import { MaxiPlayerModalOpenObservable } from '@/signals/maxiPlayer';
import { MetaContainer } from './MetaContainer';

const FOCUS_DELAY_MS = 100;

/** Whoever can't see the player come up is told first of all what plays. */
const useFocusOnOpening = () => {
  const lines = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const subscription = MaxiPlayerModalOpenObservable.subscribe((isOpen) => {
      clearTimeout(timer);
      if (isOpen) timer = setTimeout(() => setAccessibilityFocus(lines.current), FOCUS_DELAY_MS);
    });
    return () => {
      clearTimeout(timer);
      subscription.unsubscribe();
    };
  }, []);
  return lines;
};

/** What plays, in large letters. */
export const PlayerLines = () => {
  const lines = useFocusOnOpening();
  // Phones give the focus only to one whole element; otherwise it would swallow the link in it.
  const isOneElement = useScreenReader() && Platform.OS !== 'web';
  return (
    <View ref={lines} accessible={isOneElement} style={styles.lines} testID="maxi-player-lines">
      <MetaContainer />
    </View>
  );
};

/** The lines take the focus only to be read out. */
const withoutFocusRing = Platform.select<object>({ web: { outlineStyle: 'none' }, default: {} });

const styles = StyleSheet.create({ lines: { width: '100%', ...withoutFocusRing } });
