import { ALL_MESSAGES, isJam, type TrafficMessage, type TrafficStreet } from '@radio/traffic';

/** The order of the chips if their counts are equal. Each name is also that of its text. */
export const trafficFilters = [
  ALL_MESSAGES,
  'jamLength',
  'isAccidentMessage',
  'roadWorks',
  'isWeatherMessage',
  'isRoadBlock',
] as const;

export type TrafficFilter = (typeof trafficFilters)[number];

export const passesFilter = (filter: TrafficFilter, message: TrafficMessage): boolean => {
  if (filter === ALL_MESSAGES) return true;
  return filter === 'jamLength' ? isJam(message) : Boolean(message[filter]);
};

export type TrafficChip = { filter: TrafficFilter; count: number };

/** The kinds of messages that exist, most frequent first. */
export const countChips = (streets: readonly TrafficStreet[]): TrafficChip[] => {
  const messages = streets.flatMap((street) => street.messages);
  return trafficFilters
    .map((filter) => ({
      filter,
      count: messages.filter((message) => passesFilter(filter, message)).length,
    }))
    .sort((a, b) => b.count - a.count)
    .filter(({ count }) => count > 0);
};
