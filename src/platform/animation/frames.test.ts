/*
 * Tests the frame calculation in two ways: with the real files in the assets folder, which must
 * stay small and come to rest, and with tiny hand-made layers whose matrices can be checked by
 * hand.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { drawFrame } from './frames';
import type { AnimationFile, Layer } from './types';

const folder = join(__dirname, '../../assets/animations');
const still = (k: number | number[]) => ({ a: 0 as const, k });

const makeLayer = (layer: Partial<Layer>): Layer => ({
  ind: 1,
  ks: {},
  shapes: [
    {
      ty: 'gr',
      it: [
        { ty: 'rc', p: still([0, 0]), s: still([10, 10]), r: still(0) },
        { ty: 'fl', c: still([1, 0, 0, 1]), o: still(100), r: 1 },
      ],
    },
  ],
  ...layer,
});

const makeFile = (layers: Layer[]): AnimationFile => ({
  v: '5.6.4',
  fr: 60,
  ip: 0,
  op: 10,
  w: 100,
  h: 100,
  layers,
});

test.each(readdirSync(folder))('%s is small, and rests before it ends', (name) => {
  const text = readFileSync(join(folder, name), 'utf8');
  const file = JSON.parse(text) as AnimationFile;
  expect(text.length).toBeLessThan(40_000);
  expect(file).toMatchObject({ v: '5.6.4', fr: 60, ip: 0, w: 1125, h: 2436 });
  expect(file.op).toBe(name === 'qrx2-christmas.json' ? 100 : 75);
  // Nothing may move during the last three frames.
  expect(drawFrame(file, file.op - 3)).toEqual(drawFrame(file, file.op));
});

test('layers move with the one that carries them, and hide behind their matte', () => {
  const way = [
    { t: 0, s: [0, 0] },
    { t: 10, s: [40, 20] },
  ];
  const carrier = makeLayer({ ks: { p: { a: 1, k: way }, s: still([200, 200]) } });
  const matte = makeLayer({ ind: 2, parent: 1, td: 1, ks: { p: still([5, 0]) } });
  const covered = makeLayer({ ind: 3, tt: 2 });
  // Frame 5 is halfway, so the carrier has moved by [20, 10]. The matte's own offset of 5 is
  // doubled by the carrier's scale: 20 + 2 * 5 = 30. The matte itself is not among the drawn
  // layers.
  const [bottom, top, ...others] = drawFrame(makeFile([carrier, matte, covered]), 5);
  expect(others).toEqual([]);
  expect(top?.shapes[0]).toMatchObject({ fill: 'rgb(255,0,0)', matrix: [2, 0, 0, 2, 20, 10] });
  expect(bottom?.clip?.matrix).toEqual([2, 0, 0, 2, 30, 10]);
  expect(bottom?.shapes[0]?.matrix).toEqual([1, 0, 0, 1, 0, 0]);
});
