import { NativeModules } from 'react-native';
import { CastButton } from 'react-native-google-cast';

const size = { width: 0, height: 0 };

/** Invisible: the system only shows its cast dialog while its own button is on the page. */
export const NativeCastButton = () =>
  NativeModules.RNGCCastContext == null ? null : <CastButton style={size} />;
