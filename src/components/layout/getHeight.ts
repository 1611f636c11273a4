import { type ComponentRef } from 'react';
import { type View } from 'react-native';

/** For layout effects: both platforms know the height of what they are about to draw. */
export const getHeight = (view: ComponentRef<typeof View>): number =>
  (view as unknown as { offsetHeight: number }).offsetHeight;
