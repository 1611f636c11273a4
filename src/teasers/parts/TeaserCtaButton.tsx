import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

type TeaserCtaButtonProps = {
  onPressCtaButton?: () => unknown;
  ctaButtonText?: string;
  /** The screen-reader label of a button without a text. */
  accessibilityLabel?: string;
  /** Colour of the text; replaces the theme's. */
  color?: string;
  textBeforeButton?: boolean;
  textAfterButton?: boolean;
  iconName?: string;
  /** Diameter of the circle. */
  size?: number;
  isLoading?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A round button with a label that says what the teaser does. */
export const TeaserCtaButton = (props: TeaserCtaButtonProps) => {
  const { onPressCtaButton, ctaButtonText, iconName, size = 28, isLoading, style } = props;
  const { color } = props;
  const styles = useThemedStyles(getStyles, { size });
  const label = ctaButtonText ? (
    <CustomText.Bold numberOfLines={1} style={[styles.text, color ? { color } : null]}>
      {ctaButtonText}
    </CustomText.Bold>
  ) : null;
  const icon = iconName ? <IconFont name={iconName} style={styles.icon} /> : null;
  return (
    <CustomTouchableOpacity
      accessibilityLabel={props.accessibilityLabel ?? ctaButtonText}
      accessibilityRole="button"
      hitSlop={8}
      onPress={() => void onPressCtaButton?.()}
      style={[styles.row, style]}
    >
      {props.textBeforeButton ? label : null}
      <View style={styles.circle}>
        {isLoading ? <ActivityIndicator color={styles.spinner.color} size="small" /> : icon}
      </View>
      {props.textAfterButton ? label : null}
    </CustomTouchableOpacity>
  );
};

const getStyles = createStationStyle(
  ({ theme, calcFS, size }: StyleFactoryParams & { size: number }) => {
    const { colors, fonts } = theme;
    const mainText = { text: { color: colors.mainText } };
    return {
      default: {
        row: {
          // Cuts a long label at the card's edge.
          flexShrink: 1,
          minWidth: size,
          height: size,
          // The focus ring follows this radius; without the distance, the circle would cover it.
          borderRadius: size / 2,
          outlineOffset: 2,
          flexDirection: 'row',
          alignItems: 'flex-end',
          justifyContent: 'flex-end',
          gap: 5,
        },
        circle: {
          width: size,
          height: size,
          borderRadius: size / 2,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: colors.secondaryColor,
        },
        icon: { color: colors.foreground, fontSize: 0.55 * size },
        spinner: { color: colors.foreground },
        text: {
          flexShrink: 1,
          alignSelf: 'center',
          color: colors.ctaText,
          fontSize: calcFS(fonts.sizes.small),
        },
      },
      vivanto: { text: { textTransform: 'uppercase' } },
      qrx2: { icon: { color: colors.foregroundInvert } },
      // The icon's own dark blue would be hard to see on purple.
      devazevu: { icon: { color: colors.foregroundInvert } },
      qrx3: mainText,
      qrx4: mainText,
      qrx5: { ...mainText, icon: { color: colors.white } },
    };
  },
);
