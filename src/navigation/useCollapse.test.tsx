import { act, renderHook } from '@testing-library/react';
import { useEffect } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { Frame } from '@/api/testing/Frame';
import { useCollapse } from './useCollapse';

const mockEffect = useEffect;
jest.mock('@react-navigation/native', () => ({
  useFocusEffect: (effect: () => void) => mockEffect(effect, [effect]),
}));

const render = () => {
  const options = { wrapper: Frame, initialProps: 'first list' };
  const { result, rerender } = renderHook((list: string) => useCollapse(100, list), options);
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
  return { result, rerender, scrollTo };
};

it('keeps the header hidden while an iPhone’s list springs back at its end', () => {
  const { result, scrollTo } = render();
  [900, 1200, 1290, 1240, 1200].forEach(scrollTo);
  expect(result.current.progress.get()).toBe(1);
  scrollTo(1150);
  expect(result.current.progress.get()).toBe(0.5);
});

it('shows the header again above a new list, which begins at its top', () => {
  const { result, rerender, scrollTo } = render();
  scrollTo(900);
  expect(result.current.progress.get()).toBe(1);
  rerender('second list');
  expect(result.current.progress.get()).toBe(0);
  scrollTo(50);
  expect(result.current.progress.get()).toBe(0);
});
