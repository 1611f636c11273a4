/*
 * Checks that the opening player focuses its lines only while no second layer is open. The lines
 * are rendered before the open signal turns true, and the focus arrives only once the delayed
 * timer has run.
 */
import { act, render, screen } from '@testing-library/react';
import { View } from 'react-native';
import { OpenLayers$ } from '@/signals/layers';
import { MaxiPlayerModalOpenObservable } from '@/signals/maxiPlayer';
import { useFocusOnOpening } from './PlayerLines';

const Lines = () => <View ref={useFocusOnOpening('phone')} testID="lines" />;

test.each([
  ['its lines have the focus', 1, true],
  ['a sheet that has opened with it keeps the focus', 2, false],
])('when the player opens, %s', (_name, layers, isFocused) => {
  jest.useFakeTimers();
  OpenLayers$.next(layers);
  render(<Lines />);
  act(() => MaxiPlayerModalOpenObservable.next(true));
  jest.runAllTimers();
  expect(document.activeElement === screen.getByTestId('lines')).toBe(isFocused);
  // The signal is shared by the whole module and outlives a test; without this the next row would
  // start with an open player.
  act(() => MaxiPlayerModalOpenObservable.next(false));
  jest.useRealTimers();
});
