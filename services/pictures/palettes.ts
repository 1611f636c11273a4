/** The colours of a picture. */
export interface Palette {
  /** The background's gradient, from top to bottom. */
  sky: readonly [string, string];
  /**
   * Besides shapes and outlines, this colours the day number on the calendar page, so it has to
   * stand out from light.
   */
  dark: string;
  mid: string;
  /**
   * drawPicture exchanges this with accent for some pictures, so a palette has to work both ways
   * round.
   */
  warm: string;
  accent: string;
  /**
   * Colours the badge's letters, which stand on dark, and the faint stripes and dots behind single
   * objects.
   */
  light: string;
}

/**
 * Reads seven hex colours without '#', parted by single spaces, in the order sky top, sky bottom,
 * dark, mid, warm, accent, light. The first entry of common thus gives a sky from #12324a to
 * #2f6f7e and #0b2233 as dark. Order is the only link between a colour and its role, and a missing
 * one becomes an empty string without an error.
 */
const palette = (text: string): Palette => {
  const [top = '', bottom = '', dark = '', mid = '', warm = '', accent = '', light = ''] = text
    .split(' ')
    .map((colour) => `#${colour}`);
  return { sky: [top, bottom], dark, mid, warm, accent, light };
};

/**
 * Used for stations that have no entry in own.
 */
const common = [
  palette('12324a 2f6f7e 0b2233 4d9a9a f2a65a ef6f53 fbeed3'),
  palette('3b1f4a a3476b 24122f 7a3a73 f7a072 ffd166 fff0dc'),
  palette('f4d8ae eda46a 4a2c2a b5523b f7efe0 2e6f73 fff8ea'),
  palette('103c3c 2f7a5f 0a2626 57a773 f3c969 f08a4b f7f2dc'),
  palette('1c2541 3a506b 0b132b 5b7a99 f6ae2d f26419 e8f1f2'),
  palette('f2c6b6 e07a5f 3d405b 81b29a f2cc8f 2f6f73 ffffff'),
  palette('264653 2a9d8f 16303a 5cb8a8 e9c46a e76f51 fdf3dc'),
];

/**
 * The keys must equal the part of a picture key before the dot, in the same case. Lists may differ
 * in length but need at least one palette, since one is picked from them.
 */
const own: Readonly<Record<string, readonly Palette[]>> = {
  vivanto: [
    palette('15062e 6a1277 0a0318 a01f8d f21d7f 1ecfff fdf5ff'),
    palette('0b1033 f21d7f 090a1f 5b2be0 eaf401 1ecfff ffffff'),
    palette('101418 2b3440 06080a 4a5a6c eaf401 f21d7f f8f8f8'),
    palette('04293a 0d8fb8 031b27 1ecfff f21d7f eaf401 effbff'),
  ],
  qrx2: [
    palette('f7e3d0 f0a58a 7a1022 c9413f fffaf2 e10028 fffdf8'),
    palette('8e0d24 e2453f 4d0614 f0745c ffd9a0 fff1de ffffff'),
    palette('20364a 5f8ca3 14222f 88b3c2 ffd28f e10028 fdf6ec'),
    palette('f6c55f ee7d4d 5b1a22 d4553e fff3d4 ffffff fffaf0'),
  ],
  qrx3: [
    palette('23241a 5d6020 121309 8e9300 bbc000 e8dfb8 fbf8e6'),
    palette('e9e4d0 c9c58a 2a2a20 8b8f2a bbc000 3d3f33 fffef5'),
    palette('2b2a33 6d5f62 18171d 9a8478 d8c6a0 bbc000 f7f0e2'),
    palette('14322f 4c7465 0b1f1d 7fa28a d5d06a f0e9c8 fbf9ea'),
  ],
  qrx4: [
    palette('4b2e22 b8682f 2b1911 d58a3f f59f14 ffe2ae fff6e4'),
    palette('f8dca8 f0a24a 4b4642 c4703a fff4dc a8402c fffaf0'),
    palette('2f4a4a 7d9c86 1d2f30 a8bd97 f5bd5a f59f14 fbf3df'),
    palette('6b2b33 c8694f 3c151c dd8f66 f8c471 fde7c3 fff7ea'),
  ],
  qrx5: [
    palette('00223f 00527d 001527 2c7da0 78b41e bfe3f0 f1f9fb'),
    palette('dbe8ee 8fb8cc 00345e 4c88a8 78b41e f0b429 ffffff'),
    palette('0e2f3d 3b7a57 081c25 78b41e e9d985 f29f5c f6f8ea'),
    palette('26324f 6f86a8 151d31 97aac6 f2c14e 78b41e f3f6fb'),
  ],
  orbela: [
    palette('032b2b 00a591 021a1a 3cc7b4 ffcf70 ff5c6e fff6e5'),
    palette('2b1335 ff5c6e 180a1f b03a6a ffb85c 00a591 fff1e4'),
    palette('f7cf8f f08a5d 3a1d3a b83b5e 00a591 fff2d6 fffaf0'),
    palette('0d1f3c 2f6690 07121f 5d93b8 ff9f5a 00c2a8 f1f7f6'),
  ],
  devazevu: [
    palette('2a1336 8b4789 180a20 b172af f0b7d8 9ee0c4 fbf2fb'),
    palette('e9d9ee bb8fc0 4a2350 8b4789 fdf7ff 6fbf9f ffffff'),
    palette('1d2b45 6a5a9a 101a2c 9a86c8 f2c6a8 9ee0c4 f7f3fc'),
  ],
};

/**
 * The fallback covers a missing entry only; an empty list would be returned as it is.
 */
export const palettesOf = (station: string): readonly Palette[] => own[station] ?? common;
