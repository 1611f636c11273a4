// Makes the short videos in ../films from the services' own pictures. Needs ffmpeg and Chromium:
//   node --import tsx services/media/make/films.mjs
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from 'playwright-core';
import pictures from '../../pictures/picture.ts';

/**
 * The number of scenes is built in below: the two crossfades name three pictures, and the music is
 * input 3 after them. Another scene needs changes there too.
 */
const scenes = ['orbela.city-film', 'orbela.travel-film-eins', 'orbela.nature-film'];
const SECONDS = 12;
const folder = fileURLToPath(new URL('../films/', import.meta.url));
const music = fileURLToPath(new URL('../sounds/lagoon.mp3', import.meta.url));
const scratch = mkdtempSync(join(tmpdir(), 'films-'));
mkdirSync(folder, { recursive: true });

const browser = await chromium.launch({
  executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium',
  args: ['--no-sandbox'],
});
const shapes = [
  ['16x9', 640, 360, 'TeaserAufmacher'],
  ['9x16', 360, 640, 'videoweb9x16l'],
];
for (const [name, width, height, variant] of shapes) {
  // The factor 4 makes the picture 2560 by 1440 pixels for a film of 640 by 360, so the zoom has
  // detail to spare.
  const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: 4 });
  const inputs = [];
  for (const scene of scenes) {
    const file = join(scratch, `${name}-${scene}.png`);
    await page.setContent(`<style>body{margin:0}svg{width:100vw;height:100vh}</style>${pictures.drawPicture(scene, variant)}`);
    await page.screenshot({ path: file });
    inputs.push('-i', file);
  }
  // One second longer than its share, because neighbours overlap while they fade: 12 / 3 + 1 = 5
  // seconds, with fades at 4 and 8. This gives 13 seconds of picture, which -t cuts to 12.
  const length = SECONDS / scenes.length + 1;
  // The zoom grows by 0.0012 a frame and reaches about 1.15 after 125 frames; x and y keep the
  // centre in place.
  const zoom = (i) =>
    `[${i}]zoompan=z='1+on*0.0012':x='iw/2-iw/zoom/2':y='ih/2-ih/zoom/2':d=${length * 25}:fps=25:s=${width}x${height},format=yuv420p[v${i}]`;
  const filters = [
    ...scenes.map((_, i) => zoom(i)),
    `[v0][v1]xfade=duration=1:offset=${length - 1}[a]`,
    `[a][v2]xfade=duration=1:offset=${length * 2 - 2}[v]`,
  ].join(';');
  const sound = ['-map', '[v]', '-map', '3:a', '-c:a', 'aac', '-b:a', '32k', '-ac', '1', '-af', `afade=out:st=${SECONDS - 2}:d=2`];
  // A keyframe comes at least every 50 frames, or two seconds. The live segments below depend on
  // it: with -c copy they can only be cut at keyframes.
  const video = ['-c:v', 'libx264', '-crf', '36', '-preset', 'veryslow', '-pix_fmt', 'yuv420p', '-profile:v', 'main', '-g', '50', '-movflags', '+faststart'];
  const output = ['-t', String(SECONDS), join(folder, `${name}.mp4`)];
  execFileSync('ffmpeg', ['-y', '-v', 'error', '-nostdin', ...inputs, '-i', music, '-filter_complex', filters, ...sound, ...video, ...output]);
}
await browser.close();
// The live video: segments of four seconds, which a playlist repeats endlessly.
const pieces = ['-f', 'hls', '-hls_time', '4', '-hls_list_size', '0'];
/**
 * The playlist goes to the scratch folder and is deleted with it; only the segments stay.
 */
const names = ['-hls_segment_filename', join(folder, 'live-%d.m2ts'), join(scratch, 'live.m3u8')];
execFileSync('ffmpeg', ['-y', '-v', 'error', '-nostdin', '-i', join(folder, '16x9.mp4'), '-c', 'copy', ...pieces, ...names]);
rmSync(scratch, { recursive: true });
