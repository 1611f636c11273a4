import type { KeepHiddenPages } from './types';

/**
 * The navigation hides covered pages with `display: none`. Lists then have no height, so they
 * remove all rows and lose their scroll position. `content-visibility` costs as little, but keeps
 * the layout. Browsers without it, like Safari 17, draw invisible pages, which costs a little more.
 * Keyboard and screen readers can't reach the page either way.
 */
const RULE = `[aria-hidden="true"][style*="display: none"] {
  display: flex !important;
  content-visibility: hidden;
}
@supports not (content-visibility: hidden) {
  [aria-hidden="true"][style*="display: none"] { visibility: hidden; }
}`;

export const keepHiddenPages: KeepHiddenPages = () => {
  const sheet = document.createElement('style');
  sheet.textContent = RULE;
  document.head.append(sheet);
};
