let areWanted = true;

/** The listener's choice of subtitles also applies to the next videos. */
export const subtitleChoice = {
  get: (): boolean => areWanted,
  set: (wanted: boolean): void => {
    areWanted = wanted;
  },
};
