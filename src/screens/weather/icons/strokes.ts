/** One line of a drawing, in a box of 24 by 24 points. */
export type Stroke = { d: string; width?: number };

/** The line width of details that are too small for the usual one. */
const FINE = 1.2;

/**
 * A triangle with rounded corners. It comes first in all the warnings, and the symbol inside it
 * follows.
 */
const warningSign: Stroke = {
  d: 'M10.4 4.2 2.6 18a1.9 1.9 0 0 0 1.6 2.8h15.6a1.9 1.9 0 0 0 1.6-2.8L13.6 4.2a1.85 1.85 0 0 0-3.2 0z',
};

/**
 * Sits low and to the right, with its base at 20, which leaves the upper left corner to the sun or
 * moon.
 */
const smallCloud: Stroke = {
  d: 'M12.6 20a3.1 3.1 0 0 1-.3-6.2 4.2 4.2 0 0 1 8 .9 2.7 2.7 0 0 1 0 5.3z',
};
/**
 * The base lies at 15. Everything in falls starts at 17.3 or lower, so it stays clear of the
 * cloud; moving the base means checking those heights too.
 */
const cloud: Stroke = { d: 'M6 15a3.4 3.4 0 0 1-.3-6.8 5 5 0 0 1 9.4 1.1A2.9 2.9 0 0 1 15.2 15z' };
const wideCloud: Stroke = {
  d: 'M6.8 15a4 4 0 0 1-.4-7.98 6 6 0 0 1 11.3 1.3A3.4 3.4 0 0 1 17.8 15z',
};
/**
 * Three lines with curled ends in one path. Wind looks the same by day and by night.
 */
const gusts: Stroke = {
  d: 'M3 9h10.4a2.7 2.7 0 1 0-2.6-3.4M3 13h14.6a2.8 2.8 0 1 1-2.7 3.5M3 17h6.6a2.2 2.2 0 1 1-2.1 2.8',
};

/** What stands in the sky, by day and by night. */
export const skies = {
  clear: {
    day: [
      {
        d: 'M7.8 12a4.2 4.2 0 1 0 8.4 0a4.2 4.2 0 1 0-8.4 0zM12 2.8V4M12 20v1.2M2.8 12H4M20 12h1.2M5.5 5.5l.8.8M17.7 17.7l.8.8M5.5 18.5l.8-.8M17.7 6.3l.8-.8',
      },
    ],
    night: [{ d: 'M20.4 13.9A8.6 8.6 0 1 1 10.1 3.6a6.9 6.9 0 0 0 10.3 10.3z' }],
  },
  /** Sun or moon behind a small cloud. */
  few: {
    day: [
      {
        d: 'M8.6 13.1A3.9 3.9 0 1 1 13.1 8.7M9.3 2v.9M2 9.3h.9M4.1 4.1l.7.7M14.5 4.1l-.7.7M4.1 14.5l.7-.7',
      },
      smallCloud,
    ],
    night: [{ d: 'M12.9 10.5A4.8 4.8 0 0 1 10.4 2.9 6.4 6.4 0 1 0 7.7 15.3' }, smallCloud],
  },
  /** Only a small part of the sun or moon. */
  cloudy: {
    day: [{ d: 'M12.7 4.7a3.7 3.7 0 1 1 6 4.4M15.8 1.1v.4M20.6 3l-.3.3M22.6 7.7h-.4' }, cloud],
    night: [{ d: 'M12.7 4.3a5.2 5.2 0 0 0 2.6-3.2 5.6 5.6 0 0 1 4 8.9' }, cloud],
  },
  overcast: {
    day: [wideCloud],
    night: [wideCloud],
  },
  /** Just above the fog. */
  risen: {
    day: [
      {
        d: 'M7.3 13.6a4.7 4.7 0 0 1 9.4 0M12 4.2v1.2M5 6.6l.8.8M19 6.6l-.8.8M2.6 13.6h1M20.4 13.6h1',
      },
    ],
    night: [{ d: 'M17.9 10.1A6.2 6.2 0 1 1 10.4 2.6a5 5 0 0 0 7.5 7.5z' }],
  },
  wind: {
    day: [gusts],
    night: [gusts],
  },
} satisfies Record<string, Record<'day' | 'night', Stroke[]>>;

