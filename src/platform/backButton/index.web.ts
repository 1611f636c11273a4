import { addLayer } from '../shared/layerHistory';
import type { BackButton } from './types';

const listeners: (() => boolean)[] = [];

const onKeyDown = (event: KeyboardEvent): void => {
  if (event.key !== 'Escape' || event.defaultPrevented) {
    return;
  }
  if ([...listeners].reverse().some((listener) => listener())) {
    event.preventDefault();
  }
};

const subscribe: BackButton['subscribe'] = (listener) => {
  if (listeners.length === 0) {
    document.addEventListener('keydown', onKeyDown);
  }
  // A wrapper of its own: the same function may be registered twice.
  const entry = (): boolean => listener();
  listeners.push(entry);
  return {
    remove: () => {
      const index = listeners.indexOf(entry);
      if (index >= 0) {
        listeners.splice(index, 1);
      }
      if (listeners.length === 0) {
        document.removeEventListener('keydown', onKeyDown);
      }
    },
  };
};

/**
 * React Native's browser half gives the focus back to the button that has opened a layer, and
 * thereby takes it out of the keyboard's reach, unless the button itself says that it is within.
 */
const keepOpenerReachable = (): void => {
  const opener = document.activeElement;
  if (opener instanceof HTMLButtonElement && !opener.hasAttribute('tabindex')) opener.tabIndex = 0;
};

/** Escape is a back button as well as the browser's own, which leaves pages by itself. */
export const backButton: BackButton = {
  subscribe,
  cover: (close) => {
    keepOpenerReachable();
    const key = subscribe(() => {
      close();
      return true;
    });
    const layer = addLayer(() => close());
    return {
      remove: () => {
        key.remove();
        layer.remove();
      },
    };
  },
};
