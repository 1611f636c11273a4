import { createContext, useContext } from 'react';
import { Platform } from 'react-native';
import { CustomText, type CustomTextProps } from '@/components/text/CustomText';
import { CustomTouchableOpacity, type CustomTouchableOpacityProps } from './CustomTouchableOpacity';
import { useSingleTap } from './secondTap';

/** True inside a visual copy of a text whose original the keyboard can reach. */
export const LinkCopyContext = createContext(false);

type KeyPress = { key: string; repeat: boolean; preventDefault: () => void };

/** A browser handles no key press on a link without an address, so this hook does. */
const useLink = <Event,>(onPress: ((event: Event) => void) | null | undefined): object => {
  const isCopy = useContext(LinkCopyContext);
  if (Platform.OS !== 'web') return { accessibilityRole: 'link' };
  return {
    accessibilityRole: 'link',
    ...(isCopy ? { tabIndex: -1 } : null),
    onKeyDownCapture: (event: Event & KeyPress) => {
      if (event.key !== 'Enter' || event.repeat) return;
      // The browser would press what has the focus afterwards: a web page's button that closes it.
      event.preventDefault();
      onPress?.(event);
    },
  };
};

/** A pressable area that leads to a page: a card, or a row of a menu. */
export const PressableLink = (props: CustomTouchableOpacityProps) => (
  <CustomTouchableOpacity accessible {...props} {...useLink(props.onPress)} />
);

/** A text, or a part of one, that leads to a page. */
export const TextLink = (props: CustomTextProps) => (
  <CustomText {...props} {...useLink(props.onPress)} onPress={useSingleTap(props.onPress)} />
);
