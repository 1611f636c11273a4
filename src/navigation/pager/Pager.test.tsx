/*
 * Drives Pager with hand-made scroll events and fake timers, to check when it calls onChange and
 * when it must not. The test DOM lays nothing out, so widths are mocked and each test sets
 * scrollLeft itself.
 */
import { act, fireEvent, render } from '@testing-library/react';
import { Pager } from './Pager';

const WIDTH = 1024;
const pages = ['Gestern', 'Heute'].map((key) => ({ key, render: () => null }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(document.documentElement, 'clientWidth', 'get').mockReturnValue(WIDTH);
  jest.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(WIDTH);
  // Must follow the mocks: the event has the window's size read again, now as 1024.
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
  // The 80 ms timer has run, but not yet the frame it asked for. This scroll cancels that frame,
  // which would have reported Math.round(0.3), page 0.
  scrollTo(1);
  act(() => jest.advanceTimersByTime(50));
  expect(onChange).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(100));
  expect(onChange.mock.calls).toEqual([[1]]);
});

test('the app’s own way to a page ends there, even if the browser gives it up', () => {
  const onChange = jest.fn();
  const scroll = jest.fn();
  const draw = (index: number) => <Pager index={index} pages={pages} onChange={onChange} />;
  const { container, rerender } = render(draw(1));
  // The stub records the calls but moves nothing, like a browser that stops on its way.
  const scroller = Object.assign(container.firstElementChild as HTMLElement, { scroll });
  rerender(draw(0));
  scroller.scrollLeft = WIDTH;
  fireEvent.scroll(scroller);
  act(() => jest.advanceTimersByTime(1000));
  expect(onChange).not.toHaveBeenCalled();
  expect(scroll).toHaveBeenLastCalledWith({ left: 0, top: 0, behavior: 'auto' });
});

test('a phone that is turned stays on its page, although its system moves the pages', () => {
  const onChange = jest.fn();
  const { container } = render(<Pager index={1} pages={pages} onChange={onChange} />);
  const scroller = container.firstElementChild as HTMLElement;
  // A width of 2048 against the pager's 1024 makes handleScroll ignore the event. Otherwise the
  // offset 0 would be reported as page 0.
  jest.spyOn(scroller, 'offsetWidth', 'get').mockReturnValue(2 * WIDTH);
  scroller.scrollLeft = 0;
  fireEvent.scroll(scroller);
  act(() => jest.advanceTimersByTime(1000));
  expect(onChange).not.toHaveBeenCalled();
});
