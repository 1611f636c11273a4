import { PlayerTrackerEvent$ } from '@/player/playing/trackerEvents';

/** What the player reports to analytics while `act` runs. */
export const getTrackedStates = async (act: () => Promise<unknown>): Promise<string[]> => {
  const states: string[] = [];
  const subscription = PlayerTrackerEvent$.subscribe(({ state }) => states.push(state));
  await act();
  subscription.unsubscribe();
  return states;
};
