import { ignoreClick } from './ignoreClick.web';

test('the click that ends a drag presses nothing, but the next tap counts, however soon it comes', () => {
  jest.useFakeTimers();
  const press = jest.fn();
  const button = document.body.appendChild(document.createElement('button'));
  button.addEventListener('click', press);

  ignoreClick();
  button.click();
  expect(press).not.toHaveBeenCalled();
  jest.runAllTimers();
  button.click();
  expect(press).toHaveBeenCalledTimes(1);

  ignoreClick();
  button.dispatchEvent(new Event('touchstart', { bubbles: true }));
  button.click();
  expect(press).toHaveBeenCalledTimes(2);
});
