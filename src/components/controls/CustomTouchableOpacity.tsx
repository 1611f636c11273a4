import { type ComponentRef, type Ref } from 'react';
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { useOwnTaps } from './secondTap';
import { touchMargin } from './touchMargin';

export type CustomTouchableOpacityProps = TouchableOpacityProps & {
  ref?: Ref<ComponentRef<typeof TouchableOpacity>>;
};

/** The app's own press feedback: a slight dimming that scrolling doesn't trigger. */
export const CustomTouchableOpacity = ({
  hitSlop,
  onPress,
  ...props
}: CustomTouchableOpacityProps) => (
  <TouchableOpacity
    delayPressIn={100}
    {...(hitSlop ? touchMargin(hitSlop) : null)}
    {...props}
    onPress={useOwnTaps(onPress)}
    activeOpacity={0.8}
  />
);
