import { handleError } from '@radio/toolkit';
import { fonts } from '@/platform/fonts';
import { IconFontData } from './iconFontData';
import { stylebase } from './stylebase';

/** After this time start-up continues, and texts first use a system font. */
const LONGEST_WAIT_MS = 3000;

const loadAll = async (): Promise<void> => {
  const { plain, bold, extraBold } = stylebase.fonts.families;
  const { files } = fonts;
  try {
    await fonts.load([
      { family: plain, file: files.plain, substitute: 'plain' },
      { family: bold, file: files.bold, substitute: 'bold' },
      { family: extraBold, file: files.extraBold, substitute: 'bold', isRare: true },
      { family: IconFontData.name, file: files.icons },
    ]);
  } catch (error) {
    handleError(error, { topic: 'fonts:loadFonts', tags: { context: 'theme', data: 'other' } });
  }
};

let loading: Promise<void> | undefined;

/** Start-up awaits this before the first text is drawn. It never rejects. */
export const loadFonts = (): Promise<void> => {
  loading ??= Promise.race([
    loadAll(),
    new Promise<void>((resolve) => setTimeout(resolve, LONGEST_WAIT_MS)),
  ]);
  return loading;
};
