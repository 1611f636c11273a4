import { type PressArrow } from './arrowKeys';

/** Phones have no arrow keys. */
export const useArrowKeys = (_onPress: PressArrow | undefined): void => undefined;
