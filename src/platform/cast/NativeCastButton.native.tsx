import { NativeModules } from 'react-native';
import { CastButton } from 'react-native-google-cast';

const size = { width: 0, height: 0 };

/** Unseen: the system shows its cast dialog only while a button of its own is on the screen. */
export const NativeCastButton = () =>
  NativeModules.RNGCCastContext == null ? null : <CastButton style={size} />;
