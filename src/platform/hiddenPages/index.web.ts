import type { KeepHiddenPages } from './types';

/**
 * The navigation hides covered pages with `display: none`. Lists then have no height, so they
 * remove all rows and lose their scroll position. An invisible page keeps its layout, and keyboard
 * and screen readers can't reach it either. With `content-visibility`, Chromium sometimes left a
 * page black that came back.
 */
const RULE = `[aria-hidden="true"][style*="display: none"] {
  display: flex !important;
  visibility: hidden;
  contain: strict;
}`;

export const keepHiddenPages: KeepHiddenPages = () => {
  const sheet = document.createElement('style');
  sheet.textContent = RULE;
  document.head.append(sheet);
};
