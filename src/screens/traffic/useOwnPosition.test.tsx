/** @jest-environment ./src/testing/fetchEnvironment.js */
import { act, renderHook } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { dialogs } from '@/platform/dialogs';
import { position } from '@/platform/position';
import { useOwnPosition } from './useOwnPosition';

// Covers the symbol that marks the current search: each search may report its failure only while
// its own symbol is the wanted one.
test('a search that was cancelled and fails late doesn’t end the next one', async () => {
  const alert = jest.spyOn(dialogs, 'alert').mockImplementation();
  // Collects the reject function of each position request, so the test decides when a search
  // fails: index 0 is the cancelled search, index 1 the one after it.
  const failures: ((error: Error) => void)[] = [];
  jest
    .spyOn(position, 'get')
    .mockImplementation(() => new Promise((_find, fail) => failures.push(fail)));
  const { result } = renderHook(() => useOwnPosition(jest.fn()), { wrapper: Frame });
  await act(async () => result.current.locate());
  act(() => result.current.cancel());
  await act(async () => result.current.locate());

  await act(async () => failures[0]?.(new Error('Timeout')));
  expect(alert).not.toHaveBeenCalled();
  expect(result.current.isLocating).toBe(true);
  // This search is still wanted, so its failure shows the one alert and ends the locating state.
  await act(async () => failures[1]?.(new Error('Timeout')));
  expect(alert).toHaveBeenCalledTimes(1);
  expect(result.current.isLocating).toBe(false);
});
