/*
 * Draws the two pictures for the empty rooms as vector shapes, coloured by usePaint. Both share
 * the same canvas, a faint accent circle as background and the same stroke style. Shapes are
 * painted in the order they are written, so moving one changes what it covers.
 */
import { usePaint } from '@/components/images/usePaint';
import { Circle, Path, Svg } from '@/platform/svg';

/**
 * Same size as the viewBox, so one unit in the paths is one unit of layout. The viewBox repeats
 * the numbers: changing only the constants scales the picture.
 */
const WIDTH = 200;
const HEIGHT = 160;

/**
 * Spread before any strokeWidth of its own, so that a thinner line can override the 7 with 5.
 */
const stroke = { fill: 'none', strokeWidth: 7, strokeLinecap: 'round' } as const;

/** Headphones with a bookmark between them. */
export const AudiosPicture = () => {
  const { line, accent, paper } = usePaint();
  return (
    <Svg width={WIDTH} height={HEIGHT} viewBox="0 0 200 160">
      <Circle cx={100} cy={82} r={74} fill={accent} opacity={0.18} />
      <Path d="M46 96 V82 a54 54 0 0 1 108 0 V96" stroke={line} {...stroke} />
      <Path
        d="M38 92 h12 a6 6 0 0 1 6 6 v26 a6 6 0 0 1 -6 6 h-4 a14 14 0 0 1 -14 -14 v-18 a6 6 0 0 1 6 -6z"
        fill={line}
      />
      <Path
        d="M162 92 h-12 a6 6 0 0 0 -6 6 v26 a6 6 0 0 0 6 6 h4 a14 14 0 0 0 14 -14 v-18 a6 6 0 0 0 -6 -6z"
        fill={line}
      />
      <Path
        d="M82 62 h36 a6 6 0 0 1 6 6 v62 l-24 -17 l-24 17 v-62 a6 6 0 0 1 6 -6z"
        fill={accent}
      />
      <Path d="M90 88 v6 M100 80 v22 M110 85 v12" stroke={paper} {...stroke} strokeWidth={5} />
    </Svg>
  );
};

/** A pile of programmes, the newest on top, with something new. */
export const ProgrammesPicture = () => {
  // Each card is wider and more opaque than the one behind it: 64, 80 and 100 units wide, at 0.35,
  // 0.65 and full opacity. The dot sits on the front card's upper right corner, where a paper
  // circle of radius 17 under the accent one of 13 leaves a ring of 4 units.
  const { line, accent, paper } = usePaint();
  return (
    <Svg width={WIDTH} height={HEIGHT} viewBox="0 0 200 160">
      <Circle cx={100} cy={82} r={74} fill={accent} opacity={0.18} />
      <Path
        d="M76 30 h48 a8 8 0 0 1 8 8 v20 h-64 v-20 a8 8 0 0 1 8 -8z"
        fill={line}
        opacity={0.35}
      />
      <Path
        d="M68 42 h64 a8 8 0 0 1 8 8 v20 h-80 v-20 a8 8 0 0 1 8 -8z"
        fill={line}
        opacity={0.65}
      />
      <Path
        d="M60 56 h80 a10 10 0 0 1 10 10 v58 a10 10 0 0 1 -10 10 h-80 a10 10 0 0 1 -10 -10 v-58 a10 10 0 0 1 10 -10z"
        fill={line}
      />
      <Path d="M91 80 a9 9 0 0 1 18 0 v12 a9 9 0 0 1 -18 0z" fill={paper} />
      <Path
        d="M82 92 a18 18 0 0 0 36 0 M100 110 v9 M90 120 h20"
        stroke={paper}
        {...stroke}
        strokeWidth={5}
      />
      <Circle cx={150} cy={58} r={17} fill={paper} />
      <Circle cx={150} cy={58} r={13} fill={accent} />
    </Svg>
  );
};
