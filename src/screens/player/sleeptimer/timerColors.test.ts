/*
 * Checks each theme's timer colours for contrast.
 */
import { getContrast } from '@/theme/contrast';
import { themes } from '@/theme/themes';
import { getTimerColors } from './timerColors';

it.each(Object.values(themes))('the time left can be read in the colours of $id', (theme) => {
  // Without a ground of its own, the text stands on the app's background.
  const { color, backgroundColor = theme.colors.appBackground } = getTimerColors(theme);
  expect(getContrast(color, backgroundColor)).toBeGreaterThan(4.4);
});
