import type { KeepHiddenPages } from './types';

/**
 * The navigation takes covered pages out of the layout. Lists then find no room for a single row,
 * drop them all and lose their place. Skipped instead, a page costs as little and stays laid out;
 * neither keyboard nor screen reader can get into it.
 */
const RULE = `@supports (content-visibility: hidden) {
  [aria-hidden="true"][style*="display: none"] {
    display: flex !important;
    content-visibility: hidden;
  }
}`;

export const keepHiddenPages: KeepHiddenPages = () => {
  const sheet = document.createElement('style');
  sheet.textContent = RULE;
  document.head.append(sheet);
};
