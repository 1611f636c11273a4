/*
 * Checks the outcomes of getBubbleLabel: with a position, without one for a single bubble, and
 * empty for an on-demand item.
 */
import { type CDSDocument } from '@/api/model';
import { getBubbleLabel } from './bubble';

it('tells a screen reader where a bubble is only among others', () => {
  const bubble: CDSDocument = { streamType: 'live', title: 'Orbela' };
  const hint = ';fpp; Zum starten und stoppen doppeltippen';
  // Index 1 is spoken as 2.
  expect(getBubbleLabel(bubble, 1, 5)).toBe(`Element 2 von 5; Orbela${hint}`);
  expect(getBubbleLabel(bubble, 0, 1)).toBe(`Orbela${hint}`);
  expect(getBubbleLabel({ streamType: 'ondemand', title: 'Folge' }, 0, 1)).toBe('');
});
