/*
 * Returns SVG markup for a lighthouse on a rock above the sea, with a beam of light, waves and
 * gulls. Random numbers set the tower's side, size, stripes and colours first, and the shapes are
 * then derived from them. The tower's outline comes from one function of height, which walls and
 * stripes share, so the stripes always meet its edges.
 */
import { type Motif, area, box, circle, pick, repeat, stroke } from '../canvas';

/** Lighthouses that differ in stripes, height and weather. */
export const sea: Motif = ({ width, height, x, y, colours, random }) => {
  // The tower moves to one side, while the beam and the gulls use the opposite sign and fill the
  // wider space on the other.
  const way = random() > 0.5 ? 1 : -1;
  const tall = 380 + random() * 170;
  const half = 74 + random() * 36;
  const stripes = 2 + Math.floor(random() * 3);
  const middle = x + way * (40 + random() * 130);
  const foot = y + 260;
  const top = foot - tall;
  const [wall, band] = pick(random, [
    [colours.light, colours.accent],
    [colours.light, colours.dark],
    [colours.warm, colours.dark],
  ] as const);
  // Gives half the tower's width at a height: 62 percent of half at the top, all of it at the
  // foot. With half = 100 the middle gives 81.
  const widthAt = (level: number) => half * (0.62 + 0.38 * ((level - top) / tall));
  const piece = (from: number, to: number, colour: string) =>
    area(
      `M${middle - widthAt(from)} ${from} H${middle + widthAt(from)} L${middle + widthAt(to)} ${to} H${middle - widthAt(to)} Z`,
      colour,
    );
  // Stripes alternate with plain wall, and one more plain part than stripes leaves wall at both
  // ends. Two stripes on a tower of 500 make steps of 100, with bands from 100 to 200 and 300 to
  // 400 below the top.
  const step = tall / (stripes * 2 + 1);
  // The beam and glow lie behind the tower, and the sea comes after the rock to cover its base.
  // Odd rows of waves are shifted by 105, half their spacing, so that crests don't line up.
  return (
    area(
      `M${middle} ${top - 52} L${middle - way * 1500} ${top - 330} V${top + 170} Z`,
      colours.warm,
      'opacity=".32"',
    ) +
    circle(middle, top - 50, 96, colours.warm, 'opacity=".35"') +
    area(
      `M${middle - 420} ${foot + 120} Q${middle - 190} ${foot - 60} ${middle} ${foot - 30} T${middle + 420} ${foot + 120} Z`,
      colours.dark,
    ) +
    piece(top, foot, wall) +
    repeat(stripes, (i) => piece(top + step * (i * 2 + 1), top + step * (i * 2 + 2), band)) +
    box(middle - half * 0.9, top - 16, half * 1.8, 20, colours.dark, 6) +
    box(middle - half * 0.45, top - 92, half * 0.9, 76, colours.warm) +
    area(
      `M${middle - half * 0.62} ${top - 90} L${middle} ${top - 156} L${middle + half * 0.62} ${top - 90} Z`,
      band,
    ) +
    box(middle - 20, foot - 90, 40, 70, colours.dark, 20) +
    box(0, foot + 70, width, height, colours.mid) +
    repeat(4, (row) =>
      repeat(Math.ceil(width / 210) + 1, (i) =>
        stroke(
          `M${i * 210 - 120 + (row % 2) * 105} ${foot + 118 + row * 62} q45 -26 90 0`,
          colours.light,
          9,
          `opacity="${0.7 - row * 0.13}"`,
        ),
      ),
    ) +
    repeat(3, () => {
      const [left, level] = [x - way * (110 + random() * 330), y - 330 + random() * 220];
      return stroke(`M${left - 46} ${level} q24 -30 46 0 q22 -30 46 0`, colours.dark, 10);
    })
  );
};
