import { copyFileSync, mkdirSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { build } from 'esbuild';

const root = fileURLToPath(new URL('../../', import.meta.url));
const animations = join(root, 'src/assets/animations');

/** The small script that plays the animation, written as one. */
const bundle = async (station) => {
  const { outputFiles } = await build({
    entryPoints: [join(root, 'src/app/openingPage.web.ts')],
    tsconfig: join(root, 'tsconfig.json'),
    bundle: true,
    minify: true,
    write: false,
    format: 'iife',
    target: 'es2022',
    resolveExtensions: ['.web.ts', '.ts'],
    define: {
      'process.env.EXPO_PUBLIC_STATION': JSON.stringify(station),
      'process.env.EXPO_PUBLIC_ENVIRONMENT': '""',
    },
  });
  return outputFiles[0].text.trim();
};

/**
 * A station with an animation opens with it while the app's code is on its way. Answers with what
 * the page needs for it: nothing for the other stations.
 */
export const addOpening = async (folder, station) => {
  const own = readdirSync(animations).filter((name) => name.split(/[-.]/)[0] === station);
  if (own.length === 0) return '';
  mkdirSync(join(folder, 'animations'), { recursive: true });
  for (const name of own) copyFileSync(join(animations, name), join(folder, 'animations', name));
  return `\n    <script>${await bundle(station)}</script>`;
};
