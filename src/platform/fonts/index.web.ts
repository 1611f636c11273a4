import { type Fonts, type FontToLoad } from './types';

/** TypeScript's types lack `add`. */
const pageFonts = document.fonts as FontFaceSet & { add(face: FontFace): void };

const systemFonts = ['Roboto', 'Helvetica Neue', 'Arial', 'Liberation Sans', 'DejaVu Sans'];

/** Declares all weights, so that the browser doesn't make a bold font even bolder. */
const weight = '1 1000';

/**
 * Replaces a font until it is loaded, and where it lacks a letter: a Russian or Greek name would
 * otherwise appear in the browser's own font, with serifs. It has to be added before the other.
 */
const addSubstitute = (family: string, style: 'plain' | 'bold'): void => {
  const suffix = style === 'bold' ? ' Bold' : '';
  const sources = systemFonts.map((name) => `local("${name}${suffix}")`).join();
  pageFonts.add(new FontFace(family, sources, { weight }));
};

const FIRST_PAUSE_MS = 1000;

/**
 * After a failure it goes on in the background, with growing pauses: without their icons, most
 * buttons would be empty until the page is loaded again.
 */
const load = async (font: FontToLoad, pause = FIRST_PAUSE_MS): Promise<void> => {
  const { family, file, substitute, isRare } = font;
  // In the browser build, an imported file is its address.
  const face = new FontFace(family, `url("${file}")`, {
    weight,
    display: substitute ? 'swap' : 'block',
  });
  pageFonts.add(face);
  if (isRare) return;
  try {
    await face.load();
  } catch (error) {
    // The caller reports the first failure; the next ones say nothing new.
    setTimeout(() => void load(font, 2 * pause).catch(() => undefined), pause);
    throw error;
  }
};

export const fonts: Fonts = {
  files: {
    plain: require('@/assets/fonts/text-plain.woff2'),
    bold: require('@/assets/fonts/text-bold.woff2'),
    extraBold: require('@/assets/fonts/text-extrabold.woff2'),
    icons: require('@/assets/fonts/iconfont.woff2'),
  },
  load: async (list) => {
    for (const { family, substitute } of list) if (substitute) addSubstitute(family, substitute);
    await Promise.all(list.map((font) => load(font)));
  },
};
