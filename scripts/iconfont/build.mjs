/**
 * Builds the icon font from the drawings in `svg`: `node scripts/iconfont/build.mjs`. Each file
 * contains one icon, has its name, and is drawn as one filled outline in a box of 1000 units.
 */
import { readFileSync, readdirSync, writeFileSync } from 'node:fs';
import { format, resolveConfig } from 'prettier';
import subsetFont from 'subset-font';
import svg2ttf from 'svg2ttf';
import svgpath from 'svgpath';

const family = 'qrx_aktuell_hoerfunk-app_iconfont';
const ascent = 850;
const size = 1000;
const firstCode = 0xe800;

const drawings = new URL('svg/', import.meta.url);
const assets = new URL('../../src/assets/fonts/', import.meta.url);
const glyphNames = new URL('../../src/theme/iconFontData.ts', import.meta.url);

const glyphs = readdirSync(drawings)
  .filter((file) => file.endsWith('.svg'))
  // Numbered icons come first, because the first code points are also used outside of the app.
  .sort((a, b) => Number(b.startsWith('a')) - Number(a.startsWith('a')) || (a < b ? -1 : 1))
  .map((file, index) => {
    const css = file.slice(0, -'.svg'.length).normalize('NFC');
    const path = / d="([^"]+)"/.exec(readFileSync(new URL(file, drawings), 'utf8'))?.[1];
    if (!path) {
      throw new Error(`${file} has no outline`);
    }
    return { css, code: firstCode + index, path };
  });

/** In drawings, y goes down from the top edge; in fonts, it goes up from the baseline. */
const toFontOutline = (path) => svgpath(path).scale(1, -1).translate(0, ascent).round(0).toString();

const svgFont = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="${family}" horiz-adv-x="${size}">
<font-face font-family="${family}" units-per-em="${size}" ascent="${ascent}" descent="${ascent - size}"/>
<missing-glyph horiz-adv-x="${size}"/>
${glyphs
  .map(
    ({ css, code, path }) =>
      `<glyph glyph-name="${css}" unicode="&#${code};" horiz-adv-x="${size}" d="${toFontOutline(path)}"/>`,
  )
  .join('\n')}
</font></defs></svg>`;

// With a fixed time, the same drawings always produce the same file.
const ttf = Buffer.from(
  svg2ttf(svgFont, { ts: 0, description: 'Icons of the station apps' }).buffer,
);
const characters = glyphs.map(({ code }) => String.fromCodePoint(code)).join('');
const woff2 = await subsetFont(ttf, characters, { targetFormat: 'woff2' });

const table = `/** The glyphs in the order of their code points. */
const names = ${JSON.stringify(glyphs.map(({ css }) => css))};

/** The icon font, as scripts/iconfont/build.mjs made it from the drawings beside it. */
export const IconFontData = {
  name: '${family}',
  units_per_em: ${size},
  ascent: ${ascent},
  glyphs: names.map((css, index) => ({ css, code: ${firstCode} + index })),
};
`;
const style = { ...(await resolveConfig(glyphNames)), parser: 'typescript' };

writeFileSync(new URL('iconfont.ttf', assets), ttf);
writeFileSync(new URL('iconfont.woff2', assets), woff2);
writeFileSync(glyphNames, await format(table, style));

console.log(`${glyphs.length} glyphs, ${ttf.length} bytes for phones, ${woff2.length} for the web`);
