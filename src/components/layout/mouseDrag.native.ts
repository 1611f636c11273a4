import { type UseMouseDrag } from './mouseDragTypes';

/** The system's own scrolling is enough for touch. */
export const useMouseDrag: UseMouseDrag = () => undefined;
