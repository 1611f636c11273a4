import { copyFileSync, mkdirSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { bundlePageScript, root } from './pageScript.mjs';

const animations = join(root, 'src/assets/animations');

/**
 * Some stations show an animation while the app's code loads. Returns the script that the page
 * needs for it, or an empty text for other stations.
 */
export const addOpening = async (folder, station) => {
  const own = readdirSync(animations).filter((name) => name.split(/[-.]/)[0] === station);
  if (own.length === 0) return '';
  mkdirSync(join(folder, 'animations'), { recursive: true });
  for (const name of own) copyFileSync(join(animations, name), join(folder, 'animations', name));
  const environment = { EXPO_PUBLIC_STATION: station };
  return `\n    ${await bundlePageScript('src/app/openingPage.web.ts', environment)}`;
};
