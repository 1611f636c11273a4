/*
 * Draws small signs as SVG markup: a shield with a random division, a text label in a ring and a
 * calendar page. The label and page builders take their text first and return a motif, so the
 * canvas arrives later. Positions are offsets from the point x, y, and later shapes cover earlier
 * ones.
 */
import { type Motif, area, box, circle, pick, repeat, ring, turn } from '../canvas';

/** The emblem of an invented club. */
export const emblem: Motif = ({ x, y, colours, random }) => {
  const shield = `M${x - 330} ${y - 390} H${x + 330} V${y + 40} Q${x + 330} ${y + 320} ${x} ${y + 440} Q${x - 330} ${y + 320} ${x - 330} ${y + 40} Z`;
  // The candidates run past the shield's outline, and the clip path below cuts them to it. The
  // stripes start at x - 270, x - 50 and x + 170.
  const split = pick(random, [
    box(x, y - 390, 330, 900, colours.accent),
    repeat(3, (i) => box(x - 270 + i * 220, y - 390, 110, 900, colours.accent)),
    area(
      `M${x - 330} ${y + 200} L${x + 330} ${y - 300} V${y + 60} L${x - 330} ${y + 500} Z`,
      colours.accent,
    ),
    box(x - 330, y - 130, 660, 200, colours.accent),
  ]);
  // Scaling by 1.14 alone would move the centre; the x * -0.14 and y * -0.14 terms hold it, and
  // -28 lifts it. With y = 500 the outline runs from about 27 to 974.
  return (
    // Enlarged, because emblems are shown very small.
    `<g transform="matrix(1.14 0 0 1.14 ${x * -0.14} ${y * -0.14 - 28})"><clipPath id="c"><path d="${shield}"/></clipPath><g clip-path="url(#c)">${area(shield, colours.dark)}${split}</g>` +
    area(shield, 'none', `stroke="${colours.warm}" stroke-width="34"`) +
    circle(x, y - 10, 118, colours.light) +
    ring(x, y - 10, 118, colours.dark, 15) +
    circle(x, y - 10, 42, colours.dark) +
    '</g>'
  );
};

/** Letters in a ring, for very small pictures; the ring stays whole in the player's wide frame. */
export const badge =
  (label: string): Motif =>
  ({ x, y, colours }) =>
    box(0, 0, 1000, 1000, colours.dark) +
    ring(x, y, 366, colours.accent, 48) +
    `<text x="${x}" y="${y}" dy=".36em" text-anchor="middle" font-family="system-ui,Helvetica,Arial,sans-serif" font-weight="800" font-size="${label.length > 1 ? 370 : 500}" fill="${colours.light}">${escapeText(label)}</text>`;

/** A calendar page with the number of the day. */
export const leaf =
  (day: string): Motif =>
  ({ x, y, colours, random }) => {
    // One or two digits pass, so '07' becomes 7; anything else gives 365, which also takes the
    // smaller font.
    const text = /^\d{1,2}$/.test(day) ? String(Number(day)) : '365';
    // Sheets turn about a point near their top edge, so they fan out at the bottom. The back ones
    // tilt by -9 to -4 and 3 to 10 degrees.
    const page = (tilt: number, colour: string) =>
      turn(tilt, x, y - 300, box(x - 290, y - 330, 580, 690, colour, 22));
    return (
      page(-9 + random() * 5, colours.dark) +
      page(3 + random() * 7, colours.warm) +
      page(0, colours.light) +
      area(
        `M${x - 290} ${y - 165} V${y - 308} q0 -22 22 -22 h536 q22 0 22 22 V${y - 165} Z`,
        colours.accent,
      ) +
      repeat(4, (i) => box(x - 212 + i * 130, y - 385, 34, 130, colours.dark, 17)) +
      `<text x="${x}" y="${y + 100}" dy=".36em" text-anchor="middle" font-family="system-ui,Helvetica,Arial,sans-serif" font-weight="800" font-size="${text.length > 2 ? 250 : 360}" fill="${colours.dark}">${text}</text>`
    );
  };

/**
 * Replaces markup signs by numeric references, so '<' becomes '&#60;'. Quotes stay, so the result
 * suits element text, not attribute values.
 */
const escapeText = (text: string): string =>
  text.replace(/[<&>]/g, (sign) => `&#${sign.charCodeAt(0)};`);
