import { Platform, type TextInputProps } from 'react-native';

/**
 * A browser's own e-mail field changes an address before the app can check it: it removes spaces
 * and rewrites umlauts. In capitals, the browser shows the same keyboard for a normal text field.
 */
export const mailKeyboard: Pick<TextInputProps, 'inputMode'> =
  Platform.OS === 'web' ? { inputMode: 'EMAIL' as 'email' } : {};
