import { type Ref } from 'react';
import { Platform, ScrollView, type ScrollViewProps } from 'react-native';

type SideScrollProps = ScrollViewProps & { ref?: Ref<ScrollView> };

/**
 * Scrolls sideways. A tap on an iPhone's status bar scrolls the page to its top, but only if no
 * other scroll view on the screen wants the same.
 */
export const SideScroll = (props: SideScrollProps) => (
  <ScrollView
    horizontal
    scrollsToTop={false}
    showsHorizontalScrollIndicator={false}
    {...props}
    style={[browserStyle, props.style]}
  />
);

/** At the first and last item a browser would treat the swipe as "back". */
const browserStyle = Platform.select<object>({ web: { overscrollBehaviorX: 'contain' } });
