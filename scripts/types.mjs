// Checks the types once per platform, because each one uses its own files of the platform layer.
import { run } from './lib/run.mjs';

const targets = ['tsconfig.json', 'tsconfig.ios.json', 'tsconfig.android.json'];

const check = async (project) => {
  const { code, output } = await run('npx', ['tsc', '--noEmit', '-p', project]);
  if (code !== 0) console.log(`Types of ${project}:\n${output}`);
  return code === 0;
};

const results = await Promise.all(targets.map(check));
process.exit(results.every(Boolean) ? 0 : 1);
