import { type Theme, type ThemeId } from '@/theme/types';

type BubbleColors = { ground: string; ink: string };
type ColorTable = { default: BubbleColors } & Partial<Record<ThemeId, Partial<BubbleColors>>>;

const getOwn = ({ colors }: Theme): ColorTable => ({
  default: { ground: colors.white, ink: colors.foreground },
  vivanto: { ink: colors.foregroundInvert },
  qrx2: { ground: colors.background },
  qrx3: { ground: colors.background },
  qrx4: { ground: colors.background },
  // Its white is the colour of the page.
  devazevu: { ground: colors.brightWhite },
});

const getStations = ({ colors }: Theme): ColorTable => ({
  default: { ground: colors.foreground, ink: colors.foregroundInvert },
  // Text is white in the dark themes, and no colour for a surface.
  orbela: { ground: colors.secondaryColor },
  vivanto: { ground: colors.mediumgray, ink: colors.foreground },
});

/** Of a bubble and what stands in it. The tail has them too. */
export const getBubbleColors = (theme: Theme, isUserMessage: boolean): BubbleColors => {
  const table = isUserMessage ? getOwn(theme) : getStations(theme);
  return { ...table.default, ...table[theme.id] };
};
