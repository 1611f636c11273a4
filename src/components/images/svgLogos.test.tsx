/*
 * Compares the logo components by identity, so stations that end up sharing one component make the
 * set smaller.
 */
import stations from '../../../stations.json';
import { getSVGLogo } from './svgLogos';

test('no station shows the mark of another', () => {
  const marks = Object.keys(stations).map(getSVGLogo);
  expect(new Set(marks).size).toBe(marks.length);
});
