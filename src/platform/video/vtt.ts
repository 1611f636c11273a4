/*
 * Turns the text of a WebVTT file into cues with times in seconds; a block without two readable
 * times or without text is dropped.
 */
import { decodeCharacters } from '@radio/toolkit';

export interface SubtitleCue {
  start: number;
  end: number;
  text: string;
}

/**
 * The hours are optional, and a comma is accepted: "00:01.500" gives 1.5, "01:00:00,000" gives
 * 3600.
 */
const TIME = /(?:(\d+):)?(\d{1,2}):(\d{2})[.,](\d{3})/;

const seconds = (text: string): number | null => {
  const [, hours = '0', minutes, whole, thousandths] = TIME.exec(text) ?? [];
  return minutes === undefined
    ? null
    : Number(hours) * 3600 + Number(minutes) * 60 + Number(whole) + Number(thousandths) / 1000;
};

/** Reads only times and texts from a WebVTT file, and ignores positions and colours. */
export const parseSubtitles = (file: string): SubtitleCue[] =>
  file
    .replace(/\r\n?/g, '\n')
    .split(/\n{2,}/)
    .flatMap((block) => {
      const lines = block.split('\n');
      // Lines above the arrow, such as a cue number, are skipped. A note has no arrow, so its
      // times are null.
      const at = lines.findIndex((line) => line.includes('-->'));
      const [from = '', to = ''] = lines[at]?.split('-->') ?? [];
      const start = seconds(from);
      const end = seconds(to);
      const marked = lines.slice(at + 1).join('\n');
      const text = decodeCharacters(marked.replace(/<[^>]*>/g, '')).trim();
      return start === null || end === null || !text ? [] : [{ start, end, text }];
    });
