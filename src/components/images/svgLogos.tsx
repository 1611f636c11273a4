import { type ComponentProps } from 'react';
import marks from '@/assets/logos/marks.json';
import { station } from '@/config/buildConstants';
import { Path, Svg } from '@/platform/svg';

type Mark = {
  width?: number;
  height?: number;
  viewBox?: string;
  /** The area that the drawing really fills: left, top, width, height. */
  box: number[];
  paths: { d: string; fill: string }[];
};

const makeLogo = ({ paths, box: _box, ...size }: Mark) => {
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

const logos = new Map(
  Object.entries<Mark>(marks).map(([station, mark]) => [station, makeLogo(mark)]),
);

/** The station's logo as a still vector drawing. */
export const getSVGLogo = (themeKey: string) => logos.get(themeKey) ?? VivantoLogo;

/** The same width as in the phone's launch picture, which the splash replaces. */
const LAUNCH_WIDTH = 176;

/**
 * The logo of the build's station, as in the launch picture and on the page before the app loads.
 */
export const LaunchLogo = () => {
  const { box, paths }: Mark = marks[station];
  const [, , width = 1, height = 1] = box;
  return (
    <Svg width={LAUNCH_WIDTH} height={(LAUNCH_WIDTH / width) * height} viewBox={box.join(' ')}>
      {paths.map(({ d, fill }) => (
        <Path key={d} d={d} fill={fill} />
      ))}
    </Svg>
  );
};
