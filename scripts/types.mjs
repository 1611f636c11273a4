// Checks the types once per platform, because each one uses its own files of the platform layer.
import { run } from './lib/run.mjs';

const targets = ['tsconfig.json', 'tsconfig.ios.json', 'tsconfig.android.json'];

const results = await Promise.all(
  targets.map((project) => run('npx', ['tsc', '--noEmit', '--pretty', 'false', '-p', project])),
);
// Most errors concern all platforms. The indented lines below one belong to it.
const errors = new Set(results.flatMap(({ output }) => output.trim().split(/\n(?=\S)/)));
errors.delete('');
const isRight = results.every(({ code }) => code === 0);
if (!isRight) console.log([...errors].join('\n'));
process.exit(isRight ? 0 : 1);
