/** @jest-environment ./src/testing/fetchEnvironment.js */
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { queryClient } from '@/api/queryClient';
import { Frame } from '@/api/testing/Frame';
import { navigationRef } from '@/signals/navigation';
import { store } from '@/store/store';
import { type TrafficArea, updateAreaTraffic } from '@/store/slices/trafficWeatherModuleSlice';
import { TrafficHeaderComponent } from './TrafficHeaderComponent';

/**
 * A complete route, with an area and both places. The tests that expect a request and the personal
 * page use it.
 */
const route: TrafficArea = {
  lat: [51.2, 51.5],
  lon: [6.8, 7.5],
  from: 'Düsseldorf',
  to: 'Dortmund',
  personalized: true,
};

/**
 * The answer has to be in place before rendering, because the component may ask as soon as it is
 * mounted. The mock is returned so that a test can check whether a request was made.
 */
const show = (area: Partial<TrafficArea>, streets: object[]) => {
  store.dispatch(updateAreaTraffic(area));
  const request = jest.fn(async () => new Response(JSON.stringify(streets)));
  globalThis.fetch = request;
  render(<TrafficHeaderComponent a11yIndexLabel="Element 2 von 3 - " />, { wrapper: Frame });
  return request;
};

/**
 * Presses the button and returns the second argument of the first `navigate` call, which names the
 * screen to open. Navigation has to count as ready, as no navigator is mounted here.
 */
const press = (): unknown => {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  const navigate = jest.spyOn(navigationRef, 'navigate').mockImplementation(() => undefined);
  fireEvent.click(screen.getByRole('button', { name: 'Element 2 von 3 - Verkehr' }));
  return (navigate.mock.calls[0] as unknown[])[1];
};

// The query cache is shared by all tests. Without clearing it, a later test could get an earlier
// answer instead of its own.
afterEach(() => {
  cleanup();
  queryClient.clear();
  jest.restoreAllMocks();
});

/**
 * The message is about road works in each case, so only the length decides about the badge: 4 is a
 * jam, 0 is none.
 */
const street = (totalTrafficJamsLength: number) => ({
  identifier: 'A3',
  messages: [{ roadWorks: true }],
  totalTrafficJamsLength,
});

it('asks nothing without a route, and opens the region', () => {
  expect(show({}, [street(4)])).not.toHaveBeenCalled();
  expect(screen.queryByTestId('badge')).toBeNull();
  expect(press()).toEqual({ screen: 'TrafficDetailScreen' });
});

it('marks a jam on the route, and opens the route', async () => {
  show(route, [street(4)]);
  await waitFor(() => expect(screen.queryByTestId('badge')).not.toBeNull());
  expect(press()).toEqual({ screen: 'TrafficPersonalizedDetailScreen' });
});

it('marks no road works', async () => {
  const request = show(route, [street(0)]);
  await waitFor(() => expect(request).toHaveBeenCalled());
  // The badge is also missing before the answer arrives. Waiting until nothing is being fetched
  // makes sure that its absence follows from the data.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(screen.queryByTestId('badge')).toBeNull();
});
