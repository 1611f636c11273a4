/*
 * Describes an episode as an endlessly repeated list of clips and computes just the frames that a
 * read asks for. The kind of episode sets the pattern of clips, and the id sets where in the list
 * of songs it begins. Reading goes through whole frames, which are then cut to the requested
 * bytes.
 */
import { sumOf } from '../data/sumOf';
import { type Clip, FRAME_BYTES, FRAME_MS, readSequence, type SoundName } from './frames';
import type { VirtualFile } from './ranges';
import type { EpisodeSound } from './url';

const FADE = 120;

const music = (sound: SoundName, rounds: number): Clip => ({
  sound,
  frames: rounds * 1000,
  fadeFrames: FADE,
});

const talk: Clip = { sound: 'talk', frames: 2001 };
const news: Clip = { sound: 'news', frames: 1001 };

const songs: SoundName[] = ['lagoon', 'velvet', 'sunday', 'aria', 'caravan', 'neon'];

/** The id selects the music, so that episodes of the same kind differ. */
const sequenceOf = (sound: EpisodeSound, id: string): Clip[] => {
  const first = sumOf(id) % songs.length;
  const song = (offset: number) => songs[(first + offset) % songs.length] ?? 'drift';
  if (sound === 'music') return [0, 1, 2, 3].map((offset) => music(song(offset), 7));
  if (sound === 'nature') return [music('drift', 6), music('caravan', 3)];
  if (sound === 'news') return [news, music('drift', 1)];
  return [talk, music(song(0), 1), talk, music(song(1), 1)];
};

/** An episode of any length, assembled from short sounds instead of a large file. */
export const createEpisode = (
  sound: EpisodeSound,
  seconds: number,
  id: string,
  size = Math.ceil((seconds * 1000) / FRAME_MS) * FRAME_BYTES,
): VirtualFile => {
  const clips = sequenceOf(sound, id);
  return {
    size,
    type: 'audio/mpeg',
    read: (from, to) => {
      const first = Math.floor(from / FRAME_BYTES);
      const frames = readSequence(clips, first, Math.ceil(to / FRAME_BYTES) - first);
      // For bytes 500 to 1000, frames 2 to 4 are read, which begin at byte 480; their bytes 20 to
      // 520 are returned.
      return frames.subarray(from - first * FRAME_BYTES, to - first * FRAME_BYTES);
    },
  };
};
