import { log } from '../shared/simulation';
import type { Clipboard } from './types';

/** Fallback for pages without HTTPS or without permission to use the clipboard API. */
const copyBySelection = (text: string): boolean => {
  const field = document.createElement('textarea');
  field.value = text;
  field.style.cssText = 'position:fixed;opacity:0';
  // Inside an open dialog everything else is inert and can't be selected.
  const host = Array.from(document.querySelectorAll('dialog[open]')).at(-1) ?? document.body;
  const before = document.activeElement;
  host.append(field);
  field.select();
  const copied = document.execCommand('copy');
  field.remove();
  if (before instanceof HTMLElement) {
    before.focus({ preventScroll: true });
  }
  return copied;
};

export const clipboard: Clipboard = {
  setText: async (text) => {
    try {
      await navigator.clipboard.writeText(text);
    } catch {
      if (!copyBySelection(text)) {
        throw new Error('The browser does not allow copying');
      }
    }
    log('copied', text);
  },
};
