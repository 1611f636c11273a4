/*
 * Turns written German lines into finished stereo tracks. An entry is looked up by name, espeak-ng
 * speaks it into a WAV file, ffmpeg filters that into raw mono samples, and these are copied to
 * both sides of a new track after a short lead. Reverb and mastering then work on the voice alone,
 * and longer pieces get a music bed last. The intermediate files have fixed names in `scratch`, so
 * two processes must not share that directory at the same time.
 */
import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { drift } from './pieces.mjs';
import { createTrack, master, RATE, reverb } from './synth.mjs';

/** [voice, text, seconds of background music; none for station jingles] */
export const speeches = {
  'id-orbela': ['f3', 'Orbela. Musik ohne Grenzen.'],
  'id-vivanto': ['m3', 'Vivanto! Laut und direkt.'],
  'id-qrx2': ['f3', 'Ku Err Ix zwei. Wir sind für euch da.'],
  'id-qrx3': ['f2', 'Sie hören Ku Err Ix drei. Kultur hören.'],
  'id-qrx4': ['m3', 'Ku Err Ix vier. Musik fürs Leben.'],
  'id-qrx5': ['m1', 'Ku Err Ix fünf. Radio zum Mitdenken.'],
  'id-devazevu': ['f3', 'Devazevu Hits.'],
  news: [
    'm1',
    'Die Nachrichten im Überblick. Der Stadtrat von Lindenau hat den Ausbau der Radwege beschlossen. ' +
      'Im Tiergarten am Silbersee sind drei junge Luchse geboren worden. ' +
      'Und das Wetter: Am Nachmittag lockert es auf, bei milden Temperaturen bis achtzehn Grad.',
    24,
  ],
  talk: [
    'f2',
    'Schön, dass Sie zuhören. Heute geht es um eine einfache Frage: Warum klingt derselbe Ort ' +
      'am Morgen anders als am Abend? Wer früh aufsteht, hört zuerst die Amseln. Dann kommt die Straße dazu, ' +
      'eine Tür, ein Fahrrad, ein Radio in der Küche. Kalte Luft am Boden trägt den Schall weiter, ' +
      'deshalb scheint der Bahnhof plötzlich nah. Am Abend ist es umgekehrt: Die Stadt wird leiser, ' +
      'und wir hören genauer hin. Bleiben Sie kurz still. Was hören Sie?',
    48,
  ],
};

/** Makes the synthetic voice sound softer, like a recording from a studio. */
const studio = [
  'highpass=f=85',
  'equalizer=f=170:t=q:w=0.9:g=4',
  'equalizer=f=2600:t=q:w=1.2:g=-4',
  'equalizer=f=5600:t=q:w=1:g=-9',
  'lowpass=f=6800',
  'acompressor=threshold=0.1:ratio=3:attack=8:release=120:makeup=2',
].join(',');

const speak = (voice, text, scratch) => {
  const file = join(scratch, 'speech.wav');
  execFileSync('espeak-ng', ['-v', `de+${voice}`, '-s', '148', '-p', '42', '-g', '3', '-w', file, text]);
  const raw = join(scratch, 'speech.raw');
  // `-ar` must equal RATE, or the voice plays at the wrong speed and pitch. `f32le` has no header,
  // so the file holds nothing but samples.
  execFileSync('ffmpeg', ['-y', '-v', 'error', '-i', file, '-af', studio, '-ar', '48000', '-ac', '1', '-f', 'f32le', raw]);
  const bytes = readFileSync(raw);
  return new Float32Array(bytes.buffer, bytes.byteOffset, bytes.length / 4);
};

export const makeSpeech = (name, scratch) => {
  const [voice, text, seconds] = speeches[name];
  const words = speak(voice, text, scratch);
  const lead = seconds ? 1.8 : 0.15;
  // Rounds up to whole frames: 24 s are exactly 1000. A jingle lasts one second longer than its
  // words, which leaves room for the lead and the reverberation.
  const frames = Math.ceil(((seconds ?? words.length / RATE + 1) * RATE) / 1152);
  const track = createTrack(frames);
  const room = Math.round(lead * RATE);
  // Writes beyond the end of a typed array are ignored, so a long text would otherwise be cut off
  // silently.
  if (room + words.length > track.length) throw new Error(`${name} needs ${words.length / RATE + lead} s`);
  words.forEach((value, i) => {
    track.left[room + i] = value;
    track.right[room + i] = value;
  });
  reverb(track, { amount: 0.22, room: 0.62, damp: 0.6 });
  master(track, seconds ? 0.12 : 0.105);
  if (seconds) {
    const bed = drift();
    for (let i = 0; i < track.length; i += 1) {
      track.left[i] = track.left[i] * 0.85 + bed.left[i % bed.length] * 0.22;
      track.right[i] = track.right[i] * 0.85 + bed.right[i % bed.length] * 0.22;
    }
  }
  return track;
};
