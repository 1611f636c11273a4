import { type Fonts, type FontToLoad } from './types';

/** TypeScript's types lack `add`. */
const pageFonts = document.fonts as FontFaceSet & { add(face: FontFace): void };

const substitutes = ['Roboto', 'Helvetica Neue', 'Arial', 'Liberation Sans', 'DejaVu Sans']
  .map((name) => `local("${name}")`)
  .join();

const load = async ({ family, file, hasSubstitute, isRare }: FontToLoad): Promise<void> => {
  // In the browser build, an imported file is its address.
  const source = `url("${file}")`;
  const face = new FontFace(family, hasSubstitute ? `${source},${substitutes}` : source, {
    // Declares all weights, so that the browser doesn't make a bold font even bolder.
    weight: '1 1000',
    display: hasSubstitute ? 'swap' : 'block',
  });
  pageFonts.add(face);
  if (!isRare) await face.load();
};

export const fonts: Fonts = {
  files: {
    plain: require('@/assets/fonts/text-plain.woff2'),
    bold: require('@/assets/fonts/text-bold.woff2'),
    extraBold: require('@/assets/fonts/text-extrabold.woff2'),
    icons: require('@/assets/fonts/iconfont.woff2'),
  },
  load: async (list) => {
    await Promise.all(list.map(load));
  },
};
