import { type ComponentRef, type Ref } from 'react';
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';

export type CustomTouchableOpacityProps = TouchableOpacityProps & {
  ref?: Ref<ComponentRef<typeof TouchableOpacity>>;
};

/** The app's own press feedback: a light dimming that a scrolling finger doesn't set off. */
export const CustomTouchableOpacity = (props: CustomTouchableOpacityProps) => (
  <TouchableOpacity delayPressIn={100} {...props} activeOpacity={0.8} />
);
