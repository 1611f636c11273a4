/*
 * Tests which outputs of tools get an explanation, with `knownReason` running in a child process.
 */
import { execFileSync } from 'node:child_process';
import { join } from 'node:path';

/** The explanation that a failed command gives instead of its output. */
const explain = (output: string): string => {
  const script = `import(${JSON.stringify(join(__dirname, 'run.mjs'))})
    .then(({ knownReason }) => process.stdout.write(knownReason(process.argv[1]) ?? ''))`;
  // After `-e`, the first extra argument is `process.argv[1]`.
  return execFileSync(process.execPath, ['-e', script, output], { encoding: 'utf8' });
};

test('a failed download is explained, and an error in the code about networks is shown as it is', () => {
  expect(explain('npm error network request to https://registry.example failed')).toMatch(
    /registry can’t be reached/,
  );
  // The word `network` alone isn't enough: the line must start with `npm` and one more word.
  expect(explain("SyntaxError: index.web.ts: Unexpected token\n> 4 | network = 'none'")).toBe('');
});
