/*
 * Draws views in the browser whose styles can change without a React render. `useAnimatedStyle`
 * wraps a function as a follower; `AnimatedView` calls it while rendering, and then hands it to
 * `follow`, which runs it again when a shared value it has read changes and writes the result
 * straight to the element. Fades on mounting and unmounting use the browser's own animations. The
 * casts give these parts the types of the phones' library.
 */
import { type Ref, useImperativeHandle, useLayoutEffect, useMemo, useRef } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import type Phone from 'react-native-reanimated';
import type * as PhoneHooks from 'react-native-reanimated';
import { follow } from './sharedValue.web';

type Follower = { readStyle: () => ViewStyle };
type Fade = { milliseconds: number };
type Props = Omit<ViewProps, 'style'> & {
  ref?: Ref<HTMLElement>;
  style?: StyleProp<ViewStyle | Follower>;
  entering?: Fade;
  exiting?: Fade;
};

const useFollower = (readStyle: () => ViewStyle): Follower =>
  useMemo(() => ({ readStyle }), [readStyle]);
export const useAnimatedStyle = useFollower as unknown as typeof PhoneHooks.useAnimatedStyle;

const fade = { duration: (milliseconds: number): Fade => ({ milliseconds }) };
export const FadeIn = fade as unknown as typeof PhoneHooks.FadeIn;
export const FadeOut = fade as unknown as typeof PhoneHooks.FadeOut;

const isFollower = (part: unknown): part is Follower =>
  typeof part === 'object' && part !== null && 'readStyle' in part;

/**
 * Numbers for these stay bare, others get pixels: an `opacity` of 0.5 becomes "0.5", a `height` of
 * 10 becomes "10px".
 */
const withoutUnit = ['opacity', 'zIndex', 'flex', 'flexGrow', 'flexShrink'];

const toLength = (name: string, value: unknown): string =>
  typeof value === 'number' && !withoutUnit.includes(name) ? `${value}px` : String(value);

/**
 * Keeps the order of the steps, because it changes the result: `[{ translateY: 5 }, { scale: 2 }]`
 * becomes "translateY(5px) scale(2)". Strings such as "45deg" pass unchanged.
 */
const toTransform = (steps: readonly object[]): string =>
  steps
    .flatMap((step) => Object.entries(step))
    .map(([name, value]) => `${name}(${/^scale/.test(name) ? value : toLength(name, value)})`)
    .join(' ');

/** Sets styles without React, because they change every frame and must not cause a re-render. */
const apply = (element: HTMLElement, style: ViewStyle): void => {
  for (const [name, value] of Object.entries(style)) {
    // Every array is taken for a list of transform steps, so a follower can't return any other
    // style that is an array.
    const text = Array.isArray(value) ? toTransform(value) : toLength(name, value);
    Object.assign(element.style, { [name]: text });
  }
};

/** React removes the element immediately, so a copy of it fades out. */
const fadeCopy = (element: HTMLElement, { milliseconds }: Fade): void => {
  const copy = element.cloneNode(true) as HTMLElement;
  // The copy becomes the parent's last child, so it only covers the old place if the layout
  // doesn't depend on the order of siblings.
  element.parentNode?.appendChild(copy);
  copy.animate({ opacity: [1, 0] }, milliseconds).onfinish = () => copy.remove();
};

const AnimatedView = ({ ref, style, entering, exiting, ...props }: Props) => {
  const own = useRef<HTMLElement>(null);
  useImperativeHandle(ref, () => own.current!);
  // Styles may be nested arrays; flattening them finds followers at any depth.
  const parts = [style].flat(Infinity as 10);

  // Has no dependency list on purpose: each render may bring a new `readStyle` that closes over
  // new props, so the old subscriptions end and new ones start.
  useLayoutEffect(() => {
    const element = own.current;
    if (!element) return undefined;
    const ends = parts
      .filter(isFollower)
      .map(({ readStyle }) => follow(() => apply(element, readStyle())));
    return () => ends.forEach((end) => end());
  });

  // Keeps the fades of the first render; later changes of these props have no effect.
  const fades = useRef({ entering, exiting });
  useLayoutEffect(() => {
    const element = own.current;
    const { entering: first, exiting: last } = fades.current;
    if (first) element?.animate({ opacity: [0, 1] }, first.milliseconds);
    return () => {
      if (last && element) fadeCopy(element, last);
    };
  }, []);

  return (
    <View
      {...props}
      ref={own as unknown as Ref<View>}
      style={parts.map((part) => (isFollower(part) ? part.readStyle() : part)) as ViewStyle[]}
    />
  );
};

export const Animated = { View: AnimatedView } as unknown as Pick<typeof Phone, 'View'>;
