import { useIsPageHidden } from '@/signals/coveredPage';

/** The time is 0 until the first answer, also if there is other data to begin with. */
type Asked = { state: { dataUpdatedAt: number } };

/**
 * The condition `enabled` of a query that asks again and again. A page that nobody sees gets its first
 * answer, so that it is complete when it is opened, but no further ones until then.
 */
export const useWhileSeen = (isWanted = true): ((query: Asked) => boolean) => {
  const isHidden = useIsPageHidden();
  return ({ state }) => isWanted && (!isHidden || state.dataUpdatedAt === 0);
};
