// Creates each station's notification sound in src/assets/push. Needs ffmpeg (or FFMPEG=path).
//   node scripts/sounds/push.mjs
import { execFileSync } from 'node:child_process';
import { fileURLToPath } from 'node:url';

const RATE = 44_100;
const SECONDS = 1.6;
const A4 = 440;

/** Semitones above A4, and the seconds between two notes. */
const motifs = {
  orbela: { steps: [3, 7, 12, 10], gap: 0.11 },
  vivanto: { steps: [0, 7, 12], gap: 0.16 },
  qrx2: { steps: [8, 3, 12], gap: 0.13 },
  qrx3: { steps: [5, 9, 12], gap: 0.18 },
  qrx4: { steps: [7, 4, 0, 7], gap: 0.12 },
  qrx5: { steps: [2, 9], gap: 0.22 },
  devazevu: { steps: [12, 7, 12], gap: 0.1 },
};

/** The sound of a struck bar: higher tones are softer and fade sooner. */
const partials = [
  { ratio: 1, level: 1, fade: 4 },
  { ratio: 2, level: 0.28, fade: 7 },
  { ratio: 3.93, level: 0.16, fade: 13 },
];

/**
 * A note is silent before its start. It then rises within 4 ms, because a sudden jump would click,
 * while each partial fades at its own rate.
 */
const strike = (frequency, time) =>
  time < 0
    ? 0
    : Math.min(1, time / 0.004) *
      partials.reduce(
        (sum, { ratio, level, fade }) =>
          sum + level * Math.exp(-fade * time) * Math.sin(2 * Math.PI * frequency * ratio * time),
        0,
      );

const play = ({ steps, gap }) => {
  const samples = Float32Array.from({ length: RATE * SECONDS }, (_, index) => {
    const time = index / RATE;
    // Fades the last 0.2 seconds to silence: the factor is still 1 at 1.4 s and 0.5 at 1.5 s.
    const end = Math.min(1, (SECONDS - time) / 0.2);
    // Twelve steps double the frequency, so step 12 is 880 Hz. Notes overlap, since each rings on
    // while the next begins.
    return (
      end * steps.reduce((sum, step, at) => sum + strike(A4 * 2 ** (step / 12), time - at * gap), 0)
    );
  });
  // The loudest sample is scaled to 0.7, so that overlapping notes can't clip and all motifs peak
  // equally.
  const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  return Buffer.from(samples.map((sample) => (0.7 * sample) / peak).buffer);
};

for (const [station, motif] of Object.entries(motifs)) {
  const file = fileURLToPath(new URL(`../../src/assets/push/${station}.mp3`, import.meta.url));
  // Raw samples have no header, so these options must describe what play returns: 32-bit floats,
  // one channel, at RATE.
  const input = ['-f', 'f32le', '-ar', String(RATE), '-ac', '1', '-i', 'pipe:0'];
  const output = ['-c:a', 'libmp3lame', '-b:a', '96k', '-map_metadata', '-1', file];
  execFileSync(process.env.FFMPEG ?? 'ffmpeg', ['-y', '-v', 'error', ...input, ...output], {
    input: play(motif),
  });
}
