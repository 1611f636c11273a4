import { insets, updateInsets } from './layout';

test('an inset once known is not taken back to zero', () => {
  updateInsets({ top: 47, bottom: 34, left: 1, right: 2 });
  updateInsets({ top: 0, bottom: 30, left: 0, right: 0 });
  expect(insets).toEqual({ top: 47, bottom: 30, left: 0, right: 0 });
  updateInsets({ top: 0, bottom: 0, left: 9, right: 9 });
  expect(insets).toEqual({ top: 47, bottom: 30, left: 0, right: 0 });
});
