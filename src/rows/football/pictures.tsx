/*
 * Holds two pictures drawn as vector shapes, so they need no image files and stay sharp at any
 * size. Shapes are painted in the order they are written, later ones over earlier ones, so moving
 * a line can hide a part: the face has to follow the neck, and the ball has to follow its curves.
 */
import { Circle, Path, Svg } from '@/platform/svg';

/**
 * Used as width and height alike. The view box scales coordinates and strokes along: the logo at
 * 60 is drawn one to one, the reporter at 36 at half size.
 */
type PictureProps = { size: number };

/** A reporter with headset and microphone. */
export const Commentator = ({ size }: PictureProps) => (
  <Svg height={size} viewBox="0 0 72 72" width={size}>
    <Circle cx="36" cy="36" fill="#2f7a45" r="36" />
    <Path d="M12 62Q14 47 36 47T60 62A36 36 0 0 1 12 62Z" fill="#17212b" />
    <Path d="M30 40H42V50Q36 55 30 50Z" fill="#dba27c" />
    <Circle cx="36" cy="30" fill="#f0bd97" r="13" />
    <Path d="M22 30Q20 14 36 14T50 30Q46 21 36 22T22 30Z" fill="#5b3a26" />
    <Path d="M20 31Q19 12 36 12T52 31" fill="none" stroke="#ffffff" strokeWidth="3" />
    <Path
      d="M17 29Q17 27 19 27H22Q24 27 24 29V36Q24 38 22 38H19Q17 38 17 36ZM48 29Q48 27 50 27H53Q55 27 55 29V36Q55 38 53 38H50Q48 38 48 36Z"
      fill="#ffffff"
    />
    <Path d="M21 38Q23 45 32 43" fill="none" stroke="#ffffff" strokeWidth="2.5" />
    <Circle cx="34" cy="42.5" fill="#e1072a" r="3.4" />
  </Svg>
);

/** The sports brand's logo: a ball that draws its own curve. */
export const SpielbildLogo = ({ size }: PictureProps) => (
  <Svg height={size} viewBox="0 0 60 60" width={size}>
    <Path d="M8 46Q20 18 50 12" fill="none" stroke="#f6a11f" strokeWidth="3" />
    <Path d="M16 51Q28 30 52 24" fill="none" opacity="0.5" stroke="#f6a11f" strokeWidth="3" />
    <Circle cx="34" cy="32" fill="#ffffff" r="15" />
    <Path d="M34 25L40.7 29.8L38.1 37.7H29.9L27.3 29.8Z" fill="#141920" />
    <Path
      d="M34 25V17M40.7 29.8L48.3 27.3M38.1 37.7L42.8 44.1M29.9 37.7L25.2 44.1M27.3 29.8L19.7 27.3"
      fill="none"
      stroke="#141920"
      strokeWidth="2"
    />
  </Svg>
);
