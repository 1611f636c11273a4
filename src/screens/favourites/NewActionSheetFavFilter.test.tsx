/*
 * Checks the delayed closing of the filter sheet: closing it drops a pending hide, and an
 * undisturbed choice hides it once.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { NewActionSheetFavFilter } from './NewActionSheetFavFilter';

test('a sheet that the listener closes and opens again after a choice stays open', async () => {
  const hide = jest.fn();
  const { rerender } = render(<NewActionSheetFavFilter isVisible hide={hide} />, {
    wrapper: Frame,
  });
  const choice = await screen.findByText('Offline-Audios');
  // Starts after the awaited query, which polls in real time. The later steps of 1000 ms go well
  // past the delay of 500 ms.
  jest.useFakeTimers();
  fireEvent.click(choice);
  rerender(<NewActionSheetFavFilter isVisible={false} hide={hide} />);
  rerender(<NewActionSheetFavFilter isVisible hide={hide} />);
  act(() => jest.advanceTimersByTime(1000));
  expect(hide).not.toHaveBeenCalled();

  fireEvent.click(choice);
  act(() => jest.advanceTimersByTime(1000));
  expect(hide).toHaveBeenCalledTimes(1);
});
