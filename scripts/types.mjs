// Checks the types once per platform, because each one uses its own files of the platform layer.
import { spawn } from 'node:child_process';

const targets = ['tsconfig.json', 'tsconfig.ios.json', 'tsconfig.android.json'];

const check = (project) =>
  new Promise((resolve) => {
    const run = spawn('npx', ['tsc', '--noEmit', '-p', project], {
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    let output = '';
    run.stdout.on('data', (chunk) => (output += chunk));
    run.on('close', (code) => {
      if (code !== 0) console.log(`Types of ${project}:\n${output}`);
      resolve(code === 0);
    });
  });

const results = await Promise.all(targets.map(check));
process.exit(results.every(Boolean) ? 0 : 1);
