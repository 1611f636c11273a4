/*
 * Keeps the chosen filter in state and derives the filtered streets from it, again whenever the
 * filter or the streets change.
 */
import { apiHelpers, type TrafficStreet } from '@radio/traffic';
import { useMemo, useState } from 'react';
import { passesFilter, type TrafficFilter } from './trafficFilters';

/**
 * One shared array, so the default keeps its identity between renders and useMemo can reuse its
 * result.
 */
const noStreets: readonly TrafficStreet[] = [];

/** The streets with the messages that match the listener's filter. */
export const useTrafficDataFilter = (streets = noStreets) => {
  const [filterValue, setFilterValue] = useState<TrafficFilter>('allMessages');
  const trafficData = useMemo(
    () => apiHelpers.filterData(streets, (entry) => passesFilter(filterValue, entry), filterValue),
    [filterValue, streets],
  );
  return { filterValue, setFilterValue, trafficData };
};
