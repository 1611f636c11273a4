import { act, render } from '@testing-library/react';
import { type RefreshControlProps } from 'react-native';
import { PullControl } from './PullControl.native';

let mockControl: RefreshControlProps;
jest.mock('react-native-web/dist/exports/RefreshControl', () => (props: RefreshControlProps) => {
  mockControl = props;
  return null;
});

test('a pulled list shows the spinner for a while, even if it reports no loading', () => {
  jest.useFakeTimers();
  const onRefresh = jest.fn();
  render(<PullControl refreshing={false} onRefresh={onRefresh} />);
  act(() => mockControl.onRefresh?.());
  expect(onRefresh).toHaveBeenCalledTimes(1);
  expect(mockControl.refreshing).toBe(true);
  act(() => jest.advanceTimersByTime(1000));
  expect(mockControl.refreshing).toBe(false);
});
