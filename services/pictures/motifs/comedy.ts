/*
 * Draws a round cartoon face in front of a wheel of faint rays, with one random value for its gaze
 * and another for eyebrows or a hat.
 */
import { type Motif, area, circle, oval, repeat, stroke, turn } from '../canvas';

export const comedy: Motif = ({ x, y, colours, random }) => {
  // Both eyes share this offset of -12 to 12, so they look the same way.
  const look = random() * 24 - 12;
  const eye = (at: number) =>
    circle(at, y - 120, 78, colours.light) +
    circle(at + look, y - 108, 36, colours.dark) +
    circle(at + look + 12, y - 122, 11, colours.light);
  // Twelve rays at steps of 30 degrees close the circle. They come first so the face covers their
  // meeting point.
  return (
    repeat(12, (i) =>
      turn(
        i * 30 + 8,
        x,
        y,
        area(`M${x - 44} ${y - 900} h88 L${x} ${y} Z`, colours.light, 'opacity=".14"'),
      ),
    ) +
    circle(x, y, 360, colours.warm) +
    eye(x - 125) +
    eye(x + 125) +
    area(`M${x - 215} ${y + 55} H${x + 215} A215 215 0 0 1 ${x - 215} ${y + 55} Z`, colours.dark) +
    area(`M${x - 150} ${y + 55} h300 v26 q0 26 -26 26 h-248 q-26 0 -26 -26 Z`, colours.light) +
    oval(x, y + 222, 112, 48, colours.accent) +
    (random() > 0.5
      ? stroke(
          `M${x - 205} ${y - 232} q80 -56 150 -8 M${x + 55} ${y - 240} q72 -48 150 8`,
          colours.dark,
          24,
        )
      : area(
          `M${x - 240} ${y - 290} Q${x} ${y - 430} ${x + 240} ${y - 290} L${x + 60} ${y - 590} Z`,
          colours.accent,
        ) + circle(x + 60, y - 590, 44, colours.light))
  );
};
