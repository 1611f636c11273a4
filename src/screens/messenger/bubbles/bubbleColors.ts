import { type Theme, type ThemeId } from '@/theme/types';

export type BubbleColors = { ground: string; ink: string };
type ColorTable = { default: BubbleColors } & Partial<Record<ThemeId, Partial<BubbleColors>>>;

const getOwn = ({ colors }: Theme): ColorTable => ({
  default: { ground: colors.white, ink: colors.foreground },
  vivanto: { ink: colors.foregroundInvert },
  qrx2: { ground: colors.background },
  qrx3: { ground: colors.background },
  qrx4: { ground: colors.background },
  // The usual colour is that of the page, so the bubble would be invisible.
  devazevu: { ground: colors.brightWhite },
});

const getStations = ({ colors }: Theme): ColorTable => ({
  default: { ground: colors.foreground, ink: colors.foregroundInvert },
  // In dark themes the text colour is white, which doesn't suit a surface.
  orbela: { ground: colors.secondaryColor },
  vivanto: { ground: colors.mediumgray, ink: colors.foreground },
});

/** The colours of a bubble, its content and its tail. */
export const getBubbleColors = (theme: Theme, isUserMessage: boolean): BubbleColors => {
  const table = isUserMessage ? getOwn(theme) : getStations(theme);
  return { ...table.default, ...table[theme.id] };
};
