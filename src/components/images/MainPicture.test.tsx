/*
 * Loads a card's picture, then opens the page and checks which addresses it shows at first.
 */
import { fireEvent, render } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { CustomImage } from './FallbackImage';
import { MainPicture } from './MainPicture';

const getAddresses = (container: HTMLElement): string[] =>
  [...container.querySelectorAll('img')].map(({ src }) => src);

test('a page begins with the picture that its card has shown, but with no other crop of it', () => {
  const uri = 'https://x.example/FORMATVARIANT/a.jpg';
  // The fixed width spares the card any measuring. The load event is what stores the address under
  // format and uri, where the page looks it up.
  const show = (format: string): string => {
    const { container } = render(
      <CustomImage source={{ uri }} format={format} containerStyle={{ width: 100 }} />,
      { wrapper: Frame },
    );
    fireEvent.load(container.querySelector('img')!);
    return getAddresses(container)[0]!;
  };
  const open = (): string[] =>
    getAddresses(
      render(<MainPicture uri={uri} lastModified={7} identifier="a" />, { wrapper: Frame })
        .container,
    );

  show('TeaserAufmacher');
  // The page's own picture has no measured width yet and requests nothing, so whatever appears
  // here can only come from a card.
  expect(open()).toEqual([]);
  const square = show('square-m');
  expect(open()).toEqual([square]);
});
