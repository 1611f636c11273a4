import { copyFileSync, mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { bundlePageScript, root } from './pageScript.mjs';

const animations = join(root, 'src/assets/animations');

/**
 * Some stations show an animation while the app's code loads. Returns the animation and the script
 * that the page needs for it, or an empty text for other stations.
 */
export const addOpening = async (folder, station) => {
  const own = readdirSync(animations).filter((name) => name.split(/[-.]/)[0] === station);
  if (own.length === 0) return '';
  const usual = `${station}.json`;
  mkdirSync(join(folder, 'animations'), { recursive: true });
  for (const name of own) {
    if (name !== usual) copyFileSync(join(animations, name), join(folder, 'animations', name));
  }
  const environment = { EXPO_PUBLIC_STATION: station };
  const drawing = readFileSync(join(animations, usual), 'utf8');
  return `\n    <script type="application/json" id="opening-file">${drawing}</script>
    ${await bundlePageScript('src/app/openingPage.web.ts', environment)}`;
};
