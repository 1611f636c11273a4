import { act, fireEvent, render } from '@testing-library/react';
import { type RefreshControlProps } from 'react-native';
import { PullControl } from './PullControl.native';
import { PullControl as BrowserControl } from './PullControl.web';

/**
 * Jest lifts the mock above the imports and lets its factory use outer variables only if their
 * names begin with "mock".
 */
let mockControl: RefreshControlProps;
jest.mock('react-native-web/dist/exports/RefreshControl', () => (props: RefreshControlProps) => {
  mockControl = props;
  return null;
});

test('a pulled list shows the spinner for a while, even if it reports no loading', () => {
  jest.useFakeTimers();
  const onRefresh = jest.fn();
  render(<PullControl refreshing={false} onRefresh={onRefresh} />);
  // The refreshing prop stays false throughout, so the spinner comes from the hold alone.
  act(() => mockControl.onRefresh?.());
  expect(onRefresh).toHaveBeenCalledTimes(1);
  expect(mockControl.refreshing).toBe(true);
  act(() => jest.advanceTimersByTime(1000));
  expect(mockControl.refreshing).toBe(false);
});

test('in browsers, a pull outlasts the text that it began on, and the next tap counts', () => {
  const [onRefresh, press] = [jest.fn(), jest.fn()];
  // The key makes React replace the paragraph when the text changes, instead of updating it.
  const draw = (text: string) => (
    <BrowserControl refreshing={false} onRefresh={onRefresh}>
      <div>
        <p key={text} onClick={press}>
          {text}
        </p>
      </div>
    </BrowserControl>
  );
  const { getByText, rerender } = render(draw('Old song'));
  const text = getByText('Old song');
  const at = (clientY: number) => {
    const touches = [{ identifier: 0, clientX: 0, clientY }];
    return { touches, changedTouches: touches };
  };
  fireEvent.touchStart(text, at(100));
  rerender(draw('New song'));
  // The old paragraph has left the page but still receives the touch. A way of 300 gives a pull of
  // about 103, above the trigger of 70.
  fireEvent.touchMove(text, at(400));
  fireEvent.touchEnd(text, { ...at(400), touches: [] });
  expect(onRefresh).toHaveBeenCalledTimes(1);

  fireEvent.touchStart(getByText('New song'), at(100));
  fireEvent.click(getByText('New song'));
  expect(press).toHaveBeenCalledTimes(1);
});
