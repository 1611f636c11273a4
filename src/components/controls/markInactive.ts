import { Platform } from 'react-native';

type BrowserButton = { setAttribute?: (name: string, value: string) => void };

/**
 * For a button that can become inactive while it has the focus. A browser would take the focus from
 * a disabled button, and a screen reader would fall silent: so there it is only called disabled and
 * left out by the Tab key, and its handler has to ignore the press. Place this after the phones'
 * properties.
 */
export const markInactive = (isInactive: boolean): object | null =>
  Platform.OS === 'web'
    ? {
        disabled: false,
        // With the property of this name, the library would disable the button, too.
        ref: (button: BrowserButton | null) => {
          button?.setAttribute?.('aria-disabled', String(isInactive));
          button?.setAttribute?.('tabindex', isInactive ? '-1' : '0');
        },
      }
    : null;
