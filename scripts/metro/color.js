import { processColor } from 'react-native';

/** The libraries' headers ask a colour for nothing but its opacity. */
export default (text) => ({ alpha: () => ((processColor(text) ?? 0) >>> 24) / 0xff });
