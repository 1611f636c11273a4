/** The cards lie on the same picture at every station, so they have colours of their own. */
export const paint = {
  card: '#ffffff',
  panel: 'rgb(240, 240, 240)',
  text: '#17212b',
  onPicture: '#ffffff',
  /** Shown until the picture has loaded, so that the light texts on it are readable at once. */
  ground: '#1d4a2c',
  /** Keeps a text readable on the bright parts of the picture. */
  legible: {
    textShadowColor: '#000000',
    textShadowOffset: { width: -1, height: 0 },
    textShadowRadius: 4,
  },
  linkBox: ['#2C3E4E', '#141920'],
} as const;

/** Side of emblems and other small pictures. */
export const getPictureSize = (textFactor: number): number => {
  if (textFactor === 2) return 55;
  return textFactor === 1 ? 36 : 42;
};
