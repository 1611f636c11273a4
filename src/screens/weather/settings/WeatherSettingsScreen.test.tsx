/** @jest-environment ./src/testing/fetchEnvironment.js */
import { onlineManager } from '@tanstack/react-query';
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { queryClient } from '@/api/queryClient';
import { onPage } from '@/api/testing/Frame';
import { dialogs } from '@/platform/dialogs';
import { position } from '@/platform/position';
import { type DevicePosition } from '@/platform/position/types';
import { OpenLayers$ } from '@/signals/layers';
import { RouteObservable } from '@/signals/navigation';
import { SnackbarObservable } from '@/signals/snackbar';
import {
  getWeatherSavedCities,
  updateCitiesWeather,
} from '@/store/slices/trafficWeatherModuleSlice';
import { store } from '@/store/store';
import { homeFederalState } from './homeFederalState';
import { WeatherSettingsScreen } from './WeatherSettingsScreen';

/**
 * Replaced for all tests here, so that calls can be counted without opening a dialog. Tests clear
 * the count just before the step they measure.
 */
const alert = jest.spyOn(dialogs, 'alert').mockImplementation();
/**
 * The server's usual answer. Without the id, the name or the home state, findPlace wouldn't return
 * it as a place.
 */
const place = { name: 'Köln', locationId: 7, federalState: homeFederalState };

/** Presses the button. The search for the position goes on until the test ends it. */
const locate = async (isFocused = true) => {
  // The promise runs its executor at once, so both functions are filled in long before the caller
  // gets this object.
  const search = {} as { find: (position: DevicePosition) => void; fail: (error: Error) => void };
  jest.spyOn(position, 'get').mockReturnValue(
    new Promise((find, fail) => {
      Object.assign(search, { find, fail });
    }),
  );
  render(<WeatherSettingsScreen />, { wrapper: onPage({ isFocused: () => isFocused }) });
  // The async act lets the promises and renders that follow the click run before the test goes on.
  await act(async () =>
    fireEvent.click(screen.getAllByRole('button', { name: 'Aktuellen Standort hinzufügen' })[0]!),
  );
  return search;
};

// The store outlives each test, so the list has to be emptied. A test that needs another answer
// replaces fetch after this.
beforeEach(() => {
  store.dispatch(updateCitiesWeather([]));
  globalThis.fetch = jest.fn(async () => Response.json(place));
});
// The connection state and the query client are shared too: a leftover mutation would disturb the
// tests that wait until none is running.
afterEach(() => {
  onlineManager.setOnline(true);
  queryClient.clear();
});

test.each([
  ['the first place is typed at once', 0, true],
  ['below the introduction the page opens no keyboard', 1, false],
])('%s', (_name, layers, isFocused) => {
  // Has to come before the render, because the page keeps the value that it works out the first
  // time.
  OpenLayers$.next(layers);
  render(<WeatherSettingsScreen />, { wrapper: onPage({}) });
  expect(document.activeElement === screen.getByRole('textbox')).toBe(isFocused);
  OpenLayers$.next(0);
});

// The search starts with an empty text and ends with "Bonn" in the field. The two differ, so
// addLocation saves the place but resets nothing.
test('a place that is found late leaves what the listener has typed since', async () => {
  const { find } = await locate();
  const field = screen.getByRole<HTMLInputElement>('textbox');
  field.focus();
  fireEvent.change(field, { target: { value: 'Bonn' } });
  find({ coords: { latitude: 50.9, longitude: 7 } });
  await waitFor(() => expect(getWeatherSavedCities(store.getState())).toHaveLength(1));
  // The place is stored before the step that could clear the field. This lets that step run, as
  // the check might otherwise pass too early.
  await act(async () => undefined);
  expect([field.value, document.activeElement]).toEqual(['Bonn', field]);
});

