/** Font sizes at the text factors 1, 1.5 and 2, as chosen by the designers. */
export const fixFontSizes: readonly (readonly [base: number, large: number, xlarge: number])[] = [
  [11, 15, 17],
  [12, 16, 20],
  [14, 18, 22],
  [16, 20, 24],
  [18, 22, 28],
  [24, 28, 28],
];

/** Output and input sizes, largest first. Large texts grow less than small ones. */
export const interpolationValuesSize: readonly (readonly [output: number, input: number])[] = [
  [28, 1000],
  [28, 40],
  [26, 30],
  [20, 20],
  [0, 0],
];

const interpolate = (scaled: number): number => {
  const index = interpolationValuesSize.findIndex(([, input]) => input <= scaled);
  const found = interpolationValuesSize[index];
  if (!found) {
    return scaled;
  }
  const above = interpolationValuesSize[index - 1];
  if (!above) {
    return found[0];
  }
  const slope = (above[0] - found[0]) / (above[1] - found[1]);
  return scaled * slope + above[0] - above[1] * slope;
};

/** The size of a text for the listener's text factor (1, 1.5 or 2). */
export const calcFS = (size: number, factor = 1): number => {
  if (factor === 1) {
    return size;
  }
  const fixed = fixFontSizes.find(([base]) => base === size);
  if (fixed) {
    return factor === 1.5 ? fixed[1] : fixed[2];
  }
  return interpolate(size * factor);
};
