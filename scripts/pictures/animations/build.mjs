/**
 * Creates the stations' opening animations: `node scripts/pictures/animations/build.mjs`. Run it
 * after a change of a station's logo. `strip.mjs` shows the animations frame by frame.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { file } from './format.mjs';
import { drawNumbered } from './numbered.mjs';
import { drawSeasonal } from './seasonal.mjs';
import { drawVivanto, drawVivantoEarlier } from './vivanto.mjs';

const assets = new URL('../../../src/assets/', import.meta.url);
const marks = JSON.parse(readFileSync(new URL('logos/marks.json', assets), 'utf8'));

const animations = {
  vivanto: drawVivanto(marks.vivanto),
  'vivanto-earlier': drawVivantoEarlier(marks.vivanto),
  qrx2: drawNumbered('qrx2', marks.qrx2),
  'qrx2-christmas': drawSeasonal(marks.qrx2),
  qrx3: drawNumbered('qrx3', marks.qrx3),
  qrx4: drawNumbered('qrx4', marks.qrx4),
  qrx5: drawNumbered('qrx5', marks.qrx5),
};

for (const [name, layers] of Object.entries(animations)) {
  const text = JSON.stringify(file(name, layers));
  writeFileSync(new URL(`animations/${name}.json`, assets), text);
  console.log(`${name}: ${text.length} bytes`);
}
