/*
 * Moves the sheet and its backdrop in a browser by writing to their elements directly, without
 * drawing the component again. `place` sets a position at once, while `move` animates to it and
 * then places it for good. Both first halt what is running, so the animations in `running` belong
 * to the latest move only.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ignoreClick, ignoreRelease } from '@/platform/shared/ignoreClick';
import { SETTLE_CURVE, type SheetDriver } from './sheetDriverTypes';

export const SheetView = View;

const easing = `cubic-bezier(${SETTLE_CURVE.join(', ')})`;

/** The browser's own animations: they stay smooth while the page is busy drawing the content. */
export const useSheetDriver = (_height: number) => {
  const sheet = useRef<ComponentRef<typeof View>>(null);
  const backdrop = useRef<ComponentRef<typeof View>>(null);
  const [driver] = useState((): SheetDriver => {
    let running: Animation[] = [];

    /** Each element with its style at this progress. */
    const getTargets = (progress: number): [HTMLElement, Record<string, string>][] => {
      // Without both elements there is nothing to animate, and `move` goes straight to its end.
      if (!sheet.current || !backdrop.current) return [];
      return [
        [
          sheet.current as unknown as HTMLElement,
          { transform: `translateY(${100 - 100 * progress}%)` },
        ],
        [backdrop.current as unknown as HTMLElement, { opacity: String(progress) }],
      ];
    };

    /** Stops the animation and keeps the current position. */
    const halt = (): void => {
      for (const animation of running) {
        // On a sheet that is no longer mounted, this call would throw.
        if (sheet.current) animation.commitStyles();
        // A cancelled animation fires no "finish", so the `onEnd` of an interrupted move is never
        // called.
        animation.cancel();
      }
      running = [];
    };

    const place = (progress: number): void => {
      // A running or filled animation would override the inline styles set below.
      halt();
      for (const [element, look] of getTargets(progress)) Object.assign(element.style, look);
    };

    const move: SheetDriver['move'] = (progress, duration, onEnd) => {
      const end = (): void => {
        place(progress);
        onEnd?.();
      };
      if (progress === 1) ignoreRelease();
      // Comes before the new animation, which names only its goal and so starts from the styles
      // committed here, for example from where a finger left the sheet.
      halt();
      const targets = getTargets(progress);
      if (duration === 0 || !targets[0]?.[0].animate) return end();
      running = targets.map(([element, look]) =>
        element.animate(look, { duration, easing, fill: 'forwards' }),
      );
      // Both animations last equally long; listening to one of them makes `onEnd` run once.
      running[0]?.addEventListener('finish', end);
    };
    return { place, move, letGo: ignoreClick };
  });
  return {
    driver,
    backdropProps: { ref: backdrop, style: styles.clear },
    sheetProps: { ref: sheet, style: styles.below },
  };
};

const styles = StyleSheet.create({
  clear: { opacity: 0 },
  below: { transform: [{ translateY: '100%' }] },
});
