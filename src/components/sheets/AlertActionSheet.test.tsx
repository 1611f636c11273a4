import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { useAlertStore } from '@/signals/alertSheet';
import { store } from '@/store/store';
import { AlertActionSheet } from './AlertActionSheet';

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

test('a double tap answers once, before the sheet closes', async () => {
  const onTrue = jest.fn(() => expect(useAlertStore.getState().visible).toBe(true));
  const onFalse = jest.fn();
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <Provider store={store}>
        <AlertActionSheet />
      </Provider>
    </SafeAreaProvider>,
  );
  act(() => useAlertStore.getState().show({ text: 'Fortsetzen?', onTrue, onFalse }));
  const yes = await screen.findByText('Ja');
  fireEvent.click(yes);
  fireEvent.click(yes);
  expect(onTrue).toHaveBeenCalledTimes(1);
  expect(onFalse).not.toHaveBeenCalled();
  expect(useAlertStore.getState().visible).toBe(false);
});