/**
 * Derived from the object's keys, so a new sky extends the type by itself.
 */
export type Sky = keyof typeof skies;

/** The precipitation below a cloud, around the given position. */
export const falls = {
  // Two dots: lines of 0.01 are visible only thanks to the round line caps. For x = 12 they lie at
  // 12.5 and 11.5, one above the other.
  drizzle: (x: number): Stroke => ({ d: `M${x + 0.5} 18.6v.01M${x - 0.5} 21.4v.01` }),
  // For x = 12 the drop runs from 12.6 at the top to 11.5 at the bottom, so it slants around the
  // given position.
  rain: (x: number): Stroke => ({ d: `M${x + 0.6} 18.4l-1.1 2.9` }),
  // The same slant as rain but longer, 4.5 high instead of 2.9.
  pour: (x: number): Stroke => ({ d: `M${x + 0.9} 18.2l-1.7 4.5` }),
  // Three lines crossing at a height of 20.2 form the flake, which reaches 1.9 to either side of
  // x.
  snow: (x: number): Stroke => ({
    d: `M${x} 18v4.4M${x - 1.9} 19.1l3.8 2.2M${x + 1.9} 19.1l-3.8 2.2`,
    width: FINE,
  }),
  // A circle of two half arcs, because a single arc can't return to its starting point.
  hail: (x: number): Stroke => ({
    d: `M${x - 1.2} 20.2a1.2 1.2 0 1 0 2.4 0a1.2 1.2 0 1 0-2.4 0z`,
    width: FINE,
  }),
  // A zigzag, for x = 12 from 12.9 over 10.6 and 13.6 to 11.5. Its width lies between the fine and
  // the usual one.
  bolt: (x: number): Stroke => ({ d: `M${x + 0.9} 17.3l-2.3 3h3l-2.1 2.8`, width: 1.5 }),
};

export type Fall = keyof typeof falls;

/**
 * Both lines are centred on 12, the middle of the box.
 */
export const fog: Stroke = { d: 'M4.5 18.4h15M7.5 21.8h9' };
/**
 * Lies below rain and snow, which end at 21.3 and 22.4. Even with its line width it ends at 23.6,
 * within the box.
 */
export const ice: Stroke = { d: 'M4.5 23h15', width: FINE };

/**
 * The keys become icon names as they are, and the forecast table refers to them, including the
 * spelling scheefall. Renaming one here without the table leaves that warning without an icon.
 */
export const warnings: Record<string, Stroke[]> = {
  seitenwind: [warningSign, { d: 'M8.2 14.2h5a1.5 1.5 0 1 0-1.4-2M7.4 17.2h7.8', width: FINE }],
  gefahrenstelle: [warningSign, { d: 'M12 9.4v4.4M12 17.2v.01' }],
  rutschgefahr: [
    warningSign,
    {
      d: 'M9.6 17.8c-1.5-1.6 2-2.4.5-4.6M14.4 17.8c-1.5-1.6 2-2.4.5-4.6M10.4 10.6h3.2',
      width: FINE,
    },
  ],
  hochwasser: [
    warningSign,
    {
      d: 'M8 13.6c1 0 1 .9 2 .9s1-.9 2-.9 1 .9 2 .9 1-.9 2-.9M6.9 17.2c1.02 0 1.02.9 2.04.9s1.02-.9 2.04-.9 1.02.9 2.04.9 1.02-.9 2.04-.9 1.02.9 2.04.9',
      width: FINE,
    },
  ],
  scheefall: [warningSign, { d: 'M12 10v8M8.6 12l6.8 4M15.4 12l-6.8 4', width: FINE }],
};
