/*
 * Draws two pictures from one shared magnifying glass. Each picture passes its own shapes as
 * children, which are painted last and so lie on top of the lens. They must use the glass's
 * coordinates, 200 by 160 units, and take their colour from usePaint as the glass does.
 */
import { type ReactNode } from 'react';
import { usePaint } from '@/components/images/usePaint';
import { Circle, Path, Svg } from '@/platform/svg';

const stroke = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A magnifying glass, with what it shows. */
const MagnifyingGlass = ({ children }: { children: ReactNode }) => {
  // The lens is a disc of radius 46 under one of radius 37, which leaves a rim 9 units wide.
  const { line, accent, paper } = usePaint();
  return (
    <Svg width="100%" height="100%" viewBox="0 0 200 160">
      <Circle cx={100} cy={80} r={74} fill={accent} opacity={0.18} />
      <Path d="M126 102 L156 132" stroke={line} strokeWidth={15} {...stroke} />
      <Circle cx={92} cy={70} r={46} fill={line} />
      <Circle cx={92} cy={70} r={37} fill={paper} />
      {children}
    </Svg>
  );
};

/** The glass has found a sound. */
export const SuggestionPicture = () => {
  const { accent } = usePaint();
  return (
    <MagnifyingGlass>
      <Path
        d="M68 64 v12 M80 54 v32 M92 46 v48 M104 56 v28 M116 65 v10"
        stroke={accent}
        strokeWidth={7}
        {...stroke}
      />
    </MagnifyingGlass>
  );
};

/** The glass over silence. */
export const NothingPicture = () => {
  const { accent } = usePaint();
  return (
    <MagnifyingGlass>
      <Path d="M68 86 q12 -10 24 0 t24 0" stroke={accent} strokeWidth={7} {...stroke} />
      <Circle cx={79} cy={62} r={5.5} fill={accent} />
      <Circle cx={105} cy={62} r={5.5} fill={accent} />
    </MagnifyingGlass>
  );
};
