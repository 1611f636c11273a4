import { render, screen } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { setTextFactor } from '@/store/slices/globalSettingsSlice';
import { store } from '@/store/store';
import { TeaserNormal } from './TeaserNormal';
import { TeaserStage } from './TeaserStage';

/** In a browser, this style cuts the text; the tests' page knows it only by React's name. */
const countLines = () => screen.getByText('Titel').style['WebkitLineClamp' as 'webkitLineClamp'];

test.each([
  ['normal', TeaserNormal],
  ['stage', TeaserStage],
])('%s: in the largest text a title has a second line if no subtitle is drawn', (_name, Layout) => {
  store.dispatch(setTextFactor(2));
  const { rerender } = render(<Layout title="Titel" />, { wrapper: Frame });
  expect(countLines()).toBe('2');
  rerender(<Layout title="Titel" subTitle="Untertitel" />);
  expect(countLines()).toBe('');
});
