import { processColor } from 'react-native';

/** Replaces the `color` package, of which the libraries' headers use only the opacity. */
export default (text) => ({ alpha: () => ((processColor(text) ?? 0) >>> 24) / 0xff });
