/*
 * Draws a row, removes its first document and checks that the remaining cards show their own
 * titles.
 */
import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { Frame } from '@/api/testing/Frame';
import { TeaserRail } from './TeaserRail';
import { type HorizontalListTemplateProps } from './types';

test('a card goes with its document, even if some documents have no id', () => {
  const draw = (teasers: CDSDocument[]) => {
    // Holds just the fields that matter here; the others reach the rail as undefined.
    const list = {
      horizontalListData: { id: 'row', teasers },
      itemLength: teasers.length,
      render: ({ item }) => <Text>{item.title}</Text>,
    } as Partial<HorizontalListTemplateProps> as HorizontalListTemplateProps;
    return <TeaserRail list={list} gap={0} />;
  };
  // Documents without an id are keyed by index: the keys are 0, b, 2 at first and b, 1 after the
  // removal, so C changes its key while B keeps it.
  const [first, second, third] = [{ title: 'A' }, { title: 'B', uuid: 'b' }, { title: 'C' }];
  const { rerender } = render(draw([first, second, third]), { wrapper: Frame });
  rerender(draw([second, third]));
  expect(screen.getAllByText(/^[ABC]$/).map(({ textContent }) => textContent)).toEqual(['B', 'C']);
});