test('whoever cancels the search gets no place and no message, until they search again', async () => {
  const { fail } = await locate();
  const cancel = async () => {
    // Cancelling is offered only while the search has the focus.
    act(() => screen.getByRole('textbox').focus());
    await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Abbrechen' })));
  };
  await cancel();
  alert.mockClear();
  await act(async () => fail(new Error('Timeout')));
  expect(alert).not.toHaveBeenCalled();
  // Takes the first page away, because getByRole fails if it finds two text fields.
  cleanup();

  const { find } = await locate();
  await cancel();
  find({ coords: { latitude: 50.9, longitude: 7 } });
  // A cancelled search still runs to its end. Only after that does the empty list show that its
  // result was dropped.
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  expect(getWeatherSavedCities(store.getState())).toEqual([]);
  const button = screen.getByRole('button', { name: 'Aktuellen Standort hinzufügen' });
  // position.get still returns the promise resolved above, so this search has its position at
  // once. It can start because cancelling cleared the previous one.
  await act(async () => fireEvent.click(button));
  await waitFor(() => expect(getWeatherSavedCities(store.getState())).toHaveLength(1));
});

// The empty object has no id and no name, so findPlace returns null, and that makes the page show
// the notice.
test('who is far from any station is told so at each press, and no longer in the next search', async () => {
  globalThis.fetch = jest.fn(async () => Response.json({}));
  const { find } = await locate();
  find({ coords: { latitude: 56, longitude: 4 } });
  const notice = /keine Messstation in deiner Nähe/;
  await screen.findByText(notice);
  // Cancelling also resets the mutation, which removes the null result and the notice with it.
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Abbrechen' })));
  expect(screen.queryByText(notice)).toBeNull();

  fireEvent.click(screen.getByRole('button', { name: 'Aktuellen Standort hinzufügen' }));
  await screen.findByText(notice);
});

// In its default network mode a TanStack Query mutation pauses while offline, and the position
// would not even be requested. The one alert shows that the search ran and failed.
test('without a connection the search for the position doesn’t wait for one', async () => {
  onlineManager.setOnline(false);
  const { fail } = await locate();
  alert.mockClear();
  await act(async () => fail(new Error('Timeout')));
  expect(alert).toHaveBeenCalledTimes(1);
});

test.each([
  ['stays', 1, 'settings'],
  ['has left', 0, 'home'],
])('a listener who %s is told %d times that there is no position', async (_who, count, key) => {
  RouteObservable.next({ key: 'settings', name: 'WeatherSettings' });
  const { fail } = await locate();
  alert.mockClear();
  // Published after the search has begun, because findPosition notes the page at its start and
  // compares it when the position fails.
  RouteObservable.next({ key, name: key });
  await act(async () => fail(new Error('Timeout')));
  expect(alert).toHaveBeenCalledTimes(count);
});

test.each([
  ['stays', 1, 'settings'],
  ['has left', 0, 'home'],
])('a listener who %s is told %d times that the search has failed', async (_who, count, key) => {
  // The signal keeps its last value, so an old message has to be emptied before the title can show
  // whether a new one came.
  SnackbarObservable.next({ title: '' });
  RouteObservable.next({ key: 'settings', name: 'WeatherSettings' });
  globalThis.fetch = jest.fn(async () => new Response(null, { status: 500 }));
  const { find } = await locate();
  RouteObservable.next({ key, name: key });
  // The position is found this time and the request then fails with status 500, so handleFailure
  // decides whether to tell the listener.
  find({ coords: { latitude: 50.9, longitude: 7 } });
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  expect(SnackbarObservable.value.title !== '').toBe(count > 0);
});

test.each([
  ['stays', 1],
  ['has left', 0],
])('a listener who %s is told %d times that the place is on the list', async (_who, count) => {
  // Leaving is simulated through the navigation's isFocused here and not through the route, since
  // that is what addLocation asks before it reports a duplicate.
  const { find } = await locate(count > 0);
  // Found in the list of suggestions meanwhile.
  act(() => void store.dispatch(updateCitiesWeather([{ region: 'Köln', locationId: 7 }])));
  alert.mockClear();
  find({ coords: { latitude: 50.9, longitude: 7 } });
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  expect(alert).toHaveBeenCalledTimes(count);
});
