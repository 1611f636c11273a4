/*
 * Draws a touchable with an icon, a text and a second icon in one row, each of them optional.
 * `Button` keeps the props it needs itself and spreads the others after its defaults, so a caller
 * can override the role, for example. `active` and `disabled` go into `getStyles`, which derives
 * the colours and the opacity from them and the theme.
 */
import { type ComponentRef, type ReactNode, type Ref } from 'react';
import {
  type StyleProp,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';
import { IconFont } from '@/components/icons/IconFont';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { markBox, markSmallBox } from './markChosen';
import { useSingleTap } from './secondTap';

type ButtonProps = Omit<TouchableOpacityProps, 'children' | 'style'> & {
  /**
   * An empty string counts as no text. A button with icons alone should get an
   * `accessibilityLabel`, as it has no words of its own.
   */
  children?: string;
  /** Filled with the station's colour: for the main action, or for an option that is on. */
  active?: boolean;
  isBold?: boolean;
  iconNameLeft?: string;
  iconNameRight?: string;
  /** A custom icon; it overrides the icon name. */
  iconLeft?: () => ReactNode;
  iconRight?: () => ReactNode;
  /**
   * Comes after the button's own style and wins over it, but reaches only the touchable, not the
   * text or the icons.
   */
  style?: StyleProp<ViewStyle>;
  ref?: Ref<ComponentRef<typeof TouchableOpacity>>;
};

/** The button of the detail pages: a text, icons, or both. */
export const Button = (props: ButtonProps) => {
  const { children, active = false, isBold = false, disabled = false, style, ...others } = props;
  // `onPress` is taken out of the spread props so that it reaches the touchable only through
  // `useSingleTap`.
  const { iconNameLeft, iconNameRight, iconLeft, iconRight, onPress, ...touchable } = others;
  // By its type `disabled` may be null, which the default above doesn't replace. The comparison
  // gives the styles a plain boolean.
  const styles = useThemedStyles(getStyles, { active, disabled: disabled === true });
  // A custom icon is drawn as it is, without `styles.icon`, so it has to bring its own colour and
  // size.
  const renderIcon = (name?: string, render?: () => ReactNode): ReactNode => {
    if (render) return render();
    return name ? <IconFont name={name} style={styles.icon} /> : null;
  };
  return (
    <TouchableOpacity
      accessible
      accessibilityRole="button"
      disabled={disabled}
      {...(touchable.hitSlop ? markSmallBox : markBox)}
      style={[styles.button, style]}
      {...touchable}
      onPress={useSingleTap(onPress)}
    >
      <View style={styles.row}>
        {renderIcon(iconNameLeft, iconLeft)}
        {children ? (
          <CustomText type={isBold ? 'bold' : 'plain'} numberOfLines={2} style={styles.text}>
            {children}
          </CustomText>
        ) : null}
        {renderIcon(iconNameRight, iconRight)}
      </View>
    </TouchableOpacity>
  );
};

type Params = StyleFactoryParams & { active: boolean; disabled: boolean };

const getStyles = createStationStyle(({ theme, calcFS, active, disabled }: Params) => {
  const { border, colors, fonts, padding } = theme;
  // Text and named icons share this colour. It must change together with the background below,
  // which is `primaryColor` on an active button, or the label could become hard to read.
  const color = active ? colors.foregroundInvert : colors.buttonText;
  // Already scaled to the listener's text size, so the line height grows with it: a size of 17
  // gives 21.25, rounded to 21.
  const fontSize = calcFS(fonts.sizes.base);
  return {
    default: {
      button: {
        maxWidth: '100%',
        justifyContent: 'center',
        paddingVertical: padding.stream,
        paddingHorizontal: padding.medium,
        borderRadius: border.actionCard,
        backgroundColor: active ? colors.primaryColor : colors.buttonBackground,
        opacity: disabled ? 0.5 : 1,
      },
      row: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        gap: padding.small,
      },
      icon: { color, fontSize: calcFS(fonts.sizes.baseplus) },
      text: { flexShrink: 1, color, fontSize, lineHeight: Math.round(1.25 * fontSize) },
    },
  };
});
