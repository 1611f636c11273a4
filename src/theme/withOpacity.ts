/** The same colour at another opacity, from 0 to 1. */
export const withOpacity = (color: string, opacity: number): string =>
  color.replace(/^rgb\((.*)\)$/, `rgba($1, ${opacity})`);
