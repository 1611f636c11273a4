/*
 * Renders the sheet with three pairs of header and spoken text and checks the name of its heading:
 * the two texts joined by a comma, or the second alone where it already begins with the header.
 */
import { render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import { ChoiceSheet } from './ChoiceSheet';

/**
 * With metrics given, the provider draws its children at once and needn't wait for a measurement.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

test.each([
  ['Sleeptimer', '6 Optionen zur Auswahl', 'Sleeptimer, 6 Optionen zur Auswahl'],
  ['Deine Region', 'Deine Region - 7 Optionen', 'Deine Region - 7 Optionen'],
  ['Version', '', 'Version'],
])('a screen reader says %j and %j as %j', async (header, headerA11y, name) => {
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <Provider store={store}>
        <ChoiceSheet
          isVisible
          closeModal={jest.fn()}
          actionGroups={[]}
          header={header}
          headerA11y={headerA11y}
        />
      </Provider>
    </SafeAreaProvider>,
  );
  expect(await screen.findByRole('heading', { name })).toBeTruthy();
});
