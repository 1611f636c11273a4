/*
 * Computes road messages for a given moment from the tables of roads and events, and keeps no
 * state between calls. For the stretches between neighbouring points of a road, `sumOf` over names
 * and time steps decides whether and what is reported, and `describe` fills in the text and the
 * length. The street list, the jam total and the area search rest on the same reports, so they
 * agree with each other at one moment.
 */
import { events, roadBlocks, rush, type TrafficEvent } from '../data/traffic/events';
import { type Road, type RoadPoint, roads } from '../data/traffic/roads';
import { sumOf } from '../data/sumOf';

const HOUR = 3_600_000;

export interface Box {
  south: number;
  west: number;
  north: number;
  east: number;
}

/**
 * The ends are kept beside the message, because the area search needs their coordinates and the
 * message has only names.
 */
type Found = { message: ReturnType<typeof describe>; ends: readonly RoadPoint[] };

const hourInBerlin = new Intl.DateTimeFormat('de-DE', {
  timeZone: 'Europe/Berlin',
  hour: 'numeric',
  hourCycle: 'h23',
});

/**
 * The German format adds a word after the hour, which parseInt drops. The table holds percentages,
 * so 80 becomes 0.8; an hour without an entry counts as 0.
 */
const rushAt = (at: number): number =>
  (rush[Number.parseInt(hourInBerlin.format(at), 10)] ?? 0) / 100;

/**
 * A part in square brackets stays only if there is a jam: "Unfall[, {{km}} km Stau]" becomes
 * "Unfall, 3 km Stau" for 3 and "Unfall" for 0.
 */
const write = (text: string, values: { from: string; to: string; km: number }): string =>
  text
    .replace(/\[(.*?)\]/g, values.km > 0 ? '$1' : '')
    .replace(/\{\{(\w+)\}\}/g, (_hole, name: string) =>
      String(values[name as keyof typeof values]),
    );

/** The length of a jam changes every ten minutes; each change is a new version of the message. */
const describe = (road: Road, event: TrafficEvent, ends: readonly RoadPoint[], at: number) => {
  const [from = '', to = ''] = ends.map(({ name }) => name);
  const lengthAt = (moment: number): number => {
    const step = Math.floor(moment / (HOUR / 6));
    // A remainder of 0 to 59 gives a swing of 0.7 to 1.29. With a jamLength of 5 and a rush of
    // 0.8, a swing of 0.7 gives 2.8, which is rounded to 3.
    const swing = 0.7 + (sumOf(`${road.identifier}${from}${step}`) % 60) / 100;
    return Math.round(event.jamLength * rushAt(moment) * swing);
  };
  const jamLength = lengthAt(at);
  // The id below is built without the time, so it stays the same while the version goes up every
  // ten minutes and starts again after 999.
  const { identifier: street, beginName, endName } = road;
  return {
    id: sumOf(`${street}${from}${to}${event.text}`),
    version: Math.floor(at / (HOUR / 6)) % 1000,
    street,
    caption: `${street}, ${beginName} Richtung ${endName}, ${from}, ${to}`,
    text: write(event.text, { from, to, km: jamLength }),
    jamLength,
    tendency: Math.sign(jamLength - lengthAt(at - HOUR / 6)),
    segmentFrom: from,
    segmentTo: to,
    location1: to,
    location2: from,
    roadWorks: event.kind === 'roadWorks',
    isAccidentMessage: event.kind === 'accident',
    isWeatherMessage: event.kind === 'weather',
    isRoadBlock: event.kind === 'roadBlock',
  };
};

/** The current reports of a road: about one for every `rarity` stretches. */
const reportsOf = (
  road: Road,
  kinds: readonly TrafficEvent[],
  rarity: number,
  at: number,
): Found[] =>
  road.points.slice(1).flatMap((point, index) => {
    const name = `${road.identifier}${point.name}`;
    // The choice of the event holds for six hours. An empty list of kinds gives NaN and so no
    // event.
    const event = kinds[sumOf(`${name}${Math.floor(at / (6 * HOUR))}`) % kinds.length];
    if (!event) return [];
    // Whether the event is reported is decided anew after its own number of hours.
    const turn = Math.floor(at / (event.hours * HOUR));
    if (sumOf(`${name}${event.text}${turn}`) % rarity !== 0) return [];
    // `slice(1)` has shifted the positions, so this index leads to the point before.
    const before = road.points[index] ?? point;
    const ends = sumOf(name) % 2 === 0 ? [before, point] : [point, before];
    const message = describe(road, event, ends, at);
    // A jam without length isn't reported.
    return event.kind === 'jam' && message.jamLength === 0 ? [] : [{ message, ends }];
  });

const messagesOf = (road: Road, at: number): Found[] => reportsOf(road, events, 3, at);

const lengthOf = (found: readonly Found[]): number =>
  found.reduce((total, { message }) => total + message.jamLength, 0);

const streetOf = ({ identifier, beginName, endName }: Road, found: readonly Found[]) => ({
  identifier,
  name: identifier,
  beginName,
  endName,
  messages: found.map(({ message }) => message),
});

/** The service sometimes lists a road without messages; this one tests that case. */
const EMPTY_ROAD = 'L418';

export const streetsAt = (at: number) =>
  roads
    .map((road) => streetOf(road, messagesOf(road, at)))
    .filter(({ identifier, messages }) => messages.length > 0 || identifier === EMPTY_ROAD);

export const jamsAt = (at: number): number =>
  roads.reduce((total, road) => total + lengthOf(messagesOf(road, at)), 0);

export const roadBlocksAt = (at: number) =>
  roads.flatMap((road) => reportsOf(road, roadBlocks, 37, at)).map(({ message }) => message);

const isWithin = ({ south, west, north, east }: Box, { latitude, longitude }: RoadPoint): boolean =>
  latitude >= south && latitude <= north && longitude >= west && longitude <= east;

/** Only roads with messages inside the area. */
export const streetsWithin = (box: Box, at: number) =>
  roads.flatMap((road) => {
    // One end inside the area is enough, and the border counts as inside.
    const found = messagesOf(road, at).filter(({ ends }) => ends.some((end) => isWithin(box, end)));
    if (found.length === 0) return [];
    return [
      {
        ...streetOf(road, found),
        trafficJamsCount: found.filter(({ message }) => message.jamLength > 0).length,
        totalTrafficJamsLength: lengthOf(found),
      },
    ];
  });
