/*
 * Returns SVG markup for a microphone, a table radio or a pair of headphones, all placed around
 * the canvas's x and y. Only the radio has a random part, its dial pointer. Details are joined
 * after the bodies they lie on, so the order of the terms matters.
 */
import { type Motif, area, box, circle, pick, repeat, ring, stroke } from '../canvas';

/**
 * The rings fade from 0.50 to 0.17 as they grow. The coloured lower part ends in an arc of radius
 * 125 at y + 100, which matches the rounded end of the body.
 */
const microphone: Motif = ({ x, y, colours }) =>
  repeat(4, (i) =>
    ring(x, y - 90, 250 + i * 85, colours.light, 9, `opacity="${(0.5 - i * 0.11).toFixed(2)}"`),
  ) +
  stroke(`M${x - 190} ${y - 60} v40 a190 190 0 0 0 380 0 v-40`, colours.light, 26) +
  stroke(`M${x} ${y + 170} v170 M${x - 120} ${y + 346} h240`, colours.light, 28) +
  box(x - 125, y - 330, 250, 430, colours.dark, 125) +
  area(`M${x - 125} ${y - 90} v65 a125 125 0 0 0 250 0 v-65 Z`, colours.accent) +
  repeat(4, (i) => box(x - 82, y - 252 + i * 42, 164, 14, colours.light, 7, 'opacity=".55"')) +
  box(x - 125, y - 98, 250, 20, colours.warm);

/**
 * The aerial comes first so that the case covers its foot. The shadow is the case's own box moved
 * down by 26, so both need the same measurements. The pointer starts between x + 80 and x + 260,
 * which keeps it inside the dial window from x + 50 to x + 300.
 */
const receiver: Motif = ({ x, y, colours, random }) =>
  stroke(`M${x + 210} ${y - 170} L${x + 370} ${y - 440}`, colours.light, 13) +
  circle(x + 370, y - 440, 20, colours.accent) +
  box(x - 390, y - 170, 780, 480, colours.dark, 70, 'opacity=".3" transform="translate(0 26)"') +
  box(x - 390, y - 170, 780, 480, colours.warm, 70) +
  box(x - 350, y - 130, 700, 400, colours.light, 46) +
  circle(x - 150, y + 70, 150, colours.dark) +
  repeat(4, (i) => ring(x - 150, y + 70, 32 + i * 30, colours.mid, 8)) +
  box(x + 50, y - 80, 250, 100, colours.dark, 18) +
  repeat(8, (i) => box(x + 76 + i * 27, y - 58, 5, i % 2 ? 24 : 40, colours.light, 2)) +
  box(x + 80 + random() * 180, y - 68, 9, 76, colours.accent, 3) +
  circle(x + 110, y + 145, 52, colours.accent) +
  circle(x + 240, y + 145, 52, colours.mid) +
  stroke(`M${x + 110} ${y + 145} l22 -32 M${x + 240} ${y + 145} l-32 -18`, colours.light, 11) +
  box(x - 290, y + 305, 90, 32, colours.dark, 12) +
  box(x + 200, y + 305, 90, 32, colours.dark, 12);

/**
 * The dark pads come after the coloured cups and cover their inner edges.
 */
const headphones: Motif = ({ x, y, colours }) =>
  circle(x, y, 395, colours.warm, 'opacity=".95"') +
  stroke(`M${x - 250} ${y + 60} v-40 a250 250 0 0 1 500 0 v40`, colours.dark, 48) +
  box(x - 320, y + 10, 130, 260, colours.accent, 60) +
  box(x + 190, y + 10, 130, 260, colours.accent, 60) +
  box(x - 232, y - 10, 62, 300, colours.dark, 31) +
  box(x + 170, y - 10, 62, 300, colours.dark, 31) +
  repeat(5, (i) => {
    const size = [60, 120, 175, 105, 55][i] ?? 60;
    // Subtracting half the size centres each bar on y + 130, so bars of different heights share
    // one middle line.
    return box(x - 104 + i * 46, y + 130 - size / 2, 22, size, colours.light, 11);
  });

export const radio: Motif = (canvas) =>
  pick(canvas.random, [microphone, receiver, headphones])(canvas);
