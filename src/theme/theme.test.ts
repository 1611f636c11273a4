/*
 * Checks text scaling, the themes and the station styles against the app's real tables rather than
 * invented ones. A new theme in `themes`, or a new entry in `stations.json`, is therefore tested
 * without further work, and a station id must also be a theme id.
 */
import stations from '../../stations.json';
import { calcFS } from './textScale';
import { createStationStyle, type StyleFactoryParams } from './stationStyle';
import { getContrast, getLuminance } from './contrast';
import { stylebase } from './stylebase';
import { themes } from './themes';

describe('text sizes', () => {
  // 14, 16 and 24 are in the fixed table, where a factor other than 1 and 1.5 takes the last
  // column: 16 at 1.25 is 24. Other sizes are interpolated: 13 at 2 gives 26, between the inputs
  // 20 and 30, so 26 * 0.6 + 8 = 23.6.
  it.each([
    [14, 1, 14],
    [14, 1.5, 18],
    [14, 2, 22],
    [24, 2, 28],
    [13, 1.5, 19.5],
    [13, 2, 23.6],
    [15, 1.5, 21.5],
    [20, 2, 28],
    [26, 1.5, 27.8],
    [32, 1.5, 28],
    [16, 1.25, 24],
    [10, 1.25, 12.5],
  ])('%d at factor %d is %d', (size, factor, expected) => {
    expect(calcFS(size, factor)).toBeCloseTo(expected, 6);
  });
});

describe('themes', () => {
  it('lays a station over the base without changing it', () => {
    // All themes are merged on import, so a merge that wrote into its base would show here.
    expect(stylebase.colors.appBackground).toBe('rgb(255, 255, 255)');
    expect(stylebase.colors.brightWhite).toBeUndefined();
    expect(themes.orbela.colors).toMatchObject({
      white: 'rgb(47, 47, 47)',
      placeholderColor: 'rgb(180, 180, 180)',
      danger: 'rgb(190, 0, 2)',
    });
    expect(themes.vivanto.layout).toEqual({ ...stylebase.layout, teaserImageBorderRadius: 0 });
  });

  it.each(Object.values(themes))('$id has readable texts', ({ colors }) => {
    const pairs = [
      ['mainText', 'appBackground'],
      ['subText', 'appBackground'],
      ['text', 'appBackground'],
      ['text', 'background'],
      ['foreground', 'appBackground'],
      // Settings, and the studio's messages.
      ['text', 'buttonBackground'],
      ['foreground', 'buttonBackground'],
      ['buttonText', 'buttonBackground'],
      // Filled buttons.
      ['foregroundInvert', 'foreground'],
    ] as const;
    // Keeps the failing pairs instead of a boolean, so that a failure names them.
    const faint = pairs.filter(([text, ground]) => getContrast(colors[text], colors[ground]) < 4.5);
    expect(faint).toEqual([]);
  });

  it('tells light grounds from dark ones', () => {
    // These greys are one step apart, 188 and 187, with luminances of about 0.503 and 0.497, and
    // cover both notations.
    expect(getLuminance('rgb(188, 188, 188)')).toBeGreaterThan(0.5);
    expect(getLuminance('#bbbbbb')).toBeLessThan(0.5);
  });

  it.each(Object.entries(stations))('%s starts in the colours of its theme', (id, station) => {
    const { appBackground } = themes[id as keyof typeof stations].colors;
    // A contrast of 1 means equal luminance, so the two colours may be written in different
    // notations.
    expect(getContrast(station.background, appBackground)).toBe(1);
    expect('isDark' in station && station.isDark).toBe(getLuminance(appBackground) < 0.5);
  });
});

describe('station styles', () => {
  // `false` leaves the default `box` as it is, and `extra` is a name that the defaults lack.
  const getStyles = createStationStyle(() => ({
    default: { title: { color: 'red', fontSize: 14 }, box: { margin: 1 } },
    orbela: { title: { color: 'blue' }, box: false, extra: { margin: 2 } },
  }));
  const stylesOf = (id: 'orbela' | 'qrx2') =>
    getStyles({ theme: themes[id] } as StyleFactoryParams);

  it('lays the overrides of the current station over the common styles', () => {
    expect(stylesOf('qrx2')).toEqual({
      title: { color: 'red', fontSize: 14 },
      box: { margin: 1 },
    });
    expect(stylesOf('orbela')).toEqual({
      title: { color: 'blue', fontSize: 14 },
      box: { margin: 1 },
      extra: { margin: 2 },
    });
  });
});
