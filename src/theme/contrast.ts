const hexPattern = /^#([0-9a-f]{2})([0-9a-f]{2})([0-9a-f]{2})$/i;
const rgbPattern = /^rgba?\(\s*(\d+)\s*,\s*(\d+)\s*,\s*(\d+)/i;

const readChannels = (color: string): number[] => {
  const hex = hexPattern.exec(color);
  const channels = hex
    ? hex.slice(1).map((part) => Number.parseInt(part, 16))
    : (rgbPattern.exec(color)?.slice(1).map(Number) ?? [0, 0, 0]);
  return channels.map((channel) => channel / 255);
};

const linearise = (channel: number) =>
  channel <= 0.03928 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;

/** Relative luminance of an opaque colour, from 0 (black) to 1 (white), as WCAG 2.0 defines it. */
export const getLuminance = (color: string): number => {
  const [red = 0, green = 0, blue = 0] = readChannels(color).map(linearise);
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
};

/** Contrast of two opaque colours, from 1 to 21. Text needs at least 4.5 on its background. */
export const getContrast = (a: string, b: string): number => {
  const [dark = 0, light = 0] = [getLuminance(a), getLuminance(b)].sort((x, y) => x - y);
  return (light + 0.05) / (dark + 0.05);
};

type TextColors = { foreground: string; foregroundInvert: string };

/** The more legible text colour on an accent colour, which is light or dark, by station. */
export const getTextColorOn = (
  ground: string,
  { foreground, foregroundInvert }: TextColors,
): string =>
  getContrast(ground, foreground) > getContrast(ground, foregroundInvert)
    ? foreground
    : foregroundInvert;
