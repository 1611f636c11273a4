/** Embedded parts of other websites, as editors paste them into a text. */

const TEXT = '#26313a';

/**
 * Text colour, background and the contrast between them. The ratio is typed in by hand and shown
 * as it stands, so it must be changed together with a colour.
 */
const colours = [
  ['#26313a', '#ffffff', '13,4 : 1'],
  ['#ffffff', '#00695c', '6,6 : 1'],
  ['#ffffff', '#9c2a3c', '7,6 : 1'],
] as const;

/**
 * Each row is painted in the very colours that it describes, with the styles inline, so the table
 * needs no style sheet from the page around it.
 */
export const contrastTable =
  '<table style="width:100%;border-collapse:collapse"><caption style="padding:10px;text-align:left">' +
  'Kontraste unserer Farben</caption>' +
  colours
    .map(
      ([text, ground, contrast]) =>
        `<tr><td style="padding:10px;color:${text};background:${ground}">Radio hören</td>` +
        `<td style="padding:10px;text-align:right">${contrast}</td></tr>`,
    )
    .join('') +
  '</table>';

/**
 * Name, share in per cent and colour of the bar; the shares add up to 100. The chart has room for
 * four columns of 90 units: a fifth bar would end at 496, beyond the width of 470. Bars grow by
 * 3.6 units per cent from the base line at 180, so 34 % is 122.4 high and starts at 57.6. A share
 * of 40 would push its label up to the line of the heading.
 */
const parties = [
  ['Kanalpartei', 34, '#00695c'],
  ['Hafenliste', 27, '#9c2a3c'],
  ['Deichbund', 21, '#b8860b'],
  ['Freie Ufer', 18, '#4a5a8a'],
] as const;

/**
 * This content has its own margins, so the app shows it at the full width of the page. iPhones make
 * it even wider than that, but no higher.
 */
export const electionMonitor =
  '<div id="monitor_embed"><svg viewBox="0 0 470 219" style="display:block;width:100%;max-height:100vh" role="img" ' +
  `aria-label="Stimmen bei der Wahl in Lindenau"><text x="60" y="30" font-size="17" font-weight="700" fill="${TEXT}">` +
  'Wahl in Lindenau</text>' +
  parties
    .map(
      ([name, share, colour], index) =>
        `<rect x="${60 + index * 90}" y="${180 - share * 3.6}" width="76" height="${share * 3.6}" fill="${colour}"/>` +
        `<text x="${98 + index * 90}" y="${174 - share * 3.6}" text-anchor="middle" font-size="14" fill="${TEXT}">${share} %</text>` +
        `<text x="${98 + index * 90}" y="200" text-anchor="middle" font-size="13" fill="${TEXT}">${name}</text>`,
    )
    .join('') +
  '</svg></div>';

/**
 * Name, colour, corners of the area, then the centre of the label. Neighbours repeat the corners
 * of their common border, such as 180,10 and 210,130, so moving one of them in a single district
 * tears a gap into the map.
 */
const districts = [
  ['Lindenau', '#00695c', '20,20 180,10 210,130 90,170 10,110', 105, 90],
  ['Marienau', '#9c2a3c', '180,10 370,30 360,150 210,130', 285, 85],
  ['Uferland', '#b8860b', '90,170 210,130 360,150 330,300 130,290', 225, 225],
] as const;

/**
 * The corners are used unscaled, so they have to stay within the view box of 390 by 319.
 */
export const districtMap =
  '<div class="karte_embed"><svg viewBox="0 0 390 319" style="display:block;width:100%" role="img" ' +
  'aria-label="Karte der Wahlkreise">' +
  districts
    .map(
      ([name, colour, points, x, y]) =>
        `<polygon points="${points}" fill="${colour}" stroke="#fff" stroke-width="3"/>` +
        `<text x="${x}" y="${y}" text-anchor="middle" font-size="16" font-weight="700" fill="#fff">${name}</text>`,
    )
    .join('') +
  '</svg></div>';
