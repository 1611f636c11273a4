import { useRef } from 'react';
import {
  type AccessibilityActionEvent,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  StyleSheet,
  View,
} from 'react-native';
import { isMouse, sideDragArea } from './browserDrag';
import { useSliderKeys } from './useSliderKeys';

type SliderProps = {
  /** 0 to 1. */
  value: number;
  disabled?: boolean;
  /** Distance of one key press or one screen-reader swipe. */
  step: number;
  label: string;
  /** The value as a text for screen readers. */
  valueText: string;
  /** The thumb has the colour of what is played. */
  colors: { played: string; rest: string };
  onSlidingStart: () => void;
  onValueChange: (value: number) => void;
  onSlidingComplete: (value: number) => void;
  /** The touch became something else, for example a scroll of the page. */
  onSlidingCancel: () => void;
};

const THUMB = 16;
const TRACK = 6;

/** After this distance it is clear whether a finger moves the thumb or scrolls the page. */
const SLIP = 6;

/** On this way the thumb comes under the finger, which may have touched it beside its middle. */
const CATCH_UP = 100;

const clamp = (value: number): number => Math.min(Math.max(value, 0), 1);

/**
 * The platforms' sliders support neither keys nor an interrupted drag. Here a drag moves the thumb
 * from its position, and a tap on the line moves it there.
 */
export const Slider = (props: SliderProps) => {
  const { value, disabled = false, step, label, valueText, colors } = props;
  const { onSlidingStart, onValueChange, onSlidingComplete, onSlidingCancel } = props;
  const width = useRef(1);
  const start = useRef({ pageX: 0, pageY: 0, touched: 0, offset: 0 });
  const finger = useRef({ identifier: '', pageX: 0, pageY: 0 });
  const touch = useRef<'new' | 'slides' | 'scrolls'>('new');

  /** Only the finger that began counts, not the hand that holds the phone. */
  const follow = ({ nativeEvent }: GestureResponderEvent): void => {
    const { identifier } = finger.current;
    const touched = nativeEvent.changedTouches.find((one) => one.identifier === identifier);
    finger.current = touched ?? finger.current;
  };

  const read = (): number => {
    const { pageX, touched, offset } = start.current;
    const dx = finger.current.pageX - pageX;
    const rest = Math.max(0, 1 - Math.abs(dx) / CATCH_UP);
    return clamp(touched + dx / width.current + rest * offset);
  };

  const cancel = (): void => {
    if (touch.current !== 'scrolls') onSlidingCancel();
    touch.current = 'scrolls';
  };

  const move = (event: GestureResponderEvent): void => {
    follow(event);
    const dx = Math.abs(finger.current.pageX - start.current.pageX);
    const dy = Math.abs(finger.current.pageY - start.current.pageY);
    // From here a finger can also scroll the page.
    const canScroll = !isMouse(event);
    if (touch.current === 'new' && (!canScroll || Math.max(dx, dy) > SLIP)) {
      if (canScroll && dy > dx) cancel();
      else touch.current = 'slides';
    }
    if (touch.current !== 'scrolls') onValueChange(read());
  };

  const jump = (next: number): void => {
    if (disabled) return;
    onSlidingStart();
    onValueChange(clamp(next));
    onSlidingComplete(clamp(next));
  };

  const keys = useSliderKeys({ value, step, label, valueText, disabled, jump });
  const { sliderProps, tellAll, tellNext } = keys;

  return (
    // Lets the page have a finger that scrolls after all.
    <View onMoveShouldSetResponder={() => touch.current === 'scrolls'}>
      <View
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={label}
        accessibilityValue={{ min: 0, max: 100, now: Math.round(value * 100), text: valueText }}
        accessibilityState={{ disabled }}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
          jump(value + (nativeEvent.actionName === 'increment' ? step : -step))
        }
        {...sliderProps}
        onLayout={({ nativeEvent }: LayoutChangeEvent) => {
          width.current = Math.max(nativeEvent.layout.width - THUMB, 1);
        }}
        onStartShouldSetResponder={() => !disabled}
        // The page around the slider scrolls, but must not take over a sideways drag of the thumb.
        onResponderTerminationRequest={() => touch.current === 'scrolls'}
        onResponderGrant={(event) => {
          const touched = (event.nativeEvent.locationX - THUMB / 2) / width.current;
          // A finger seldom meets the thumb exactly; a click beside it is meant as one on the line.
          const reach = isMouse(event) ? THUMB / 2 : THUMB * 1.5;
          const isOnThumb = Math.abs(touched - value) * width.current < reach;
          finger.current = event.nativeEvent.changedTouches[0] ?? event.nativeEvent;
          start.current = {
            pageX: finger.current.pageX,
            pageY: finger.current.pageY,
            touched,
            offset: isOnThumb ? value - touched : 0,
          };
          touch.current = 'new';
          tellAll();
          onSlidingStart();
          if (!isOnThumb) onValueChange(clamp(touched));
          // Android's page would take over every finger that slips up or down a little on its way.
          return true;
        }}
        onResponderMove={move}
        onResponderRelease={(event) => {
          follow(event);
          if (touch.current !== 'scrolls') onSlidingComplete(read());
          // The press also gave it the focus, with the value from before.
          if (isMouse(event)) tellNext();
        }}
        onResponderTerminate={cancel}
        style={styles.touchArea}
        testID="seekbar"
      >
        <View pointerEvents="none" style={[styles.track, { backgroundColor: colors.rest }]}>
          <View
            style={[styles.played, { width: `${value * 100}%`, backgroundColor: colors.played }]}
          />
        </View>
        <View pointerEvents="none" style={styles.rail}>
          <View
            style={[
              styles.thumb,
              {
                left: `${value * 100}%`,
                backgroundColor: colors.played,
                opacity: disabled ? 0 : 1,
              },
            ]}
          />
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  touchArea: {
    width: '100%',
    height: 30,
    justifyContent: 'center',
    ...sideDragArea,
  },
  track: { height: TRACK, borderRadius: TRACK / 2, overflow: 'hidden' },
  played: { height: TRACK },
  rail: { position: 'absolute', left: 0, right: THUMB, height: THUMB },
  thumb: { position: 'absolute', width: THUMB, height: THUMB, borderRadius: THUMB / 2 },
});
