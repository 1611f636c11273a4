import { type Theme } from './types';
import { withOpacity } from './withOpacity';

/** The colour of what is still loading: a quiet shade of the page below it. */
export const getPlaceholderColor = ({ colors }: Theme): string =>
  withOpacity(colors.teaserSeparator, 0.5);
