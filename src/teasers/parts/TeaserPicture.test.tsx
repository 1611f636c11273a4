/*
 * Renders the picture inside `Frame`, then renders it again with `teaserImageLastModified` raised
 * from 1 to 2 and the same `thumbnail`, and expects the `src` of the `img` to differ from the
 * first one.
 */
import { render } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { TeaserPicture } from './TeaserPicture';

test('a picture that the editors have changed has an address that no cache knows', () => {
  const draw = (changed: number) => (
    <TeaserPicture
      style={{ width: 100 }}
      teaserImageLastModified={changed}
      thumbnail="https://x.example/a/%%FORMAT%%"
    />
  );
  const { container, rerender } = render(draw(1), { wrapper: Frame });
  const getAddress = () => container.querySelector('img')?.src;
  const old = getAddress();
  expect(old).toMatch(/a\/square/);
  rerender(draw(2));
  expect(getAddress()).not.toBe(old);
});
