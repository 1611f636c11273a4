import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { type ComponentRef, useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDocumentByUUIDQuery } from '@/api/documents';
import { isGone } from '@/api/isGone';
import { createStoriesNavigationParams, type StorySlide } from '@/api/storySlides';
import { BackgroundBlurView } from '@/components/layout/BackgroundBlurView';
import { CustomStatusBar } from '@/components/layout/CustomStatusBar';
import { SnackBar } from '@/components/notices/SnackBar';
import { PagesInTab } from '@/navigation/PagesInTab';
import { accessibility } from '@/platform/accessibility';
import { Animated } from '@/platform/motion';
import { OpenLayers$ } from '@/signals/layers';
import { useObservable } from '@/signals/useObservable';
import { Story } from './Story';
import { StoryContainer } from './StoryContainer';
import { StoryToCome } from './StoryToCome';
import { useStoryLayer } from './useStoryLayer';

type StoryRoute = RouteProp<{ Stories: { stories?: StorySlide[]; itemUUID?: string } }, 'Stories'>;

/** The slides that the story was opened with; after a reload they are loaded again. */
const useSlides = () => {
  const { stories, itemUUID } = useRoute<StoryRoute>().params ?? {};
  const query = useDocumentByUUIDQuery(itemUUID, {
    enabled: !stories,
    // A later correction must not replace the slide that the listener reads, or leave none.
    staleTime: Infinity,
    refetchOnMount: 'always',
  });
  // A link can open a story in place of another one, whose slides the query keeps meanwhile.
  const data = query.isPlaceholderData ? undefined : query.data;
  const slides = useMemo(
    () => stories ?? (data && createStoriesNavigationParams(data)),
    [stories, data],
  );
  // A link may name no story, or a document without pictures. What is known stays if a reload fails.
  const hasFailed = slides ? slides.length === 0 : query.isError || !itemUUID;
  return { itemUUID, slides, hasFailed, isMissing: isGone(query.error), retry: query.refetch };
};

/** A story above the page that opened it. */
export const StoriesScreen = () => {
  const { itemUUID, slides, hasFailed, isMissing, retry } = useSlides();
  const layer = useStoryLayer();
  const screen = useRef<ComponentRef<typeof View>>(null);
  const isFocused = useIsFocused();
  // A link may open a story before the introduction was shown, which then covers it.
  const isCovered = useObservable(OpenLayers$) > 0;
  useEffect(() => (isCovered ? undefined : accessibility.keepFocusInside(screen)), [isCovered]);
  return (
    <View accessibilityViewIsModal ref={screen} style={styles.screen} testID="stories">
      <CustomStatusBar forceBarStyle="light-content" />
      <PagesInTab>
        <Animated.View style={[styles.screen, layer.layerStyle]}>
          <BackgroundBlurView />
          <StoryContainer>
            {slides && !hasFailed ? (
              // The next story, which a link can open above this one, begins with its first slide.
              <Story key={itemUUID} slides={slides} layer={layer} />
            ) : (
              <StoryToCome
                hasFailed={hasFailed}
                isMissing={isMissing}
                onRetry={retry}
                onClose={layer.close}
              />
            )}
          </StoryContainer>
        </Animated.View>
      </PagesInTab>
      {/* On iPhones the story lies above the app's other notices, on Android maybe below a page. */}
      {isFocused ? <SnackBar duration={2000} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({ screen: StyleSheet.absoluteFill });
