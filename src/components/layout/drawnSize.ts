import { type ComponentRef } from 'react';
import { type LayoutChangeEvent, type View } from 'react-native';

type Drawn = ComponentRef<typeof View>;

// For layout effects: both platforms know the size of what they are about to draw.

export const getHeight = (view: Drawn): number =>
  (view as unknown as { offsetHeight: number }).offsetHeight;

/** The distances to the left and upper edges of the view around it. */
export const getLeft = (view: Drawn): number =>
  (view as unknown as { offsetLeft: number }).offsetLeft;

export const getTop = (view: Drawn): number => (view as unknown as { offsetTop: number }).offsetTop;

export const getWidth = (view: Drawn): number =>
  (view as unknown as { offsetWidth: number }).offsetWidth;

/** For later changes. Rounded, as phones do it in `getWidth`: both give the same number then. */
export const readWidth = ({ nativeEvent }: LayoutChangeEvent): number =>
  Math.round(nativeEvent.layout.width);
