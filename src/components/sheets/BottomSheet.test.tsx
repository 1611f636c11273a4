import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { onPage } from '@/api/testing/Frame';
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
  return { navigation, show };
};

test('a sheet is gone as soon as its choice has led to another page', () => {
  const { navigation, show } = createPage();
  const getSheet = (isVisible: boolean) => (
    <BottomSheet
      isVisible={isVisible}
      onClose={() => undefined}
      isContentDraggable={false}
      handle={null}
    >
      <Text>Schreib uns</Text>
    </BottomSheet>
  );
  const { rerender } = render(getSheet(true), { wrapper: onPage(navigation) });
  expect(screen.queryByText('Schreib uns')).not.toBeNull();

  show(false);
  rerender(getSheet(false));
  // Phones draw nothing more of a page that is left.
  expect(screen.queryByText('Schreib uns')).toBeNull();
  show(true);
  expect(screen.queryByText('Schreib uns')).toBeNull();
});
