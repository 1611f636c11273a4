import { Platform, type TextInputProps } from 'react-native';

export type FieldHints = Pick<
  TextInputProps,
  'autoCapitalize' | 'autoComplete' | 'inputMode' | 'textContentType'
>;

/**
 * A browser's own e-mail field changes an address before the app can check it: it removes spaces
 * and rewrites umlauts. In capitals, the browser shows the same keyboard for a normal text field.
 */
const browserHints: FieldHints = Platform.OS === 'web' ? { inputMode: 'EMAIL' as 'email' } : {};

/** Keyboard and autofill for an e-mail address. */
export const mailHints: FieldHints = {
  ...browserHints,
  autoCapitalize: 'none',
  autoComplete: 'email',
  textContentType: 'emailAddress',
};
