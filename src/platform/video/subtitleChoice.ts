let areWanted = true;

/** Whoever switches the subtitles off, or on again, means the next video too. */
export const subtitleChoice = {
  get: (): boolean => areWanted,
  set: (wanted: boolean): void => {
    areWanted = wanted;
  },
};
