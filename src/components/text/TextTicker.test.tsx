import { act, render } from '@testing-library/react';
import { type ReactNode, type RefObject, useEffect, useImperativeHandle } from 'react';
import { type LayoutChangeEvent, type ScrollViewProps, type ViewProps } from 'react-native';
import { Frame } from '@/api/testing/Frame';
import { TextTicker } from './TextTicker';

type Scroller = ScrollViewProps & { ref?: RefObject<unknown>; children: ReactNode };

const mockLayout = (width: number, onLayout?: ViewProps['onLayout']): void =>
  onLayout?.({ nativeEvent: { layout: { width } } } as LayoutChangeEvent);
const mockEffect = useEffect;
const mockHandle = useImperativeHandle;

jest.mock('react-native-web/dist/exports/View', () => ({ onLayout, children }: ViewProps) => {
  mockEffect(() => mockLayout(300, onLayout), []);
  return children;
});
// An iPhone rounds the place that it scrolls to, so it is never quite there, and reports each end.
jest.mock('react-native-web/dist/exports/ScrollView', () => (props: Scroller) => {
  const { ref, children, onLayout, onMomentumScrollEnd } = props;
  mockHandle(ref, () => ({ scrollTo: () => onMomentumScrollEnd?.({} as never) }));
  mockEffect(() => mockLayout(100, onLayout), []);
  return children;
});

test('a long line that nobody touches is drawn once', async () => {
  jest.useFakeTimers();
  let count = 0;
  const Title = () => {
    useEffect(() => void (count += 1), []);
    return 'Ein langer Titel';
  };
  render(
    <TextTicker>
      <Title />
    </TextTicker>,
    { wrapper: Frame },
  );
  const drawn = count;
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(drawn).toBeGreaterThan(1);
  expect(count).toBe(drawn);
});
