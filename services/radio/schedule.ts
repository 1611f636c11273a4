/*
 * Invents an endless radio programme by calculation instead of storing it. Each clock hour of a
 * stream is planned once as a row of clips with its songs, and audio and song queries both read
 * that plan, so they agree with each other. Times are milliseconds since 1970, while lengths
 * inside a plan are counted in frames from the start of the hour.
 */
import { channelSongs } from '../data/radio/channelSongs';
import { type Song, songsByStation } from '../data/radio/songs';
import { findStream } from '../data/streams';
import { sumOf } from '../data/sumOf';
import { type Clip, countFrames, FRAME_MS, readSequence, type SoundName } from '../media/frames';

const HOUR = 3_600_000;
const HOUR_FRAMES = HOUR / FRAME_MS;
/** Frames after which each piece of music repeats. */
const LOOP = 1000;

export interface PlayedSong extends Song {
  takeId: string;
  start: number;
  end: number;
}

interface Hour {
  clips: Clip[];
  songs: PlayedSong[];
}

/** "music": mostly songs; "talk": mostly speech; "nonstop": without news and jingles. */
type Style = 'music' | 'talk' | 'nonstop';

/**
 * An unknown stream is treated like one without a guide.
 */
const styleOf = (station: string, key: string): Style => {
  const stream = findStream(station, key);
  if (!stream?.hasGuide) return 'nonstop';
  return stream.sound === 'music' ? 'music' : 'talk';
};

/**
 * Uses nothing but its arguments and fixed data, so an hour can be planned again with the same
 * result.
 */
const planHour = (station: string, key: string, hour: number): Hour => {
  const style = styleOf(station, key);
  const own = channelSongs[station]?.[key];
  const catalogue: readonly Song[] = own ?? songsByStation[station] ?? [];
  const clips: Clip[] = [];
  const songs: PlayedSong[] = [];
  let frames = 0;
  const add = (clip: Clip) => {
    clips.push(clip);
    frames += clip.frames;
  };
  const say = (sound: SoundName) => add({ sound, frames: countFrames(sound) });
  // Regional streams play the same songs as the station, at the same time.
  const first = sumOf(station + (own ? key : 'main')) + hour * 17;
  const addSong = () => {
    const index = songs.length;
    const song = catalogue[(first + index) % catalogue.length];
    // An empty catalogue gives no song, so one sound fills the rest of the hour and ends the loop
    // below.
    if (!song) return add({ sound: 'drift', frames: HOUR_FRAMES - frames });
    // Between 8 and 11 whole loops of the music.
    const wanted = (8 + ((first + index * 3) % 4)) * LOOP;
    const left = HOUR_FRAMES - frames;
    // A song that would leave less than 7 loops is stretched to the end of the hour: with 14,000
    // frames left and 8,000 wanted, it gets all 14,000. Twice the wanted length is always enough
    // for this, so the hour is filled exactly.
    const length = left < wanted + 7 * LOOP ? Math.min(left, wanted * 2) : wanted;
    const start = hour * HOUR + frames * FRAME_MS;
    songs.push({
      ...song,
      takeId: `${station}-${key}-${hour}-${index}`,
      start,
      end: start + length * FRAME_MS,
    });
    add({ sound: song.sound, frames: length, fadeFrames: 170 });
  };

  if (style !== 'nonstop') {
    say('news');
    say(`id-${station}`);
  }
  while (frames < HOUR_FRAMES) {
    addSong();
    const left = HOUR_FRAMES - frames;
    // Speech needs more than 12 loops of space, so that a song can still follow it.
    if (style === 'talk' && left > 12 * LOOP) say('talk');
    else if (style === 'music' && left > 12 * LOOP) {
      // In music streams, speech follows every fourth song and the station's jingle the others.
      say(songs.length % 4 === 0 ? 'talk' : `id-${station}`);
    }
  }
  return { clips, songs };
};

const hours = new Map<string, Hour>();

const hourOf = (station: string, key: string, hour: number): Hour => {
  const name = `${station}/${key}/${hour}`;
  const known = hours.get(name);
  if (known) return known;
  const planned = planHour(station, key, hour);
  // Emptied before the new plan is stored. Dropped plans are simply calculated again.
  if (hours.size > 2000) hours.clear();
  hours.set(name, planned);
  return planned;
};

/** The audio of a stream from a given time; the same time always gives the same audio. */
export const readStream = (station: string, key: string, from: number, frames: number): Buffer => {
  const parts: Buffer[] = [];
  // Counts frames since 1970, so the hour and the place within it follow by division.
  let place = Math.floor(from / FRAME_MS);
  let left = frames;
  while (left > 0) {
    const hour = Math.floor(place / HOUR_FRAMES);
    const offset = place - hour * HOUR_FRAMES;
    // A read stops at the end of the hour, and the next round continues with the next plan.
    const count = Math.min(left, HOUR_FRAMES - offset);
    parts.push(readSequence(hourOf(station, key, hour).clips, offset, count));
    place += count;
    left -= count;
  }
  return Buffer.concat(parts);
};

/**
 * Both limits are included, but a song that was already playing at the first one is not.
 */
export const songsBetween = (
  station: string,
  key: string,
  from: number,
  to: number,
): PlayedSong[] => {
  const songs: PlayedSong[] = [];
  for (let hour = Math.floor(from / HOUR); hour * HOUR <= to; hour += 1) {
    songs.push(...hourOf(station, key, hour).songs);
  }
  return songs.filter(({ start }) => start >= from && start <= to);
};

/**
 * Undefined during news, speech and jingles.
 */
export const songAt = (station: string, key: string, moment: number): PlayedSong | undefined =>
  hourOf(station, key, Math.floor(moment / HOUR)).songs.find(
    ({ start, end }) => start <= moment && moment < end,
  );

export const songOf = (takeId: string): PlayedSong | undefined => {
  // Only the key may contain hyphens, so "abc-main-480000-3" splits into station, key, hour and
  // index without doubt.
  const match = /^([a-z0-9]+)-([a-z-]+)-(\d{6,7})-\d+$/.exec(takeId);
  if (!match) return undefined;
  const [, station = '', key = '', hour] = match;
  // The hour is planned again if necessary; an index beyond its songs finds nothing.
  return hourOf(station, key, Number(hour)).songs.find((song) => song.takeId === takeId);
};
