/*
 * Hidden slides drop out and groups keep their order: b stands before a, so sorting by name would
 * fail here.
 */
import { getVisibleSlides } from './onboardingSlides';

const slide = (img: string, visible = true) => ({ img, headline: '', text: '', visible });

test('the visible slides of all groups, and none without a configuration', () => {
  const groups = { b: [slide('1'), slide('2', false)], a: [slide('3')] };
  expect(getVisibleSlides(groups).map(({ img }) => img)).toEqual(['1', '3']);
  expect(getVisibleSlides(undefined)).toEqual([]);
});
