import { act, renderHook } from '@testing-library/react';
import { type ReactNode, useEffect } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import { useCollapse } from './useCollapse';

const mockEffect = useEffect;
jest.mock('@react-navigation/native', () => ({
  useFocusEffect: (effect: () => void) => mockEffect(effect, [effect]),
}));

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
);

it('keeps the header hidden while an iPhone’s list springs back at its end', () => {
  const { result } = renderHook(() => useCollapse(100), { wrapper });
  const scrollTo = (y: number): void =>
    act(() =>
      result.current.handleScroll?.({
        nativeEvent: {
          contentOffset: { x: 0, y },
          contentSize: { width: 390, height: 2000 },
          layoutMeasurement: { width: 390, height: 800 },
        },
      } as NativeSyntheticEvent<NativeScrollEvent>),
    );
  [900, 1200, 1290, 1240, 1200].forEach(scrollTo);
  expect(result.current.progress.get()).toBe(1);
  scrollTo(1150);
  expect(result.current.progress.get()).toBe(0.5);
});
