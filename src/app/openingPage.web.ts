/**
 * Runs in the browser's page as a separate script, and plays the station's animation while the
 * app's code loads.
 */
import { currentTheme } from '@/config/buildConstants';
import { getOpeningKey } from '@/config/stationMarks';
import { startOpening } from '@/platform/animation/startOpening';
import { type AnimationFile } from '@/platform/animation/types';

/**
 * The usual animation is part of the page: on a later visit the app's code comes from the browser's
 * cache, and runs before an answer could be read. Seasonal animations are fetched.
 */
const readFile = async (): Promise<AnimationFile> => {
  const key = getOpeningKey(currentTheme);
  const own = document.getElementById('opening-file')?.textContent;
  if (own && key === currentTheme) return JSON.parse(own) as AnimationFile;
  const answer = await fetch(`/animations/${key}.json`);
  return (await answer.json()) as AnimationFile;
};

const open = async (): Promise<void> => {
  if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  const file = await readFile();
  // If the app is already drawn, the animation would only delay the listener.
  if (!document.getElementById('root')?.hasChildNodes()) startOpening(file);
};

// If the animation fails, the still logo remains.
open().catch(() => undefined);
