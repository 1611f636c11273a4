import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** All sounds are MP3 with 80 kbit/s, 48 kHz and independent frames: see make/make.mjs. */
export const FRAME_BYTES = 240;
export const FRAME_MS = 24;

export const secondsOf = (bytes: number): number => ((bytes / FRAME_BYTES) * FRAME_MS) / 1000;

export type SoundName =
  | 'lagoon'
  | 'neon'
  | 'sunday'
  | 'aria'
  | 'velvet'
  | 'caravan'
  | 'drift'
  | 'news'
  | 'talk'
  | `id-${string}`;

/** Part of a sequence: a sound, repeated for a number of frames, with an optional fade-out. */
export interface Clip {
  sound: SoundName;
  frames: number;
  fadeFrames?: number;
}

const sounds = new Map<string, Buffer>();

const load = (name: SoundName): Buffer => {
  const known = sounds.get(name);
  if (known) return known;
  const file = readFileSync(join(__dirname, 'sounds', `${name}.mp3`));
  sounds.set(name, file);
  return file;
};

export const countFrames = (name: SoundName): number => load(name).length / FRAME_BYTES;

const readByte = (frame: Buffer, bit: number): number =>
  ((frame.readUInt16BE(bit >> 3) << (bit & 7)) & 0xffff) >> 8;

const writeByte = (frame: Buffer, bit: number, value: number): void => {
  const shift = 8 - (bit & 7);
  const word = frame.readUInt16BE(bit >> 3);
  frame.writeUInt16BE((word & ~(0xff << shift)) | (value << shift), bit >> 3);
};

/** Bit positions of the volume in an MP3 frame, for its two halves and two channels. */
const gainPlaces = [0, 1, 2, 3].map((part) => 32 + 20 + part * 59 + 21);

/** Makes a frame quieter without decoding it, in steps of 1.5 decibels. */
const lower = (frame: Buffer, steps: number): void => {
  for (const place of gainPlaces) {
    writeByte(frame, place, Math.max(0, readByte(frame, place) - steps));
  }
};

const writeFrame = (target: Buffer, at: number, clip: Clip, index: number): void => {
  const sound = load(clip.sound);
  const place = (index * FRAME_BYTES) % sound.length;
  sound.copy(target, at, place, place + FRAME_BYTES);
  const left = clip.frames - index;
  const fade = clip.fadeFrames ?? 0;
  if (left >= fade) return;
  const decibels = -20 * Math.log10(Math.max(0.001, Math.sin(((left / fade) * Math.PI) / 2)));
  lower(target.subarray(at, at + FRAME_BYTES), Math.round(decibels / 1.5));
};

/** Frames `from` to `from + count` of an endlessly repeated sequence of clips. */
export const readSequence = (clips: readonly Clip[], from: number, count: number): Buffer => {
  const total = clips.reduce((sum, { frames }) => sum + frames, 0);
  const result = Buffer.alloc(count * FRAME_BYTES);
  let place = from % total;
  let current = 0;
  const clipAt = (index: number): Clip => clips[index % clips.length] as Clip;
  while (place >= clipAt(current).frames) {
    place -= clipAt(current).frames;
    current += 1;
  }
  for (let written = 0; written < count; written += 1) {
    writeFrame(result, written * FRAME_BYTES, clipAt(current), place);
    place += 1;
    if (place === clipAt(current).frames) {
      place = 0;
      current += 1;
    }
  }
  return result;
};
