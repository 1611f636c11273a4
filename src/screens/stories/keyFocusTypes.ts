import { type RefObject } from 'react';

export type KeyFocusOptions = {
  /** The view that holds the story. */
  area: RefObject<unknown>;
  /** Index of the current slide. */
  index: number;
};
