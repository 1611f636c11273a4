import { type ComponentRef, type Ref, useId } from 'react';
import { Platform, Text, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { useOwnTaps } from './secondTap';
import { touchMargin } from './touchMargin';

export type CustomTouchableOpacityProps = TouchableOpacityProps & {
  ref?: Ref<ComponentRef<typeof TouchableOpacity>>;
};

/** The app's own press feedback: a slight dimming that scrolling doesn't trigger. */
export const CustomTouchableOpacity = ({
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
      onPress={useOwnTaps(onPress)}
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
