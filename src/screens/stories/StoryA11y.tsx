import { type ComponentRef, useEffect, useRef } from 'react';
import { Platform, Pressable, StyleSheet, type View } from 'react-native';
import { type StorySlide } from '@/api/storySlides';
import { focusSoon } from '@/components/a11y/utils';
import { HiddenActions } from '@/platform/accessibility';
import { useA11yStoryItemActions } from './storyActions';

type StoryA11yProps = {
  slide: StorySlide;
  a11yText: string;
  isFirstSlide: boolean;
  isLastSlide: boolean;
  increaseActiveItemIndex: () => void;
  decreaseActiveItemIndex: () => void;
  onClose: () => void;
  onPressShare: () => void;
  onPressCta?: () => void;
};

/** Replaces all buttons and texts: the whole slide is one element for the screen reader. */
export const StoryA11y = (props: StoryA11yProps) => {
  const { slide, isFirstSlide, isLastSlide, increaseActiveItemIndex } = props;
  const area = useRef<ComponentRef<typeof View>>(null);
  const { onAccessibilityTap, ...actions } = useA11yStoryItemActions({
    defaultAction: increaseActiveItemIndex,
    handleGotToPreviousStory: props.decreaseActiveItemIndex,
    handleCta: props.onPressCta,
    ctaLabel: slide.cta?.paragraphAttributes?.linkText,
    isFirstSlide,
    isLastSlide,
    handleShareStory: props.onPressShare,
    handleClose: props.onClose,
    inlineLinksUuids: slide.inlineLinksUuids,
  });

  useEffect(() => focusSoon(() => area.current), []);

  return (
    <>
      {/* Other touchable views don't pass on the gestures of VoiceOver. */}
      <Pressable
        {...actions}
        // Only one of them per platform: a system that knows both would run the action twice.
        {...(Platform.OS === 'ios' ? { onAccessibilityTap } : { onPress: increaseActiveItemIndex })}
        accessible
        accessibilityLabel={props.a11yText}
        accessibilityRole="button"
        onAccessibilityEscape={props.onClose}
        ref={area}
        style={StyleSheet.absoluteFill}
      />
      <HiddenActions
        accessibilityActions={actions.accessibilityActions}
        onAccessibilityAction={actions.onAccessibilityAction}
      />
    </>
  );
};
