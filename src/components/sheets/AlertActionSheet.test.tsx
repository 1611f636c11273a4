/*
 * Presses the yes button of the alert sheet twice in a row and checks that only the first press
 * counts.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { useAlertStore } from '@/signals/alertSheet';
import { AlertActionSheet } from './AlertActionSheet';

test('a double tap answers once, before the sheet closes', async () => {
  // Checks the order too: the store must still say visible while the handler runs, so hiding comes
  // afterwards.
  const onTrue = jest.fn(() => expect(useAlertStore.getState().visible).toBe(true));
  const onFalse = jest.fn();
  render(<AlertActionSheet />, { wrapper: Frame });
  act(() => useAlertStore.getState().show({ text: 'Fortsetzen?', onTrue, onFalse }));
  const yes = await screen.findByText('Ja');
  fireEvent.click(yes);
  fireEvent.click(yes);
  expect(onTrue).toHaveBeenCalledTimes(1);
  expect(onFalse).not.toHaveBeenCalled();
  expect(useAlertStore.getState().visible).toBe(false);
});
