import { toDay } from './stationTime';

/** Days of the station's calendar; the years belong to them. */
const season = { theme: 'qrx2', mark: 'qrx2-christmas', first: '2024-12-09', last: '2024-12-20' };

/** Vivanto's mark has moved in its present way since. */
const vivantoSince = '2021-04-01';

/** The picture that stands for a station today. */
export const getLogoKey = (themeId: string): string => {
  const today = toDay(Date.now());
  const isSeason = season.first <= today && today <= season.last;
  return themeId === season.theme && isSeason ? season.mark : themeId;
};

/** The animation that a station opens with today; not every station has one. */
export const getOpeningKey = (themeId: string): string =>
  themeId === 'vivanto' && toDay(Date.now()) < vivantoSince
    ? 'vivanto-earlier'
    : getLogoKey(themeId);
