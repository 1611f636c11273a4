/** The animation that starts before the app's code has loaded and continues in the app's splash. */
export type Opening = {
  drawing: SVGSVGElement;
  isOver: boolean;
  onEnd?: () => void;
  replay: () => void;
  hurry: () => void;
};

export type Page = typeof globalThis & { opening?: Opening };

export const getOpening = (): Opening | undefined => (globalThis as Page).opening;
