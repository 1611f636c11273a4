/*
 * Wraps a trigger in a button that reports a wish to open or close but holds no state. The parent
 * passes `open` down, and `setOpenDetail` tells it which name is to be open next.
 */
import { type ReactNode } from 'react';
import { LayoutAnimation } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { innerFocusRing } from '@/theme/focusRing';

type AccordionProps = {
  open: boolean;
  elementName: string;
  setOpenDetail: (name?: string) => void;
  accessibilityLabel?: string;
  /** Always visible; its content follows it in the list. */
  trigger: ReactNode;
};

/** Opens and closes the rows below it. Opening one closes the others. */
export const Accordion = (props: AccordionProps) => {
  const { open, elementName, setOpenDetail, accessibilityLabel, trigger } = props;
  const isMotionAllowed = useAnimations();
  const toggle = (): void => {
    // Has to come before the state change, because `configureNext` animates only the layout update
    // that follows it.
    if (isMotionAllowed) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    // A single name stands for the open entry, so a new name replaces the old one and undefined
    // leaves none.
    setOpenDetail(open ? undefined : elementName);
  };
  return (
    <CustomTouchableOpacity
      accessible
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="button"
      aria-expanded={open}
      onPress={toggle}
      style={innerFocusRing}
    >
      {trigger}
    </CustomTouchableOpacity>
  );
};
