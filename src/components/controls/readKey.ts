import { type TextInputKeyPressEvent } from 'react-native';

/** While a text is being composed, Safari reports keys with this code, even the one that ends it. */
const COMPOSING = 229;

/** What a browser tells about a key that was pressed in a text field. */
export const readKey = ({ nativeEvent }: TextInputKeyPressEvent) => {
  const { key, keyCode, shiftKey, isComposing } = nativeEvent as unknown as KeyboardEvent;
  return { key, shiftKey, isComposing: isComposing || keyCode === COMPOSING };
};
