/*
 * Checks which clicks a new layer swallows, by how long before its opening they were made.
 */
import { ignoreEarlierTouches } from './earlierTouches.web';

test.each([
  ['that the app has heard late is ignored', 500, 0],
  ['on the open layer counts', -1000, 1],
  ['that a browser counts from another moment counts', 3_600_000, 1],
])('a touch %s', (_name, lead, expected) => {
  const layer = document.createElement('div');
  const button = layer.appendChild(document.createElement('button'));
  const press = jest.fn();
  button.addEventListener('click', press);
  const hearAll = ignoreEarlierTouches(layer);
  // A positive `lead` puts the click before the opening: 500 is within the 10,000 ms limit,
  // 3,600,000 is beyond it.
  const timeStamp = new Event('tap').timeStamp - lead;
  const click = () =>
    Object.defineProperty(new MouseEvent('click', { bubbles: true }), 'timeStamp', {
      value: timeStamp,
    });
  button.dispatchEvent(click());
  expect(press).toHaveBeenCalledTimes(expected);
  // Removes the layer's listeners, so even the old time gets through.
  hearAll();
  button.dispatchEvent(click());
  expect(press).toHaveBeenCalledTimes(expected + 1);
});
