import { type ComponentRef, type Ref, useId } from 'react';
import { Platform, Text, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { useSingleTap } from './secondTap';
import { touchMargin } from './touchMargin';

export type CustomTouchableOpacityProps = TouchableOpacityProps & {
  /** Quick taps all count, instead of the first one only. */
  canRepeat?: boolean;
  ref?: Ref<ComponentRef<typeof TouchableOpacity>>;
};

/** The app's own press feedback: a slight dimming that scrolling doesn't trigger. */
export const CustomTouchableOpacity = ({
  canRepeat,
  children,
  hitSlop,
  onPress,
  ...props
}: CustomTouchableOpacityProps) => {
  const hintId = useId();
  // React Native passes a screen reader's hint to phones only; browsers take it from a hidden text.
  const hint = Platform.OS === 'web' ? props.accessibilityHint : undefined;
  return (
    <TouchableOpacity
      delayPressIn={100}
      {...(hitSlop ? touchMargin(hitSlop) : null)}
      {...(hint ? { 'aria-describedby': hintId } : null)}
      {...props}
      onPress={useSingleTap(onPress, canRepeat)}
      activeOpacity={0.8}
    >
      {children}
      {hint ? (
        <Text id={hintId} style={{ display: 'none' }}>
          {hint}
        </Text>
      ) : null}
    </TouchableOpacity>
  );
};
