/*
 * Checks one file that mixes Windows line ends, a note, a cue number, both ways to write times,
 * markup and escaped characters.
 */
import { parseSubtitles } from './vtt';

test('phones show a subtitle’s words without their markup', () => {
  const file = [
    'WEBVTT\n\nNOTE Untertitel der Redaktion',
    '1\n00:01.500 --> 00:04.000 line:80%\n<c.yellow>Kunst &amp; Kultur</c>\nam Abend',
    '01:00:00,000 --> 01:00:02,000\n3 &lt; 4',
  ].join('\r\n\r\n');
  expect(parseSubtitles(file)).toEqual([
    { start: 1.5, end: 4, text: 'Kunst & Kultur\nam Abend' },
    { start: 3600, end: 3602, text: '3 < 4' },
  ]);
});
