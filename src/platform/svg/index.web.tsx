import { StyleSheet } from 'react-native';
import type * as Phone from 'react-native-svg';

// Browsers support these elements directly, with the same properties.
export const Path = 'path' as unknown as typeof Phone.Path;
export const Circle = 'circle' as unknown as typeof Phone.Circle;

/** Screen readers would read out each one as "image"; what a drawing means is told beside it. */
const Drawing = ({ style, ...props }: { style?: object }) => (
  <svg aria-hidden {...props} style={{ display: 'block', ...StyleSheet.flatten(style) }} />
);
export const Svg = Drawing as unknown as typeof Phone.Svg;
