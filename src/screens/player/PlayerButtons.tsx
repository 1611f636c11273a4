/*
 * Provides the round icon buttons and the labelled pills of the player, and three ready-made pills
 * built on the latter. Both basic buttons derive the same two things from their flags: whether
 * they look inactive, and whether they are also marked as such. The jump pills only add texts and
 * icons to what the caller passes in. The live pill brings its own press handler, together with
 * the stream sheet which that handler may open.
 */
import { useRef } from 'react';
import { Pressable, View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { markInactive } from '@/components/controls/markInactive';
import { useSingleTap } from '@/components/controls/secondTap';
import { touchMargin } from '@/components/controls/touchMargin';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import {
  type ActionSheetHandle,
  NewActionSheetStreams,
} from '@/components/player/NewActionSheetStreams';
import { useHandlePressPlayLiveStream } from '@/components/player/useHandlePressPlayLiveStream';
import { getTextColorOn } from '@/theme/contrast';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { withOpacity } from '@/theme/withOpacity';

/**
 * The two flags give three states: active; not active but busy, which changes only the look; and
 * neither, which is also marked as inactive. While `active` is true, `isBusy` changes nothing.
 */
type Activity = {
  active?: boolean;
  /** The button looks inactive, but isn't called so: a screen reader would tell it at each jump. */
  isBusy?: boolean;
};

type RoundButtonProps = Activity & {
  onPress: () => void;
  icon: string;
  accessibilityLabel: string;
};

export const PlayerRoundButton = (props: RoundButtonProps) => {
  // `others` carries the press handler and the spoken label. It is spread first, so the props set
  // below it win.
  const { active = true, isBusy = false, icon, ...others } = props;
  // False during a jump, so the button stays enabled and taps still reach the handler. The handler
  // itself must ignore them until the jump is done.
  const isInactive = !active && !isBusy;
  const styles = useThemedStyles(createStyles);
  return (
    <CustomTouchableOpacity
      {...others}
      accessibilityRole="button"
      canRepeat
      disabled={isInactive}
      {...markInactive(isInactive)}
      hitSlop={4}
    >
      <IconFont name={icon} style={[styles.round, active ? null : styles.roundInactive]} />
    </CustomTouchableOpacity>
  );
};

type PillButtonProps = Activity & {
  highlighted?: boolean;
  onPress: () => void;
  leftIcon?: string;
  rightIcon?: string;
  label: string;
  /** For buttons that only their icons tell apart. */
  spokenLabel?: string;
  /**
   * The dot takes the place of the left icon; a right icon stays.
   */
  showLiveDot?: boolean;
};

/** Never disabled: the press handler decides whether it does anything. */
export const PlayerPillButton = (props: PillButtonProps) => {
  const { active = true, isBusy = false, highlighted = false, showLiveDot = false } = props;
  const { leftIcon, rightIcon } = props;
  const isInactive = !active && !isBusy;
  const styles = useThemedStyles(createStyles);
  // Shared by the label and both icons, so that they change colour together. The highlight comes
  // last and therefore wins if a pill is inactive as well.
  const content = [
    active ? null : styles.contentInactive,
    highlighted ? styles.contentHighlighted : null,
  ];
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={props.spokenLabel ?? props.label}
      accessibilityState={{ disabled: isInactive }}
      {...markInactive(isInactive)}
      {...touchMargin(8)}
      onPress={useSingleTap(props.onPress, true)}
      style={({ pressed }) => [
        styles.pill,
        active ? null : styles.pillInactive,
        highlighted ? styles.pillHighlighted : null,
        pressed ? styles.pressed : null,
      ]}
    >
      {showLiveDot ? (
        <View style={[styles.dot, highlighted ? styles.dotHighlighted : null]} />
      ) : null}
      {leftIcon && !showLiveDot ? (
        <IconFont name={leftIcon} style={[styles.pillIcon, content]} />
      ) : null}
      <View {...setNotAccessible()}>
        <CustomText.ExtraBold numberOfLines={1} style={[styles.pillLabel, content]}>
          {props.label}
        </CustomText.ExtraBold>
      </View>
      {rightIcon ? <IconFont name={rightIcon} style={[styles.pillIcon, content]} /> : null}
    </Pressable>
  );
};

