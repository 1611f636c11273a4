/*
 * Checks that a line stops switching between still text and moving band, by counting how often its
 * title is mounted. Mocked views report widths in place of a real layout, and fake timers play the
 * browser's late translation.
 */
import { act, render } from '@testing-library/react';
import { type ReactNode, type RefObject, useEffect, useImperativeHandle } from 'react';
import { type LayoutChangeEvent, type ScrollViewProps, type ViewProps } from 'react-native';
import { Frame } from '@/api/testing/Frame';
import { TextTicker } from './TextTicker';

type Scroller = ScrollViewProps & { ref?: RefObject<unknown>; children: ReactNode };

const mockLayout = (width: number, onLayout?: ViewProps['onLayout']): void =>
  onLayout?.({ nativeEvent: { layout: { width } } } as LayoutChangeEvent);
/**
 * Jest lifts the mock factories above the imports and lets them use outer variables only if their
 * names begin with `mock`.
 */
const mockEffect = useEffect;
const mockHandle = useImperativeHandle;
/** Of the text when it is drawn, and after the browser has translated it. */
let mockWidths: number[] = [];

jest.mock('react-native-web/dist/exports/View', () => ({ onLayout, children }: ViewProps) => {
  mockEffect(() => {
    // With 60 and then 300 in a line of 100, the text fits, becomes a band, and measures 60 again
    // when it is mounted anew. After two such shrinks `TextTicker` ignores the smaller width and
    // the band stays.
    const [drawn = 0, translated = drawn] = mockWidths;
    mockLayout(drawn, onLayout);
    const timer = setTimeout(() => mockLayout(translated, onLayout), 400);
    return () => clearTimeout(timer);
  }, []);
  return children;
});
// An iPhone rounds the place that it scrolls to, so it is never quite there, and reports each end.
jest.mock('react-native-web/dist/exports/ScrollView', () => (props: Scroller) => {
  const { ref, children, onLayout, onMomentumScrollEnd } = props;
  // Reports an end that no fling began, which must not start another round.
  mockHandle(ref, () => ({ scrollTo: () => onMomentumScrollEnd?.({} as never) }));
  mockEffect(() => mockLayout(100, onLayout), []);
  return children;
});

test.each([
  ['a long line that nobody touches', [300]],
  ['a line that only the browser’s translation makes too long', [60, 300]],
])('%s comes to rest', async (_case, widths) => {
  jest.useFakeTimers();
  mockWidths = widths;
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
  const wait = async (): Promise<void> => {
    // Updates are applied as each `act` ends, so a newly mounted text starts its 400 ms timer only
    // in the next round.
    for (let round = 0; round < 10; round += 1) {
      await act(() => jest.advanceTimersByTimeAsync(500));
    }
  };
  await wait();
  const drawn = count;
  await wait();
  // More than one mount proves that the line did become a band, with its copies of the title.
  expect(drawn).toBeGreaterThan(1);
  expect(count).toBe(drawn);
});
