/*
 * Draws a call-to-action button whose colours, corners, label size and letter case depend on the
 * station. `CtaButton` fills in a missing size and variant and passes both with `disabled` to
 * `ctaStyles`, which takes fill, label and icon colour from `getColors`. Spacing and type sizes
 * follow from the chosen size, and the text scaling applies to label and icon alike.
 */
import { type ComponentRef, type Ref } from 'react';
import {
  type StyleProp,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { IconFont } from '@/components/icons/IconFont';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { markBox } from './markChosen';
import { useSingleTap } from './secondTap';
import { touchMargin } from './touchMargin';

type CtaLook = { size?: 'small' | 'medium' | 'large'; variant?: 'primary' | 'secondary' };

export type CtaButtonProps = Omit<TouchableOpacityProps, 'children' | 'style'> &
  CtaLook & {
    /**
     * Required, because the icon is only an addition to the label and never stands alone.
     */
    children: string;
    iconName?: string;
    style?: StyleProp<ViewStyle>;
    ref?: Ref<ComponentRef<typeof TouchableOpacity>>;
  };

/** The call-to-action button. Further properties reach the touchable and win over its own. */
export const CtaButton = (props: CtaButtonProps) => {
  // `size` and `variant` are taken out here so that they don't reach the touchable with `rest`.
  // `onPress` isn't in `rest` either, so the spread can't replace the handler from `useSingleTap`.
  const { onPress, disabled = false, children, style, iconName, size, variant, ...rest } = props;
  // Large text would cut labels that are whole otherwise.
  const lines = useAppSelector(getTextFactor) > 1 ? 3 : 2;
  // The defaults are set here because the styles need definite values: `size` is the key into
  // their tables. `disabled` may be null by its type and becomes a plain boolean.
  const styles = useThemedStyles(ctaStyles, {
    size: size ?? 'large',
    variant: variant ?? 'primary',
    disabled: disabled === true,
  });
  return (
    <TouchableOpacity
      accessible
      accessibilityRole="button"
      disabled={disabled}
      {...markBox}
      {...(size === 'small' ? touchMargin(8) : null)}
      onPress={useSingleTap(onPress)}
      style={[styles.button, style]}
      {...rest}
    >
      <View style={styles.row}>
        {iconName ? <IconFont name={iconName} style={styles.icon} /> : null}
        <CustomText.Bold numberOfLines={lines} style={styles.label}>
          {children}
        </CustomText.Bold>
      </View>
    </TouchableOpacity>
  );
};

/**
 * `Required` removes the optional marks of `CtaLook`, so a call that leaves out size or variant
 * doesn't compile.
 */
type CtaStyleParams = StyleFactoryParams & Required<CtaLook> & { disabled: boolean };

/** Fill, label and icon by station. The transparent button draws its icon like its label. */
const getColors = ({ theme: { id, colors }, variant }: CtaStyleParams) => {
  // These two ids take `foreground` for the label of the transparent button and `background` for
  // that of the filled one.
  const isGeneral = id === 'base' || id === 'devazevu';
  // Returns before the switch, so the cases below concern the filled button alone, and a station's
  // own fill never reaches the transparent one.
  if (variant !== 'primary') {
    const label = isGeneral ? colors.foreground : colors.text;
    return { fill: colors.transparent, label, icon: label };
  }
  switch (id) {
    case 'qrx3':
    case 'qrx4':
      return { fill: colors.secondaryColor, label: colors.primaryColor, icon: colors.primaryColor };
    case 'qrx5':
      return { fill: colors.primaryColor, label: colors.foregroundInvert, icon: colors.background };
    case 'orbela':
      return {
        fill: colors.secondaryColor,
        label: colors.foregroundInvert,
        icon: colors.background,
      };
    // 'base', 'devazevu' and 'vivanto' end up here, as does an id without a case of its own. A new
    // station therefore gets the `foreground` fill until it is given a case.
    default:
      return {
        fill: colors.foreground,
        label: isGeneral ? colors.background : colors.foregroundInvert,
        icon: colors.background,
      };
  }
};

const ctaStyles = createStationStyle((params: CtaStyleParams) => {
  const { theme, calcFS, size, disabled } = params;
  const { padding, fonts, id } = theme;
  const { fill, label, icon } = getColors(params);
  // The two groups overlap: 'vivanto' has both smaller labels and square corners, 'orbela' only
  // the smaller labels, 'base' and 'devazevu' only the corners.
  const isNarrow = id === 'orbela' || id === 'vivanto';
  const isSquare = id === 'base' || id === 'devazevu' || id === 'vivanto';

  // Two of the three sizes share a label size in either group. Narrow stations go from `xsmall` to
  // `base` and stay there; the others stay at `base` and reach `baseplus` only when large.
  const labelSizes = {
    small: isNarrow ? fonts.sizes.xsmall : fonts.sizes.base,
    medium: fonts.sizes.base,
    large: isNarrow ? fonts.sizes.base : fonts.sizes.baseplus,
  };
  // Icon size and line height are both 1.3 times this scaled value, so they keep their proportion
  // to the label: 20 gives 26 for each.
  const fontSize = calcFS(labelSizes[size]);
  // The space on each side of the row. If `padding.main` were 10, the sizes would get 10, 15 and
  // 20, and the label adds its own `padding.small` to that.
  const spaces = { small: padding.main, medium: 1.5 * padding.main, large: 2 * padding.main };
  return {
    default: {
      button: {
        paddingVertical: size === 'small' ? padding.small : padding.main,
        paddingHorizontal: spaces[size],
        borderRadius: isSquare ? 0 : 50,
        backgroundColor: fill,
        opacity: disabled ? 0.5 : 1,
      },
      row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
      // The label has the same space on its other side, so both together are centred.
      icon: { marginLeft: padding.small, color: icon, fontSize: 1.3 * fontSize },
      label: {
        flexShrink: 1,
        // In browsers the ellipsis of a cut label can extend beyond the label's edge.
        paddingHorizontal: padding.small,
        color: label,
        fontSize,
        lineHeight: 1.3 * fontSize,
        textAlign: 'center',
        textTransform: id === 'vivanto' ? 'uppercase' : 'none',
      },
    },
  };
});
