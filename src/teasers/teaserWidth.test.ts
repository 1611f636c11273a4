/*
 * Checks the card widths for phones and for tablets in both orientations by faking the window size
 * and the device kind.
 */
import { Dimensions } from 'react-native';
import { deviceFacts } from '@/platform/deviceFacts';
import { getMaxTeaserWidth } from './teaserWidth';

test.each([
  [false, 390, 844, 390, 360],
  [false, 600, 900, 512, 482],
  [true, 600, 960, 360, 360],
  [true, 768, 1024, 468, 360],
  [true, 1024, 768, 718, 1024 / 3],
])(
  'tablet %p, %d by %d: a card is %d wide, one of several %d',
  (isTablet, width, height, single, several) => {
    const size = { width, height, scale: 1, fontScale: 1 };
    jest.spyOn(Dimensions, 'get').mockReturnValue(size);
    jest.spyOn(deviceFacts, 'isTablet').mockReturnValue(isTablet);
    expect(getMaxTeaserWidth(true)).toBe(single);
    // In the last case the cap is a third of the window, 1024 / 3, which isn't a whole number.
    expect(getMaxTeaserWidth(false)).toBeCloseTo(several);
    jest.restoreAllMocks();
  },
);
