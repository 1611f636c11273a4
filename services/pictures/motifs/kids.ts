/*
 * Returns SVG markup for either a hot-air balloon among clouds or a stack of toy blocks, with
 * every position measured from the canvas's x and y.
 */
import { type Motif, area, box, circle, oval, pick, repeat, ring, stroke } from '../canvas';

/**
 * The clouds come first so that they stay behind the balloon. The two ovals share the circle's
 * vertical radius of 262 and narrow to 172 and 70, which makes them look like curved panels.
 */
const balloon: Motif = ({ x, y, colours, random }) =>
  repeat(5, () => {
    const [left, top] = [x - 640 + random() * 1150, y - 380 + random() * 820];
    return (
      circle(left, top, 46, colours.light, 'opacity=".5"') +
      circle(left + 58, top - 20, 64, colours.light, 'opacity=".5"') +
      circle(left + 122, top, 44, colours.light, 'opacity=".5"') +
      box(left, top, 122, 46, colours.light, 10, 'opacity=".5"')
    );
  }) +
  stroke(
    `M${x - 150} ${y + 95} L${x - 62} ${y + 262} M${x + 150} ${y + 95} L${x + 62} ${y + 262}`,
    colours.dark,
    8,
  ) +
  circle(x, y - 110, 262, colours.accent) +
  oval(x, y - 110, 172, 262, colours.warm) +
  oval(x, y - 110, 70, 262, colours.light) +
  area(`M${x - 200} ${y + 60} H${x + 200} L${x + 118} ${y + 148} H${x - 118} Z`, colours.accent) +
  box(x - 72, y + 252, 144, 108, colours.dark, 20) +
  box(x - 72, y + 280, 144, 14, colours.warm);

/**
 * Blocks are 220 wide and placed 224 apart, which leaves gaps of 4. The lower row ends at y + 340,
 * exactly where the ground starts, so moving one means moving the other.
 */
const blocks: Motif = ({ width, height, x, y, colours }) =>
  circle(x + 260, y - 300, 105, colours.warm) +
  box(0, y + 340, width, height, colours.dark) +
  box(x - 320, y + 120, 220, 220, colours.accent, 22) +
  circle(x - 210, y + 230, 62, colours.light) +
  box(x - 96, y + 120, 220, 220, colours.light, 22) +
  area(`M${x + 14} ${y + 165} l74 130 h-148 Z`, colours.accent) +
  box(x + 128, y + 120, 220, 220, colours.mid, 22) +
  box(x + 190, y + 182, 96, 96, colours.warm, 12) +
  box(x - 206, y - 104, 220, 220, colours.mid, 22) +
  ring(x - 96, y + 6, 56, colours.light, 25) +
  area(`M${x + 18} ${y + 116} v-110 a110 110 0 0 1 220 0 v110 Z`, colours.warm) +
  area(`M${x - 216} ${y - 108} L${x - 96} ${y - 300} L${x + 24} ${y - 108} Z`, colours.accent);

/**
 * The choice takes its number from the same source the motif then uses, so an added or moved
 * random call shifts the numbers that later steps get.
 */
export const kids: Motif = (canvas) => pick(canvas.random, [balloon, blocks])(canvas);
