import { type PressArrow } from './arrowKeys';

/** Phones have none. */
export const useArrowKeys = (_onPress: PressArrow): void => undefined;
