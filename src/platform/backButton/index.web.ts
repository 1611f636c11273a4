import { addLayer } from '../shared/layerHistory';
import type { BackButton } from './types';

const listeners: (() => boolean)[] = [];

const onKeyDown = (event: KeyboardEvent): void => {
  // A key that is held would close one layer after the other.
  if (event.key !== 'Escape' || event.repeat || event.defaultPrevented) {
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
  // Each subscription needs its own wrapper, as the same function may be registered twice.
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

/** Handles the Escape key as a back button. The browser's own back button already leaves pages. */
export const backButton: BackButton = {
  subscribe,
  cover: (close) => {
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
