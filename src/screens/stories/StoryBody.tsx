import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { setAccessibilityFocus } from '@/components/a11y/utils';
import { ShownotesWithReadMore } from '@/components/richText/ShownotesWithReadMore';
import { Animated, useAnimatedStyle, useSharedValue, withTiming } from '@/platform/motion';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { StoriesBodyScrollView } from './StoriesBodyScrollView';
import { StoryCta } from './StoryCta';
import { SHADE_MS } from './storySizes';

type StoryBodyProps = {
  htmlBody?: string;
  isExpanded: boolean;
  onExpand: () => void;
  /** Undefined if the slide has no link, and until its target is known. */
  ctaLabel?: string;
  onPressCta: () => void;
};

/** The text about a picture: its first lines, or all of it. */
export const StoryBody = (props: StoryBodyProps) => {
  const { htmlBody, isExpanded, onExpand, ctaLabel, onPressCta } = props;
  const [isExpandable, setExpandable] = useState(false);
  const text = useRef<ComponentRef<typeof View>>(null);
  const styles = useThemedStyles(getStyles);
  const ground = useSharedValue(1);
  const groundStyle = useAnimatedStyle(() => ({ opacity: ground.get() }));
  // Together with the shade that takes its place, or the picture would flash up in between.
  useEffect(() => {
    ground.set(withTiming(isExpanded ? 0 : 1, { duration: SHADE_MS }));
  }, [ground, isExpanded]);
  // The pressed label disappears. The next control may be a link at the text's end, to which the
  // focus would scroll.
  const readMore = (): void => {
    onExpand();
    setAccessibilityFocus(text.current);
  };
  return (
    <View style={styles.body}>
      <Animated.View style={[styles.ground, groundStyle]}>
        <LinearGradient colors={['#00000000', '#000000CC']} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <StoriesBodyScrollView>
        {htmlBody ? (
          // Only for touch, because the links in the text must not be part of a button. Short texts
          // catch presses too: a listener who touches the text doesn't want the next picture.
          <Pressable
            ref={text}
            accessible={false}
            tabIndex={-1}
            onPress={isExpandable ? onExpand : null}
            style={[styles.text, isExpandable ? null : styles.whole]}
          >
            <ShownotesWithReadMore
              htmlBody={htmlBody}
              isShowFullBody={isExpanded}
              setIsExpandable={setExpandable}
              onPressReadMore={readMore}
            />
          </Pressable>
        ) : null}
        {ctaLabel ? <StoryCta onPress={onPressCta}>{ctaLabel}</StoryCta> : null}
      </StoriesBodyScrollView>
    </View>
  );
};

const getStyles = createStationStyle(({ theme: { padding } }) => ({
  default: {
    body: { maxHeight: '50%' },
    ground: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      height: '200%',
      pointerEvents: 'none',
    },
    // Leaves room for the scroll bar.
    text: {
      paddingLeft: 20,
      paddingRight: 20 + 3 * padding.main,
      // It has the focus while it is read, but is no control.
      ...Platform.select<object>({ web: { outlineStyle: 'none' }, default: {} }),
    },
    whole: { cursor: 'auto' },
  },
}));
