/** Heights of the player's header rows. */
export const getHeaderSizes = (isTablet: boolean, textFactor: number) => {
  const growth = textFactor - 1;
  return isTablet
    ? { firstRow: 40 + 6 * growth, secondRow: 45 + 10 * growth }
    : { firstRow: 35, secondRow: 40 };
};
