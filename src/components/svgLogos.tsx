/*
 * Builds one drawing component per mark from the path data in a JSON file and finds it by theme
 * key. This happens once at load, so a key gives the same component at every render and React
 * doesn't remount the drawing.
 */
import { type ComponentProps } from 'react';
import Svg, { Path } from 'react-native-svg';
import marks from '@/assets/logos/marks.json';

type Mark = {
  width?: number;
  height?: number;
  viewBox?: string;
  paths: { d: string; fill: string }[];
};

/**
 * The caller's props come after the mark's own size and so override it. Each path's `d` is also
 * its key, so it must be unique within a mark.
 */
const makeLogo = ({ paths, ...size }: Mark) => {
  const SvgComponent = (props: ComponentProps<typeof Svg>) => (
    <Svg {...size} {...props}>
      {paths.map(({ d, fill }) => (
        <Path key={d} d={d} fill={fill} />
      ))}
    </Svg>
  );
  return SvgComponent;
};

const VivantoLogo = makeLogo(marks.vivanto);

const logos = new Map([
  ['vivanto', VivantoLogo],
  ['qrx2', makeLogo(marks.qrx2)],
  ['qrx3', makeLogo(marks.qrx3)],
  ['qrx4', makeLogo(marks.qrx4)],
  ['qrx5', makeLogo(marks.qrx5)],
  ['orbela', makeLogo(marks.orbela)],
]);

/** The station's mark as a still vector drawing. */
export const getSVGLogo = (themeKey: string) => logos.get(themeKey) ?? VivantoLogo;
