/**
 * The first page needs these functions before anything is visible, so they compare points in time:
 * the first use of a time zone blocks a slow phone.
 */

/** The Christmas logo is shown only in this year, from the first day until the end of the last. */
const season = {
  theme: 'qrx2',
  mark: 'qrx2-christmas',
  start: Date.parse('2024-12-09T00:00:00+01:00'),
  end: Date.parse('2024-12-21T00:00:00+01:00'),
};

/** The start of the first day of Vivanto's current logo animation. */
const vivantoSince = Date.parse('2021-04-01T00:00:00+02:00');

/** The key of the logo that a station shows today. */
export const getLogoKey = (themeId: string): string => {
  const now = Date.now();
  const isSeason = season.start <= now && now < season.end;
  return themeId === season.theme && isSeason ? season.mark : themeId;
};

/** The key of today's opening animation; not every station has one. */
export const getOpeningKey = (themeId: string): string =>
  themeId === 'vivanto' && Date.now() < vivantoSince ? 'vivanto-earlier' : getLogoKey(themeId);
