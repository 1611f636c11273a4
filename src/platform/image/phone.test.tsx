/*
 * Checks the phone's fade with a mock of the library that writes the received `transition` into
 * `data-fade`. The tested module remembers loaded sources across renders, so later pictures depend
 * on earlier ones.
 */
import { fireEvent, render } from '@testing-library/react';
import { Image } from './index.native';

type LibraryProps = { source: string; transition: number; onLoad: () => void };

jest.mock('expo-image', () => ({
  Image: ({ source, transition, onLoad }: LibraryProps) => (
    <img alt="" data-fade={transition} onLoad={onLoad} src={source} />
  ),
}));

test('a phone fades a picture in once, and then shows it at once', () => {
  const draw = (name: string) => <Image source={`https://x.example/${name}`} transition={200} />;
  const show = (name: string): HTMLImageElement =>
    render(draw(name)).container.querySelector('img')!;
  const { container, rerender } = render(draw('a.jpg'));
  const first = container.querySelector('img')!;
  expect(first.dataset.fade).toBe('200');
  fireEvent.load(first);
  // An iPhone loads a picture again whenever one of its properties changes.
  rerender(draw('a.jpg'));
  // Still 200 although the source is now known: the memoized value only changes with `source` or
  // `transition`.
  expect(first.dataset.fade).toBe('200');
  expect(show('a.jpg').dataset.fade).toBe('0');
  expect(show('b.jpg').dataset.fade).toBe('200');
});
