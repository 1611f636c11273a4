import { type RefObject } from 'react';

/** Phones have no keyboard focus to keep. */
export const useIntroductionFocus = (
  _layer: RefObject<unknown>,
  _firstText: RefObject<unknown>,
): void => undefined;
