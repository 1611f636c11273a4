import { type Motif, area, box, circle, pick, repeat, ring, stroke } from '../canvas';
import { hills } from './nature';

const road: Motif = (canvas) => {
  const { height, x, y, colours } = canvas;
  const level = y + 40;
  return (
    circle(x, level - 30, 200, colours.warm) +
    ring(x, level - 30, 250, colours.warm, 12, 'opacity=".5"') +
    hills(canvas, level + 40, 200, colours.mid) +
    hills(canvas, level + 130, 100, colours.accent) +
    area(
      `M${x - 22} ${level + 70} L${x + 22} ${level + 70} L${x + 330} ${height} L${x - 330} ${height} Z`,
      colours.dark,
    ) +
    repeat(5, (i) => {
      const top = level + 92 + i * i * 24 + i * 18;
      const half = 4 + i * 4;
      return area(
        `M${x - half} ${top} h${half * 2} l${half * 0.3} ${18 + i * 17} h${-half * 2.6} Z`,
        colours.light,
      );
    })
  );
};

const boat: Motif = ({ width, height, x, y, colours }) => {
  const wave = (top: number, shift: number, colour: string) => {
    let path = `M0 ${height} L0 ${top}`;
    for (let left = -shift; left < width + 200; left += 200)
      path += ` Q${left + 50} ${top - 45} ${left + 100} ${top} T${left + 200} ${top}`;
    return area(`${path} L${width} ${height} Z`, colour);
  };
  return (
    circle(x + 190, y - 200, 130, colours.warm) +
    wave(y + 150, 60, colours.mid) +
    area(`M${x - 14} ${y - 300} L${x - 14} ${y + 90} L${x - 230} ${y + 90} Z`, colours.light) +
    area(`M${x + 14} ${y - 230} L${x + 14} ${y + 90} L${x + 190} ${y + 90} Z`, colours.accent) +
    area(
      `M${x - 270} ${y + 112} L${x + 260} ${y + 112} L${x + 180} ${y + 230} L${x - 190} ${y + 230} Z`,
      colours.dark,
    ) +
    wave(y + 220, 0, colours.accent) +
    wave(y + 310, 110, colours.dark)
  );
};

const plane: Motif = ({ x, y, colours, random }) =>
  repeat(5, (i) => {
    const left = x - 520 + random() * 900;
    const top = y - 330 + i * 160;
    return box(left, top, 260 + random() * 160, 58, colours.light, 29, 'opacity=".22"');
  }) +
  stroke(
    `M${x - 560} ${y + 360} Q${x - 330} ${y + 390} ${x - 260} ${y + 210} T${x - 70} ${y + 95}`,
    colours.light,
    9,
    'stroke-dasharray="4 28"',
  ) +
  area(`M${x + 330} ${y - 290} L${x - 300} ${y - 40} L${x - 90} ${y + 60} Z`, colours.light) +
  area(`M${x + 330} ${y - 290} L${x - 90} ${y + 60} L${x - 40} ${y + 250} Z`, colours.accent) +
  area(`M${x + 330} ${y - 290} L${x + 50} ${y + 120} L${x + 190} ${y + 180} Z`, colours.warm) +
  area(`M${x - 40} ${y + 250} L${x + 50} ${y + 120} L${x - 52} ${y + 78} Z`, colours.dark);

export const travel: Motif = (canvas) => pick(canvas.random, [road, boat, plane])(canvas);
