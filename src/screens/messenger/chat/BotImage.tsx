/*
 * Draws a robot's face from vector shapes in two theme colours, or nothing for the themes in
 * `faceless`.
 */
import { Circle, Path, Svg } from '@/platform/svg';
import { type ThemeId } from '@/theme/types';
import { useTheme } from '@/theme/theme';

/**
 * The shapes use the 40 by 40 units of the `viewBox`, so another size here scales the drawing
 * without new coordinates.
 */
const SIZE = 40;

/** Stations without a bot of their own. */
const faceless: ThemeId[] = ['base', 'devazevu'];

/** The picture of the station's bot. */
export const BotImage = () => {
  const { id, colors } = useTheme();
  if (faceless.includes(id)) return null;
  // Disc, eyes and mouth share `ground`, which makes the face look cut out of the `ink` head.
  const { secondaryColor: ground, foregroundInvert: ink } = colors;
  return (
    <Svg width={SIZE} height={SIZE} viewBox="0 0 40 40">
      <Circle cx={20} cy={20} r={20} fill={ground} />
      <Path d="M24 13 29 6" stroke={ink} strokeWidth={2} strokeLinecap="round" />
      <Circle cx={29.5} cy={5.8} r={1.8} fill={ink} />
      <Path
        d="M12 13h16a4 4 0 0 1 4 4v10a4 4 0 0 1-4 4H12a4 4 0 0 1-4-4V17a4 4 0 0 1 4-4Z"
        fill={ink}
      />
      <Circle cx={15} cy={20} r={2} fill={ground} />
      <Circle cx={25} cy={20} r={2} fill={ground} />
      <Path
        d="M15 25.5c2.8 2.4 7.2 2.4 10 0"
        fill="none"
        stroke={ground}
        strokeWidth={2}
        strokeLinecap="round"
      />
    </Svg>
  );
};
