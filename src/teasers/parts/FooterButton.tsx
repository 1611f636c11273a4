/*
 * Draws a small press target that shows an icon or, once there is progress, a pie that fills
 * clockwise. Kind, emphasis and selection go through `getStyles` to `getColor`. The resulting
 * colour and font size serve both the icon and the pie, so the pie keeps the icon's colour and
 * roughly its size.
 */
import { type GestureResponderEvent, View } from 'react-native';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { Circle, Svg } from '@/platform/svg';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { type Theme } from '@/theme/types';
import { useEasedProgress } from './easedProgress';

type FooterLook = {
  kind: 'download' | 'subscribe' | 'share' | 'dots';
  /** True on a card in the station's own colour. */
  isEmphasised?: boolean;
};

type FooterButtonProps = FooterLook & {
  icon: string;
  label: string;
  onPress: (event: GestureResponderEvent) => unknown;
  /** If given, a circle filled to this share replaces the icon. */
  progress?: number;
  /**
   * If left out, it reaches the accessibility state as undefined, so the button doesn't claim to
   * be selectable; for the colour it counts as false.
   */
  isSelected?: boolean;
  disabled?: boolean;
};

/** One of the small buttons at the lower edge of a card. */
export const FooterButton = (props: FooterButtonProps) => {
  // A progress of 0 counts as none, so the icon stays until the first real step.
  const { kind, icon, label, onPress, progress = 0, isSelected, disabled = false } = props;
  const look = { kind, isEmphasised: props.isEmphasised ?? false, isSelected: isSelected ?? false };
  const styles = useThemedStyles(getStyles, look);
  return (
    <CustomTouchableOpacity
      accessibilityLabel={label}
      accessibilityRole="button"
      accessibilityState={{ disabled, selected: isSelected }}
      disabled={disabled}
      hitSlop={6}
      onPress={(event) => void onPress(event)}
      style={[styles.slot, disabled ? styles.disabled : null]}
    >
      {progress > 0 ? (
        <Pie color={styles.icon.color} progress={progress} size={styles.icon.fontSize + 2} />
      ) : (
        <IconFont name={icon} style={styles.icon} />
      )}
    </CustomTouchableOpacity>
  );
};

type PieProps = { color: string; progress: number; size: number };

/** The line is as thick as its circle is wide, so it fills the whole disc. */
const Pie = ({ color, progress, size }: PieProps) => {
  const part = useEasedProgress(progress);
  const center = size / 2;
  const circle = { cx: center, cy: center, fill: 'none', stroke: color };
  const radius = center / 2 - 1;
  // A dash of this length closes the circle. With size 20 the radius is 4 and the length about
  // 25.1, so a part of 0.25 draws a dash of about 6.3. The gap is a full length too, so no second
  // dash appears, and the rotation by -90 degrees starts the pie at the top.
  const length = 2 * Math.PI * radius;
  return (
    <View testID="download-pie">
      <Svg height={size} width={size}>
        <Circle {...circle} r={center - 0.75} strokeWidth={1.5} />
        <Circle
          {...circle}
          r={radius}
          strokeDasharray={[length * Math.min(part, 1), length]}
          strokeWidth={2 * radius}
          transform={`rotate(-90 ${center} ${center})`}
        />
      </Svg>
    </View>
  );
};

type Look = Required<FooterLook> & { isSelected: boolean };

/**
 * The order of the tests matters: `vivanto` ignores emphasis and selection, and emphasis wins over
 * selection. A selected share button on `qrx5` gets `foreground`, an unselected one `text`, and an
 * unselected download button `grey`.
 */
const getColor = ({ id, colors }: Theme, { kind, isEmphasised, isSelected }: Look): string => {
  if (id === 'vivanto') return kind === 'subscribe' ? colors.backgroundInvert : colors.foreground;
  if (isEmphasised) return colors.foregroundInvert;
  if (isSelected) return colors.foreground;
  return kind === 'share' && (id === 'qrx5' || id === 'orbela') ? colors.text : colors.grey;
};

/**
 * `look` collects what the caller adds to the usual style parameters, so a new field of `Look`
 * reaches `getColor` without a change here.
 */
const getStyles = createStationStyle(({ theme, calcFS, ...look }: StyleFactoryParams & Look) => {
  const isDots = look.kind === 'dots';
  return {
    default: {
      slot: {
        minWidth: isDots ? 28 : 22,
        minHeight: isDots ? 35 : 30,
        alignItems: 'center',
        justifyContent: 'center',
      },
      disabled: { opacity: 0.4 },
      icon: {
        color: getColor(theme, look),
        fontSize: calcFS(isDots ? theme.fonts.sizes.xlarge : theme.fonts.sizes.large),
      },
    },
  };
});
