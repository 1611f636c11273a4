import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { type ScrollEvent, useHeaderInsets } from '@/components/layout/headerInsets';
import { Animated, useAnimatedStyle } from '@/platform/motion';
import { type SharedValue } from '@/platform/motion/types';
import { Header, type HeaderProps } from './Header';
import { reveal, useCollapse } from './useCollapse';

type CollapsibleHeaderProps = HeaderProps & {
  collapsibleHeaderProgress: SharedValue<number>;
  scrollViewContentOffsetY: SharedValue<number>;
};

const CollapsibleHeader = (props: CollapsibleHeaderProps) => {
  const { collapsibleHeaderProgress: progress } = props;
  const { headerHeight } = useHeaderInsets();
  // Its lower edge stays behind the phone's clock, which would be hard to read on the page itself.
  const style = useAnimatedStyle(() => ({
    transform: [{ translateY: -progress.get() * headerHeight }],
  }));
  return (
    <Animated.View
      pointerEvents="box-none"
      onFocus={() => reveal(progress)}
      style={[styles.frame, style]}
    >
      <Header {...props} />
    </Animated.View>
  );
};

type CollapsingHeaderOptions = Pick<HeaderProps, 'isBlur'> & {
  /** See `useCollapse`. */
  list?: unknown;
};

/** For pages where other elements move with the header: they use the same progress. */
export const useCollapsingHeader = ({ isBlur, list }: CollapsingHeaderOptions = {}) => {
  const navigation = useNavigation();
  const { headerInset } = useHeaderInsets();
  const { progress, offset, handleScroll } = useCollapse(headerInset, list);

  useLayoutEffect(() => {
    navigation.setOptions({
      header: (props: HeaderProps) => (
        <CollapsibleHeader
          {...props}
          isBlur={isBlur}
          collapsibleHeaderProgress={progress}
          scrollViewContentOffsetY={offset}
        />
      ),
    });
  }, [isBlur, navigation, offset, progress]);

  return { progress, handleScroll };
};

/**
 * Gives the screen a header that hides on the way down and returns on the way up. Returns the
 * scroll listener for the screen's list; undefined while the header doesn't move.
 */
export const useCollapsibleHeader = (list?: unknown): ((event: ScrollEvent) => void) | undefined =>
  useCollapsingHeader({ list }).handleScroll;

const styles = StyleSheet.create({
  frame: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10 },
});
