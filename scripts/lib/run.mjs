import { spawn } from 'node:child_process';

/** Prints one sentence and exits, because a clear reason is more useful here than a stack trace. */
export const giveUp = (sentence) => {
  console.error(`\n${sentence}\n`);
  process.exit(1);
};

const reasons = [
  [/ENOSPC|no space left/i, 'The disk is full: free some space and try again.'],
  [/EACCES|EPERM|EROFS/, 'This folder can’t be written to: check its owner and rights.'],
  [
    /ENOTFOUND|EAI_AGAIN|ECONNREFUSED|ETIMEDOUT|^npm \S+ network /m,
    'The package registry can’t be reached: check the network connection and try again.',
  ],
];

/** The explanation of a known error in a tool's output; undefined for other errors. */
export const knownReason = (output) => reasons.find(([pattern]) => pattern.test(output))?.[1];

/** Runs a command and resolves with its exit code and output, which isn't printed. */
export const run = (command, args, { env, cwd } = {}) =>
  new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
      shell: process.platform === 'win32',
    });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', (chunk) => {
        output += chunk;
      });
    }
    child.on('error', (error) => resolve({ code: 1, output: output + error.message }));
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });
