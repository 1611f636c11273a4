import { type Theme } from './types';

/** The colour of what is still loading: a quiet shade of the page below it. */
export const getPlaceholderColor = ({ colors }: Theme): string =>
  colors.teaserSeparator.replace(/^rgb\((.*)\)$/, 'rgba($1, 0.5)');
