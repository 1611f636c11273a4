/*
 * Checks the table of icon names against the glyphs of the font, and the lookup by settings ids.
 */
import { IconFontData } from '@/theme/iconFontData';
import { findIcon, ICON_FONT } from './iconNames';

describe('icon names', () => {
  it('name glyphs that the font has', () => {
    const glyphs = new Set(IconFontData.glyphs.map(({ css }) => css));
    expect(Object.values(ICON_FONT).filter((name) => !glyphs.has(name))).toEqual([]);
    // Adding or removing a name means changing this number too.
    expect(Object.keys(ICON_FONT)).toHaveLength(215);
  });

  it('finds what settings rows ask for by their own ids', () => {
    expect(findIcon('PUSHMULTI_OFF')).toBe('a074_menu_push_aus');
    expect(findIcon('PREROLL')).toBeUndefined();
    // Plain objects inherit `toString`, so the lookup must not return inherited members.
    expect(findIcon('toString')).toBeUndefined();
  });
});
