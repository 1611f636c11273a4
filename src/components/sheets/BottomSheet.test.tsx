import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { type ComponentProps } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import { BottomSheet } from './BottomSheet';

jest.mock('react-native-web/dist/exports/Platform', () => ({
  __esModule: true,
  default: { OS: 'ios', select: ({ web }: { web: object }) => web },
}));

/** A page that the listener can leave. */
const createPage = () => {
  const listeners = new Set<() => void>();
  let isFocused = true;
  const navigation = {
    isFocused: () => isFocused,
    addListener: (_event: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  const show = (isShown: boolean): void => {
    isFocused = isShown;
    act(() => listeners.forEach((listener) => listener()));
  };
  return { navigation: navigation as unknown as Navigation, show };
};
type Navigation = ComponentProps<typeof NavigationContext>['value'];

test('a sheet is gone as soon as its choice has led to another page', () => {
  const { navigation, show } = createPage();
  const getSheet = (isVisible: boolean) => (
    <Provider store={store}>
      <NavigationContext value={navigation}>
        <BottomSheet
          isVisible={isVisible}
          onClose={() => undefined}
          isContentDraggable={false}
          handle={null}
        >
          <Text>Schreib uns</Text>
        </BottomSheet>
      </NavigationContext>
    </Provider>
  );
  const { rerender } = render(getSheet(true));
  expect(screen.queryByText('Schreib uns')).not.toBeNull();

  show(false);
  rerender(getSheet(false));
  // Phones draw nothing more of a page that is left.
  expect(screen.queryByText('Schreib uns')).toBeNull();
  show(true);
  expect(screen.queryByText('Schreib uns')).toBeNull();
});
