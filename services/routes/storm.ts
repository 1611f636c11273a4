/*
 * Answers requests for a feed of storm warnings with a fixed XML text in which all four categories
 * have the count 0.
 */
import type { Route } from '../http';

const CATEGORIES = [
  'Warnungen vor extremen Unwetter',
  'Unwetterwarnungen',
  'Vorwarnungen zur Unwetterwarnung',
  'Warnungen vor markantem Wetter',
];

/** A feed without storm warnings, as on most days. */
const writeStormFeed = (baseUrl: string): string =>
  [
    '<?xml version="1.0" encoding="UTF-8"?>',
    '<transmission><data><map name="WarningCounts">',
    ...CATEGORIES.map((name) => `<item name="${name}">0</item>`),
    `</map><property name="URL">${baseUrl}/website/unwetter</property></data></transmission>`,
  ].join('\n');

export const routes: Route[] = [
  {
    method: 'GET',
    path: '/unwetter/api/:file',
    // The file name in the path isn't read, so "NW.xml" gets the same feed as another name. Only
    // the link in it depends on the request, through `baseUrl`.
    handle: ({ baseUrl }) => ({
      headers: { 'content-type': 'application/xml; charset=utf-8', 'cache-control': 'no-cache' },
      body: writeStormFeed(baseUrl),
    }),
  },
];
