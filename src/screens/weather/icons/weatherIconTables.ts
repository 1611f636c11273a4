/*
 * Builds the lookup tables from weather ids to a label and icon names. The source lists are
 * arranged by drawing number, and the tables turn them round once, when the module loads, so that
 * later steps are plain lookups by string key. Present weather and forecasts stay apart because
 * the same number means different conditions in them. Ids from the forecast service may first need
 * the remap at the end, whose targets are keys of the forecast table.
 */
import { currentConditions } from './currentConditions';
import { drawings } from './drawings';
import { forecastConditions } from './forecastConditions';

type CurrentEntry = { status: string; dayTimeIcon: string; nightTimeIcon: string };
type ForecastEntry = { status: string; externalIcons: { defaultIcon: string } };

/** Used if there is no icon. */
export const UNKNOWN_ICON = 'unknown';

/**
 * Added to a forecast number for its night version, so 55 becomes 155.
 */
const NIGHT = 100;
const NOT_USED = 'not used';

/**
 * Drawings are numbered from 1, so 0 stands for a condition without an icon.
 */
const getGlyph = (time: 'day' | 'night', number: number): string =>
  number === 0 ? UNKNOWN_ICON : `${time}${number}`;

/**
 * Each code moves from below its drawing to the top level: code 5, listed under drawing 12,
 * becomes the key 5 with day12 and night12. A code listed twice would keep the later entry.
 */
export const currentWeatherIconTable: Partial<Record<string, CurrentEntry>> = Object.fromEntries(
  Object.entries(currentConditions).flatMap(([glyph, labels]) =>
    Object.entries(labels).map(([code, status]) => [
      code,
      {
        status,
        dayTimeIcon: getGlyph('day', Number(glyph)),
        nightTimeIcon: getGlyph('night', Number(glyph)),
      },
    ]),
  ),
);

/** Forecast numbers whose icon has a different name. */
const otherGlyphs: Partial<Record<number, string>> = {
  // The icon with this number shows fog, but the forecast means showers.
  9: 'day10',
  137: 'fehlende_28_wechselnd_wolkig_mit_schauern_und_gewittern-nacht',
};

const toForecastEntry = (
  key: number | string,
  status: string,
  defaultIcon: string,
): [string, ForecastEntry] => [String(key), { status, externalIcons: { defaultIcon } }];

/**
 * The 0 is added by hand, as no drawing has it. With 55 drawings the list runs from 0 to 55.
 */
const numbers = [0, ...drawings.map((_drawing, index) => index + 1)];

export const forecastWeatherIconTable: Partial<Record<string, ForecastEntry>> = Object.fromEntries([
  ...numbers.flatMap((number) => {
    // A drawing without a forecast text still gets entries for day and night, with this
    // placeholder as their label.
    const [day, night] = forecastConditions[number] ?? [NOT_USED, NOT_USED];
    const nightNumber = NIGHT + number;
    return [
      toForecastEntry(number, day, otherGlyphs[number] ?? getGlyph('day', number)),
      toForecastEntry(nightNumber, night, otherGlyphs[nightNumber] ?? getGlyph('night', number)),
    ];
  }),
  toForecastEntry('seitenwind', 'Achtung: Wind', 'seitenwind'),
  toForecastEntry('gefahrenstelle', 'Achtung', 'gefahrenstelle'),
  toForecastEntry('rutschgefahr', 'Achtung: Glätte', 'rutschgefahr'),
  toForecastEntry('hochwasser', 'Achtung: Hochwasser', 'hochwasser'),
  // Misspelt in the font.
  toForecastEntry('schneefall', 'Achtung: starker Schneefall', 'scheefall'),
]);

/** The service uses other numbers for some conditions; warnings are the same at night. */
export const forecastIconIdRemap: Partial<Record<string, string>> = {
  40: '41',
  41: '40',
  13: '55',
  113: '155',
  20: 'seitenwind',
  120: 'seitenwind',
  21: 'gefahrenstelle',
  121: 'gefahrenstelle',
  22: 'rutschgefahr',
  122: 'rutschgefahr',
  23: 'hochwasser',
  123: 'hochwasser',
  24: 'schneefall',
  124: 'schneefall',
};
