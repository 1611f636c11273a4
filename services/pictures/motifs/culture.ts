import { type Motif, area, box, circle, oval, pick, repeat, stroke } from '../canvas';

const curtain: Motif = ({ width, height, x, y, colours }) => {
  const fold = (left: number, way: number) =>
    repeat(5, (i) => {
      const from = left + way * i * 92;
      return area(
        `M${from} 0 h${way * 96} Q${from + way * 100} ${y + 60} ${from + way * (62 - i * 16)} ${height} h${-way * 96} Q${from + way * 14} ${y} ${from} 0 Z`,
        i % 2 ? colours.accent : colours.mid,
      );
    });
  return (
    area(
      `M${x - 70} 0 L${x + 70} 0 L${x + 330} ${y + 340} L${x - 330} ${y + 340} Z`,
      colours.light,
      'opacity=".28"',
    ) +
    box(0, y + 330, width, height, colours.dark) +
    oval(x, y + 345, 330, 62, colours.warm) +
    stroke(`M${x} ${y + 340} V${y + 30}`, colours.dark, 15) +
    stroke(`M${x - 80} ${y + 345} h160`, colours.dark, 15) +
    box(x - 34, y - 60, 68, 120, colours.dark, 34) +
    fold(x - 620, 1) +
    fold(x + 620, -1) +
    (width > 1300
      ? box(0, 0, x - 615, height, colours.mid) + box(x + 615, 0, width, height, colours.mid)
      : '') +
    repeat(Math.ceil(width / 160) + 1, (i) =>
      area(
        `M${i * 160 - 80} 0 h160 v50 a80 74 0 0 1 -160 0 Z`,
        i % 2 ? colours.accent : colours.mid,
      ),
    )
  );
};

const tiles: Motif = ({ x, y, colours, random }) => {
  const size = 250;
  const set = [colours.dark, colours.mid, colours.warm, colours.accent, colours.light];
  return repeat(56, (i) => {
    const left = x - size * 4 + (i % 8) * size;
    const top = y - size * 3.5 + Math.floor(i / 8) * size;
    const [ground, front] = [pick(random, set), pick(random, set)];
    const form = Math.floor(random() * 6);
    const half = size / 2;
    const drawn = [
      circle(left + half, top + half, half * 0.78, front),
      area(
        `M${left} ${top + size} A${size} ${size} 0 0 1 ${left + size} ${top} V${top + size} Z`,
        front,
      ),
      area(
        `M${left} ${top} A${half} ${half} 0 0 0 ${left + size} ${top} Z M${left} ${top + half} A${half} ${half} 0 0 0 ${left + size} ${top + half} Z`,
        front,
      ),
      area(`M${left} ${top} L${left + size} ${top + size} H${left} Z`, front),
      area(
        `M${left + half} ${top} Q${left + half} ${top + half} ${left + size} ${top + half} Q${left + half} ${top + half} ${left + half} ${top + size} Q${left + half} ${top + half} ${left} ${top + half} Q${left + half} ${top + half} ${left + half} ${top} Z`,
        front,
      ),
      repeat(4, (k) => box(left, top + k * (size / 4), size, size / 8, front)),
    ][form];
    return box(left, top, size + 1, size + 1, ground) + (drawn ?? '');
  });
};

export const culture: Motif = (canvas) => pick(canvas.random, [curtain, tiles])(canvas);
