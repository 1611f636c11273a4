import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { ignoreClick } from '@/platform/shared/ignoreClick';
import { useTheme } from '@/theme/theme';
import { useHeldSpinner } from './useHeldSpinner';

const TRIGGER = 70;
const LONGEST_PULL = 110;

/** The further a finger pulls, the less follows it. */
const getPull = (way: number): number => LONGEST_PULL * (1 - Math.exp(-way / LONGEST_PULL));

type Points = TouchEvent | MouseEvent;
const getY = (event: Points): number =>
  'touches' in event ? (event.touches[0]?.clientY ?? 0) : event.clientY;
const getX = (event: Points): number =>
  'touches' in event ? (event.touches[0]?.clientX ?? 0) : event.clientX;

/** React Native for the web lacks this gesture. The list is passed as this component's child. */
export const PullControl = (props: RefreshControlProps) => {
  const { refreshing, onRefresh, progressViewOffset = 0, tintColor, children, style } = props;
  const boxRef = useRef<ComponentRef<typeof View>>(null);
  const badgeRef = useRef<ComponentRef<typeof View>>(null);
  const { colors } = useTheme();
  const { isHeld, hold } = useHeldSpinner();
  const isBusy = refreshing || isHeld;
  const [isTurning, setTurning] = useState(false);

  const show = useEffectEvent((pull: number, isFollowing: boolean): void => {
    const badge = badgeRef.current as unknown as HTMLElement | null;
    if (!badge) return;
    badge.style.transition = isFollowing
      ? 'none'
      : 'transform 220ms ease-out, opacity 220ms, visibility 220ms';
    badge.style.transform = `translateY(${pull - 44}px) scale(${Math.min(1, 0.6 + pull / 160)})`;
    badge.style.opacity = String(Math.min(1, pull / (TRIGGER * 0.7)));
    // A browser would keep drawing the turning indicator if it were only transparent, and keep
    // moving it if it were only hidden.
    badge.style.visibility = pull > 0 ? 'inherit' : 'hidden';
    setTurning(pull > 0);
  });
  const rest = useEffectEvent((): void => show(isBusy ? TRIGGER : 0, false));
  const refresh = useEffectEvent((): void => {
    hold();
    onRefresh?.();
    show(TRIGGER, false);
  });

  useEffect(() => rest(), [isBusy]);

  useEffect(() => {
    const box = boxRef.current as unknown as HTMLElement;
    let from: { x: number; y: number } | null = null;
    let pull = 0;

    const begin = (event: Points): void => {
      const list = box.firstElementChild;
      from = list && list.scrollTop <= 0 ? { x: getX(event), y: getY(event) } : null;
    };
    const move = (event: Points): void => {
      if (!from) return;
      // A right click opens the browser's menu, which keeps the release to itself.
      if ('buttons' in event && event.buttons !== 1) return end();
      const way = getY(event) - from.y;
      if (pull === 0 && (way < 8 || Math.abs(getX(event) - from.x) > way)) {
        // Ignores this touch if it moves upwards or sideways.
        if (way < -8 || Math.abs(getX(event) - from.x) > 8) from = null;
        return;
      }
      pull = getPull(Math.max(0, way));
      // A mouse selects text on its way, and its next pull would drag that text instead.
      getSelection()?.removeAllRanges();
      show(pull, true);
    };
    const end = (): void => {
      if (from && pull > 0) {
        ignoreClick();
        if (pull >= TRIGGER) refresh();
        else rest();
      }
      from = null;
      pull = 0;
    };

    const listening = new AbortController();
    const { signal } = listening;
    let touch = new AbortController();
    /**
     * A touch belongs to the element that it began on. If new content takes that element's place,
     * only the element itself still hears of the touch.
     */
    const follow = (event: TouchEvent): void => {
      if (event.touches.length === 1) {
        touch.abort();
        touch = new AbortController();
      }
      const options = { passive: true, signal: touch.signal };
      event.target?.addEventListener('touchmove', move as EventListener, options);
      event.target?.addEventListener('touchend', end, options);
      event.target?.addEventListener('touchcancel', end, options);
      begin(event);
    };
    box.addEventListener('touchstart', follow, { passive: true, signal });
    box.addEventListener('mousedown', begin, { signal });
    addEventListener('mousemove', move, { signal });
    addEventListener('mouseup', end, { signal });
    return () => {
      listening.abort();
      touch.abort();
    };
  }, []);

  return (
    <View ref={boxRef} style={[style, styles.box]}>
      {children}
      <View
        {...setNotAccessible()}
        pointerEvents="none"
        style={[styles.slot, { top: progressViewOffset }]}
      >
        <View ref={badgeRef} style={[styles.badge, { backgroundColor: colors.background }]}>
          <ActivityIndicator
            animating={isTurning}
            hidesWhenStopped={false}
            color={tintColor}
            size="small"
          />
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  slot: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  badge: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
  },
});
