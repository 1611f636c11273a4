/*
 * Derives jam lists, details and totals from streets and their messages. `isJam` decides for all
 * of them what counts as a jam, and the results keep the order of the streets they are given, so
 * sorting has to happen before. Nothing here changes its input.
 */
import {
  type JamDetail,
  type JamSummary,
  type TrafficDataDetail,
  type TrafficMessage,
  type TrafficStreet,
  type TrafficTotal,
} from './types';

type Streets = Partial<Pick<TrafficDataDetail, 'streets'>>;

/**
 * A missing length counts as 0, so road works without a length are no jam.
 */
export const isJam = ({ jamLength }: Pick<TrafficMessage, 'jamLength'>): boolean =>
  (jamLength ?? 0) > 0;

export const filterDuplicates = <Value>(list: readonly Value[]): Value[] => [...new Set(list)];

/**
 * "A1", "A3", "A40" become "A1, A3" and "A40", then "A1, A3 und A40". With a single name the first
 * part is empty, and the filter removes it to avoid a leading " und ".
 */
export const getJamListString = (names: readonly string[]): string =>
  [names.slice(0, -1).join(', '), ...names.slice(-1)].filter(Boolean).join(' und ');

export const getJamList = ({ streets = [] }: Streets): string => {
  const jammed = streets.filter(({ messages }) => messages.some(isJam));
  return getJamListString(filterDuplicates(jammed.map(({ name }) => name)));
};

/**
 * The caption's parts are reversed: "a, b" gives ["b", "a"]. The two locations are swapped in the
 * same way, so `location2` is the start.
 */
export const getMessage = ({ messages }: Pick<TrafficStreet, 'messages'>): JamSummary[] =>
  messages.map(({ id, version, segmentFrom, segmentTo, caption, location1, location2 }) => ({
    from: segmentFrom,
    to: segmentTo,
    caption: caption?.split(', ').reverse() ?? [],
    between: { from: location2, to: location1 },
    audio: { id, version },
  }));

/** One entry per street name, because several streets can have the same name. */
export const getJamDetails = ({ streets = [] }: Streets): JamDetail[] => {
  const details = new Map<string, JamDetail>();
  for (const street of streets.filter(({ messages }) => messages.length > 0)) {
    const { name: title, beginName, endName } = street;
    // The first street of a name that has messages sets `from` and `to`. Later ones only add to
    // `data`.
    const known = details.get(title) ?? {
      title,
      data: [],
      from: beginName ?? ' ',
      to: endName ?? '',
    };
    // Setting a known title again keeps its place in the map, and thereby the order of the result.
    details.set(title, { ...known, data: [...known.data, ...getMessage(street)] });
  }
  return [...details.values()];
};

/**
 * Counts the jams, not their kilometres: one jam of length 2 gives 1.
 */
export const getJamMessageLength = ({ streets = [] }: Streets): number =>
  streets.flatMap(({ messages }) => messages).filter(isJam).length;

const sum = (values: readonly (number | undefined)[]): number =>
  values.reduce<number>((total, value) => total + (value ?? 0), 0);

export const getPersonalDataTotal = (
  streets: readonly TrafficStreet[],
): Required<TrafficTotal> => ({
  trafficJamsCount: sum(streets.map(({ trafficJamsCount }) => trafficJamsCount)),
  totalTrafficJamsLength: sum(streets.map(({ totalTrafficJamsLength }) => totalTrafficJamsLength)),
});

export const jam = (message: TrafficMessage) => ({
  id: message.id,
  autobahn: message.street,
  caption: message.caption,
  isjam: isJam(message),
  km: (message.jamLength ?? 0) + 1,
  tendency: message.tendency,
  text: message.text,
});
