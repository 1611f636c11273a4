import { fileURLToPath } from 'node:url';
import { build } from 'esbuild';

export const root = fileURLToPath(new URL('../../', import.meta.url));

/**
 * Bundles a small script that runs in the browser's page before the app's code has loaded.
 * `environment` contains the build's settings.
 */
export const bundlePageScript = async (source, environment) => {
  const settings = Object.entries(environment).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  const { outputFiles } = await build({
    absWorkingDir: root,
    entryPoints: [source],
    tsconfig: 'tsconfig.json',
    bundle: true,
    minify: true,
    write: false,
    format: 'iife',
    target: 'es2022',
    resolveExtensions: ['.web.ts', '.ts'],
    define: {
      'process.env': '{}',
      ...Object.fromEntries(
        settings.map(([name, value]) => [`process.env.${name}`, JSON.stringify(value)]),
      ),
    },
  });
  return `<script>${outputFiles[0].text.trim()}</script>`;
};
