import { act, fireEvent, render } from '@testing-library/react';
import { Pager } from './Pager';

const WIDTH = 1024;
const pages = ['Gestern', 'Heute'].map((key) => ({ key, render: () => null }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(document.documentElement, 'clientWidth', 'get').mockReturnValue(WIDTH);
  fireEvent(window, new Event('resize'));
});
afterEach(() => void jest.useRealTimers());

test('a page on its way is not taken for reached while the browser is busy', () => {
  const onChange = jest.fn();
  const { container } = render(<Pager index={0} pages={pages} onChange={onChange} />);
  const scroller = container.firstElementChild as HTMLElement;
  const scrollTo = (page: number): void => {
    scroller.scrollLeft = page * WIDTH;
    fireEvent.scroll(scroller);
  };
  scrollTo(0.3);
  // The timers run late, and before the browser reports the new position.
  act(() => jest.advanceTimersByTime(81));
  scrollTo(1);
  act(() => jest.advanceTimersByTime(50));
  expect(onChange).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(100));
  expect(onChange.mock.calls).toEqual([[1]]);
});
