/*
 * Loads the warning feed and reduces it to a yes or no and the address of the details. The text
 * runs through `parseFeed`, whose maps give the answer and whose properties give the address. A
 * failed request rejects with its own error, separate from an unreadable feed.
 */
import { WeatherError, WeatherXMLParsingError } from './errors';
import { parseFeed } from './feed';
import { getApi, getURLZeitblickDE, getWarningCounts, isStormWarning } from './request';
import { type Secure, toHttps } from './secure';
import { type StormWarningInterface } from './types';

/** The home region's feed, for configurations without an address. */
const FEED = `${process.env.EXPO_PUBLIC_SERVICES_URL || 'http://localhost:8080'}/unwetter/api/NW.xml`;

/**
 * Compared exactly with the names in the feed, including upper and lower case.
 */
const CATEGORIES: readonly string[] = [
  'Warnungen vor extremen Unwetter',
  'Unwetterwarnungen',
  'Vorwarnungen zur Unwetterwarnung',
  'Warnungen vor markantem Wetter',
];

/** Whether one of the categories has a warning, and the page with the details. */
export const fetchStormWarnings = async (
  feed = FEED,
  categories = CATEGORIES,
  secure: Secure = toHttps,
): Promise<StormWarningInterface> => {
  const url = secure(feed);
  const xml = await getApi<string>(url, 'text');
  // Stands before the `try`, so an empty answer isn't reported as a parsing error.
  if (!xml) throw new WeatherError(`Error fetching Stormwarnings: URL = ${url} !`);
  try {
    const { map, property } = parseFeed(xml).transmission.data;
    return {
      url: getURLZeitblickDE(property, secure),
      isWarning: isStormWarning(getWarningCounts(map), categories),
    };
  } catch (error) {
    throw new WeatherXMLParsingError(error instanceof Error ? error.message : String(error), xml);
  }
};
