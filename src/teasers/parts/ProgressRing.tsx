import { type StyleProp, type ViewStyle } from 'react-native';
import { Animated, useAnimatedStyle } from '@/platform/motion';
import { type SharedValue } from '@/platform/motion/types';
import { Circle, Svg } from '@/platform/svg';
import { useTheme } from '@/theme/theme';
import { useEasedProgress } from './easedProgress';

type RingProps = {
  size?: number;
  strokeWidth?: number;
  /** The filled part from 0 to 1, clockwise from the top. */
  progressValue: number;
};

type ColoredRingProps = RingProps & { staticColor?: string; animatedColor: string };

/** Shows a share as an arc. */
export const Ring = (props: ColoredRingProps) => {
  const { size = 36, strokeWidth = 2, progressValue, staticColor, animatedColor } = props;
  const center = size / 2;
  const radius = (size - 2 * strokeWidth) / 2;
  const circumference = 2 * Math.PI * radius;
  const offset = Math.min(Math.max(circumference * (1 - progressValue), 0), circumference);
  const circle = { cx: center, cy: center, r: radius, strokeWidth, fill: 'none' };
  return (
    <Svg width={size} height={size}>
      <Circle {...circle} stroke={staticColor} />
      <Circle
        {...circle}
        stroke={animatedColor}
        strokeDasharray={[circumference, circumference]}
        strokeDashoffset={offset}
        transform={`rotate(-90 ${center} ${center})`}
      />
    </Svg>
  );
};

/** The part of an audio that the listener has heard. */
export const PlayButtonProgress = (props: RingProps) => {
  const { colors } = useTheme();
  return (
    <Ring {...props} staticColor={colors.progressBackground} animatedColor={colors.primaryColor} />
  );
};

type DownloadProgressProps = ColoredRingProps & {
  /** The ring is hidden while this is 0. */
  progress: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
};

/** The part of an audio that has been downloaded. */
export const DownloadProgress = ({ progress, style, ...ring }: DownloadProgressProps) => {
  const progressValue = useEasedProgress(ring.progressValue);
  const visibility = useAnimatedStyle(() => ({ opacity: progress.get() === 0 ? 0 : 1 }));
  return (
    <Animated.View style={[style, visibility]}>
      <Ring {...ring} progressValue={progressValue} />
    </Animated.View>
  );
};
