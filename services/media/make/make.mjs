// Makes the sounds in ../sounds. Needs ffmpeg and espeak-ng.
//   node services/media/make/make.mjs [name …]
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pieces } from './pieces.mjs';
import { makeSpeech, speeches } from './speech.mjs';

const KILOBITS = 80;
const FRAME = KILOBITS * 3; // bytes of one frame at 48 kHz
const scratch = mkdtempSync(join(tmpdir(), 'sounds-'));

const toSamples = ({ left, right, length }, times) => {
  const once = Buffer.alloc(length * 8);
  for (let i = 0; i < length; i += 1) {
    once.writeFloatLE(left[i], i * 8);
    once.writeFloatLE(right[i], i * 8 + 4);
  }
  return Buffer.concat(Array.from({ length: times }, () => once));
};

/** Encodes independent frames (no bit reservoir), so that the services can cut and repeat them. */
const encode = (track, times) => {
  const raw = join(scratch, 'track.raw');
  const mp3 = join(scratch, 'track.mp3');
  writeFileSync(raw, toSamples(track, times));
  const input = ['-f', 'f32le', '-ar', '48000', '-ac', '2', '-i', raw];
  const output = ['-c:a', 'libmp3lame', '-b:a', `${KILOBITS}k`, '-reservoir', '0', '-compression_level', '0'];
  const bare = ['-write_xing', '0', '-id3v2_version', '0', mp3];
  execFileSync('ffmpeg', ['-y', '-v', 'error', ...input, ...output, ...bare]);
  return readFileSync(mp3);
};

const wanted = process.argv.slice(2);
const save = (name, frames) => {
  writeFileSync(new URL(`../sounds/${name}.mp3`, import.meta.url), frames);
  console.log(name, `${(frames.length / FRAME) * 0.024} s`, frames.length);
};

for (const [name, compose] of Object.entries(pieces)) {
  if (wanted.length && !wanted.includes(name)) continue;
  const track = compose();
  const size = (track.length / 1152) * FRAME;
  // Only the middle one of three repetitions can be looped without a gap.
  save(name, encode(track, 3).subarray(size, size * 2));
}
for (const name of Object.keys(speeches)) {
  if (wanted.length && !wanted.includes(name)) continue;
  save(name, encode(makeSpeech(name, scratch), 1));
}
rmSync(scratch, { recursive: true });