type JumpProps = { active: boolean; isBusy: boolean; onPress: () => void };

/**
 * Knows nothing of the distance, which lies in the caller's handler: 300 seconds in the player's
 * controls, the 5 minutes named here. Change the texts and that number together.
 */
export const RewindButton = (props: JumpProps) => (
  <PlayerPillButton
    {...props}
    label="5m"
    spokenLabel="5m zurück"
    leftIcon={ICON_FONT.ARROW_DOUBLE_LEFT}
  />
);

export const FastForwardButton = (props: JumpProps) => (
  <PlayerPillButton
    {...props}
    label="5m"
    spokenLabel="5m vor"
    rightIcon={ICON_FONT.ARROW_DOUBLE_RIGHT}
  />
);

/** Returns the selected stream to the live programme. */
export const LiveButton = ({ highlighted }: { highlighted: boolean }) => {
  // Joins the handler to the sheet below. It is empty until the sheet has mounted, so it is read
  // only when the handler asks for the sheet.
  const streamSheet = useRef<ActionSheetHandle>(null);
  const handlePress = useHandlePressPlayLiveStream(() => streamSheet.current?.show());
  // While live is heard, the pill is filled and has a dot. Otherwise it is only outlined, and its
  // arrow shows that a press leads forward.
  const look = highlighted
    ? { highlighted: true, showLiveDot: true }
    : { rightIcon: ICON_FONT.ARROW_DOUBLE_RIGHT };
  return (
    <>
      <PlayerPillButton {...look} label="LIVE" onPress={handlePress} />
      <NewActionSheetStreams playAfterSelection newRef={streamSheet} />
    </>
  );
};

const createStyles = createStationStyle(({ theme, calcFS, textFactor, isTablet }) => {
  const { colors, fonts } = theme;
  // The part of the text factor above 1, used for tablets only. At a factor of 1.5 it is 0.5, so a
  // round icon grows from 55 to 57 and a pill from 36 to 38. Phones keep fixed sizes for both.
  const growth = textFactor - 1;
  const inactive = '#8d8d8d';
  // Label, icons and dot all lie on the highlight colour, so they share the one colour chosen to
  // suit it.
  const onHighlight = getTextColorOn(colors.highlight, colors);
  // Names the colour as well as the opacity, so that the default grey isn't what gets faded.
  const halfFaded = { roundInactive: { color: colors.foreground, opacity: 0.5 } };
  return {
    default: {
      round: { color: colors.foreground, fontSize: isTablet ? 55 + 4 * growth : 40 },
      roundInactive: { color: inactive },
      pill: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        gap: 4,
        height: isTablet ? 36 + 4 * growth : 30,
        paddingHorizontal: isTablet ? 12 : 8,
        borderWidth: isTablet ? 2 : 1.5,
        borderRadius: 40,
        borderColor: colors.foreground,
      },
      pillInactive: { borderColor: inactive },
      pillHighlighted: { borderColor: colors.highlight, backgroundColor: colors.highlight },
      pressed: { opacity: 0.7 },
      pillLabel: {
        color: colors.foreground,
        fontSize: calcFS(isTablet ? fonts.sizes.base : fonts.sizes.small),
        letterSpacing: 1.5,
      },
      pillIcon: { color: colors.foreground, fontSize: calcFS(isTablet ? 16 : 13) },
      contentInactive: { color: inactive },
      contentHighlighted: { color: onHighlight },
      dot: { width: 5, height: 5, borderRadius: 2.5, backgroundColor: colors.foreground },
      dotHighlighted: { backgroundColor: onHighlight },
    },
    orbela: halfFaded,
    vivanto: { ...halfFaded, pillInactive: { borderColor: withOpacity(colors.foreground, 0.5) } },
  };
});
