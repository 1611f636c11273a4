import { type ComponentRef, type ReactNode, type Ref, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  type Insets,
  Platform,
  type StyleProp,
  StyleSheet,
  type TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { PressableLink } from '@/components/controls/Link';
import { HiddenActions } from '@/platform/accessibility';
import { markFrame } from '@/theme/focusRing';
import { useTheme } from '@/theme/theme';
import { type TeaserA11yProps } from '@/teasers/layouts/templateProps';

type TeaserCardProps = {
  children: ReactNode;
  a11y?: TeaserA11yProps;
  onPress?: (event?: GestureResponderEvent) => unknown;
  onLongPress?: () => unknown;
  /** If true, a press does nothing. */
  isDisabled?: boolean;
  /** Called at the start of every touch, wherever it lands on the card. */
  onTouch?: (event: GestureResponderEvent) => void;
  hitSlop?: Insets;
  pressedOpacity?: number;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  /** Of the focus ring, if the card's shape isn't that of its content. */
  focusStyle?: StyleProp<ViewStyle>;
  ref?: Ref<ComponentRef<typeof TouchableOpacity>>;
};

/** For purely visual parts: touches pass through to the card. */
export const passive = StyleSheet.create({ view: { pointerEvents: 'none' } }).view;

/** The page's own style dims the content while the mouse is over the pressable area. */
const markCard: object = { dataSet: { card: '' } };

const isWeb = Platform.OS === 'web';
const FOCUS_RADIUS = 5;

const useDimming = (pressedOpacity: number) => {
  const [opacity] = useState(() => new Animated.Value(1));
  const fade = (toValue: number, duration: number) => () =>
    Animated.timing(opacity, { toValue, duration, useNativeDriver: !isWeb }).start();
  return { opacity, onPressIn: fade(pressedOpacity, 80), onPressOut: fade(1, 200) };
};

/**
 * Replaces the browser's focus ring, which would lie below the content and be cut off by the row.
 */
const useKeyFocus = () => {
  const [hasKeyFocus, setKeyFocus] = useState(false);
  if (!isWeb) return { hasKeyFocus, handlers: null };
  const handlers = {
    onFocus: ({ target }: { target: unknown }): void =>
      setKeyFocus((target as Element).matches(':focus-visible')),
    onBlur: (): void => setKeyFocus(false),
  };
  return { hasKeyFocus, handlers };
};

/**
 * A card that can be pressed as a whole. The pressable area lies below the content, not around it,
 * so that the card's own buttons get their presses and no button contains another. All else in the
 * card has to be `passive`, or a press on it does nothing.
 */
export const TeaserCard = (props: TeaserCardProps) => {
  const { children, a11y = {}, onPress, onLongPress, onTouch, hitSlop, style, ref } = props;
  const { pressedOpacity = 0.7 } = props;
  const isScreenReaderOn = useScreenReader();
  const { opacity, onPressIn, onPressOut } = useDimming(pressedOpacity);
  const { hasKeyFocus, handlers } = useKeyFocus();
  const { colors } = useTheme();
  // Custom actions replace the buttons; in a browser only while a screen reader is on.
  const isGrouped = !isWeb || isScreenReaderOn;
  const borderRadius = StyleSheet.flatten(style)?.borderRadius || FOCUS_RADIUS;
  const Area = a11y.accessibilityRole === 'link' ? PressableLink : CustomTouchableOpacity;
  return (
    <View
      {...markCard}
      onStartShouldSetResponderCapture={(event) => {
        onTouch?.(event);
        return false;
      }}
      style={style}
    >
      <Area
        accessible
        accessibilityRole="button"
        {...a11y}
        {...handlers}
        disabled={props.isDisabled}
        hitSlop={hitSlop}
        onLongPress={onLongPress && (() => void onLongPress())}
        onPress={(event) => void onPress?.(event)}
        onPressIn={onPressIn}
        onPressOut={onPressOut}
        ref={ref}
        style={styles.area}
      />
      <Animated.View
        {...markFrame}
        style={[styles.content, props.contentStyle, { opacity }]}
        {...(isGrouped ? setNotAccessible() : null)}
      >
        {children}
      </Animated.View>
      {hasKeyFocus ? (
        <View
          style={[
            styles.focus,
            {
              borderColor: colors.foreground,
              borderRadius,
              // A picture can have the colour of the ring.
              boxShadow: `inset 0 0 0 1px ${colors.background}`,
            },
            props.focusStyle,
          ]}
        />
      ) : null}
      <HiddenActions
        accessibilityActions={a11y.accessibilityActions}
        onAccessibilityAction={a11y.onAccessibilityAction}
      />
    </View>
  );
};

const noOutline = Platform.select<object>({ web: { outlineStyle: 'none' }, default: {} });

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, ...noOutline },
  content: { pointerEvents: 'box-none' },
  focus: { ...StyleSheet.absoluteFill, borderWidth: 2, pointerEvents: 'none' },
});
