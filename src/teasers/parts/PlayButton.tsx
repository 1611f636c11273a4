import { ActivityIndicator, View } from 'react-native';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectGeneralScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

export type PlayIconState = 'play' | 'pause' | 'stop';

type PlayButtonProps = {
  isLoading: boolean;
  iconState: PlayIconState;
  onPress: () => unknown;
  /** In place of what all buttons say of themselves. */
  accessibilityLabel?: string;
  /** Side of the square that takes the press. */
  clickArea?: number;
  /** Diameter of the circle. */
  size?: number;
};

const icons = { play: ICON_FONT.PLAY, pause: ICON_FONT.PAUSE, stop: ICON_FONT.STOP } as const;
const labels = {
  play: 'playButtonLabelStart',
  pause: 'playButtonLabelPause',
  stop: 'playButtonLabelStop',
} as const;

/** The round play button of the teasers. */
export const PlayButton = (props: PlayButtonProps) => {
  const { isLoading, iconState, onPress, clickArea = 44, size = 28 } = props;
  const texts = useAppSelector(selectGeneralScreenA11yTexts);
  const styles = useThemedStyles(getStyles, { size, clickArea });
  return (
    <CustomTouchableOpacity
      accessibilityLabel={props.accessibilityLabel ?? texts[labels[iconState]]}
      accessibilityRole="button"
      onPress={() => void onPress()}
      style={styles.area}
    >
      <View style={styles.circle}>
        {isLoading ? (
          <ActivityIndicator color={styles.icon.color} size={16} />
        ) : (
          <IconFont name={icons[iconState]} style={styles.icon} />
        )}
      </View>
    </CustomTouchableOpacity>
  );
};

type Params = StyleFactoryParams & { size: number; clickArea: number };

const getStyles = createStationStyle(({ theme, size, clickArea }: Params) => {
  const { colors } = theme;
  const accent = { circle: { backgroundColor: colors.secondaryColor } };
  const dark = { icon: { color: colors.foreground } };
  return {
    default: {
      area: {
        width: clickArea,
        height: clickArea,
        alignItems: 'center',
        justifyContent: 'center',
        // The frame of the focus follows it.
        borderRadius: clickArea / 2,
        zIndex: 1,
      },
      circle: {
        width: size,
        height: size,
        borderRadius: size / 2,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: colors.primaryColor,
      },
      icon: { color: colors.foregroundInvert, fontSize: 0.55 * size },
    },
    qrx3: { ...accent, ...dark },
    qrx4: { ...accent, ...dark },
    qrx5: accent,
    orbela: accent,
    vivanto: dark,
  };
});
