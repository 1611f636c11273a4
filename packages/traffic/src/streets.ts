import { clean, isRecord, type Kind } from '@radio/toolkit';
import { getJamDetails, getJamList, getJamMessageLength, getPersonalDataTotal } from './jams';
import {
  type TrafficData,
  type TrafficDataDetail,
  type TrafficMessage,
  type TrafficStreet,
  type TrafficTotal,
} from './types';

type Order = 1 | -1 | 0;

const compare = <Value extends string | number>(a: Value, b: Value): Order => {
  if (a === b) return 0;
  return a > b ? 1 : -1;
};

/** "A40": at most two letters, then the number. */
const DESIGNATION = /([a-z\s]{1,2})(\d*)/i;

const split = (identifier: string): { prefix: string; number: number } | undefined => {
  const [, prefix, digits] = DESIGNATION.exec(identifier) ?? [];
  // A road without a number comes before the numbered ones.
  return prefix === undefined ? undefined : { prefix, number: digits ? Number(digits) : -1 };
};

/** A2 comes before A10, and motorways before federal roads. */
export const sortStreets = (a: string, b: string): Order => {
  const [first, second] = [split(a), split(b)];
  if (!first || !second) return compare(a, b);
  return (
    compare(first.prefix, second.prefix) || compare(first.number, second.number) || compare(a, b)
  );
};

const readList = (value: unknown, name: string): Record<string, unknown>[] => {
  if (value == null) return [];
  if (!Array.isArray(value)) throw new Error(`No list of ${name}`);
  return value.filter(isRecord);
};

/** One field of the wrong type must not cost all other messages. */
const messageFields: Kind = {
  street: 'text',
  caption: 'text',
  text: 'text',
  jamLength: 'number',
  segmentFrom: 'text',
  segmentTo: 'text',
  location1: 'text',
  location2: 'text',
};

const streetFields: Kind = {
  name: 'text',
  messages: [messageFields],
  beginName: 'text',
  endName: 'text',
  trafficJamsCount: 'number',
  totalTrafficJamsLength: 'number',
};

/** The sorted streets of a reply. Streets without an identifier are left out. */
const readStreets = (reply: unknown): TrafficStreet[] =>
  readList(reply, 'streets')
    .filter((street) => typeof street.identifier === 'string')
    .map((street) => {
      const { name, messages, ...others } = clean(street, streetFields) as TrafficStreet;
      return { ...others, name: name || others.identifier, messages: messages ?? [] };
    })
    .sort((a, b) => sortStreets(a.identifier, b.identifier));

const readDetail = (reply: unknown): TrafficDataDetail => {
  if (reply == null || reply === '') return { streets: [] };
  if (!isRecord(reply)) throw new Error('No traffic messages');
  const isEmpty = Object.keys(reply).length === 0;
  if (!isEmpty && !Array.isArray(reply.streets)) throw new Error('No list of streets');
  return { ...reply, streets: readStreets(reply.streets) };
};

/** Adds each road block after the other messages of its street; adds the street if necessary. */
const addRoadBlocks = (
  streets: readonly TrafficStreet[],
  roadBlocks: readonly TrafficMessage[],
): TrafficStreet[] => {
  const groups = new Map<string, TrafficMessage[]>();
  for (const message of roadBlocks) {
    const { street } = message;
    if (street) groups.set(street, [...(groups.get(street) ?? []), message]);
  }
  const known = streets.map((street) => {
    const blocks = groups.get(street.identifier);
    groups.delete(street.identifier);
    return blocks ? { ...street, messages: [...street.messages, ...blocks] } : street;
  });
  const added = [...groups].map(([identifier, messages]) => ({
    identifier,
    name: identifier,
    messages,
  }));
  return [...known, ...added].sort((a, b) => sortStreets(a.identifier, b.identifier));
};

const readTotal = (reply: unknown): TrafficTotal =>
  (clean(reply, { totalTrafficJamsLength: 'number' }) ?? {}) as TrafficTotal;

const summarise = (dataDetail: TrafficDataDetail, dataTotal: TrafficTotal): TrafficData => ({
  dataDetail,
  dataTotal,
  jamList: getJamList(dataDetail),
  jamDetails: getJamDetails(dataDetail),
  jamMessageLength: getJamMessageLength(dataDetail),
});

/** Combines the region's messages, jam totals and road blocks. Throws if a reply is invalid. */
export const transformTrafficDefaultData = (
  byState: unknown,
  countInState: unknown,
  roadBlocks: unknown,
): TrafficData => {
  const detail = readDetail(byState);
  const blocks = clean(readList(roadBlocks, 'road blocks'), [messageFields]) as TrafficMessage[];
  const streets = addRoadBlocks(detail.streets, blocks);
  return summarise({ ...detail, streets }, readTotal(countInState));
};

/** The streets of a route, with the totals calculated from them. */
export const transformTrafficPersonalData = (reply: unknown): TrafficData => {
  const streets = readStreets(reply);
  return summarise({ streets }, getPersonalDataTotal(streets));
};
