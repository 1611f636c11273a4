/*
 * Draws one button of a sheet: an optional icon and a bold label in a touchable row. The button's
 * type and the current theme go through getLook, which settles fill, text colour and border, and
 * buttonStyles turns that into styles. Styles from the caller come after these in each list, so
 * they win.
 */
import { isValidElement, type ReactElement } from 'react';
import { type StyleProp, type TextStyle, TouchableOpacity, type ViewStyle } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { useSingleTap } from '@/components/controls/secondTap';
import { IconFont } from '@/components/icons/IconFont';
import { innerFocusRing } from '@/theme/focusRing';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

export type ActionSheetButtonType = 'primary' | 'secondary' | 'cancel';

/** A glyph of the icon font by name, or a ready element. */
export type ActionSheetIconSource = string | ReactElement;

/** Draws a glyph name in the icon font, and an element as it is; ignores anything else. */
export const ActionSheetIcon = (props: {
  icon?: ActionSheetIconSource;
  style: StyleProp<TextStyle>;
}) => {
  // An element comes back untouched and takes nothing from the style, so colour and size given
  // here reach only glyph names. An empty name draws nothing.
  if (isValidElement(props.icon)) return props.icon;
  return typeof props.icon === 'string' && props.icon ? (
    <IconFont name={props.icon} style={props.style} />
  ) : null;
};

type ButtonProps = {
  label: string;
  labelA11y?: string;
  icon?: ActionSheetIconSource;
  type?: ActionSheetButtonType;
  isChosen?: boolean;
  onPress?: () => unknown;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
};

/**
 * A press goes through useSingleTap, and void drops the handler's result, so a promise it returns
 * isn't awaited here. Without a handler the hook gets undefined instead of a function.
 */
export const NewActionSheetButton = ({ type = 'primary', ...props }: ButtonProps) => {
  const styles = useThemedStyles(buttonStyles, { type });
  // The spoken label falls back to the visible one only if it is undefined; an empty string stays
  // empty.
  const { label, labelA11y = label, icon, isChosen, onPress } = props;
  const { buttonStyle, textStyle, iconStyle } = props;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={labelA11y}
      accessibilityState={{ selected: isChosen }}
      aria-pressed={isChosen}
      activeOpacity={0.6}
      onPress={useSingleTap(onPress && (() => void onPress()))}
      style={[styles.button, buttonStyle]}
    >
      <ActionSheetIcon icon={icon} style={[styles.icon, textStyle, iconStyle]} />
      <CustomText.Bold style={[styles.label, textStyle]}>{label}</CustomText.Bold>
    </TouchableOpacity>
  );
};

type ButtonStyleParams = StyleFactoryParams & { type: ActionSheetButtonType };
/**
 * The text colour also colours the icon and the border. A missing border counts as none.
 */
type Look = { background: string | undefined; text: string; border?: boolean };

/** Fill and text colour of each type. */
const getLook = ({ theme: { id, colors }, type }: ButtonStyleParams): Look => {
  const isQrx3Or4 = id === 'qrx3' || id === 'qrx4';
  const text = isQrx3Or4 ? colors.primaryColorBorder : colors.foreground;
  // Comes before the fills that depend on the theme, so a cancel button is an outline in all of
  // them.
  if (type === 'cancel') return { background: 'transparent', text, border: true };
  if (type === 'secondary') {
    // Black on the accent: the border colour of qrx4 is too weak for a label there.
    if (isQrx3Or4) return { background: colors.secondaryColor, text: colors.foreground };
    return {
      background: id === 'orbela' ? colors.secondaryColor : colors.backgroundInvert,
      text: colors.foregroundInvert,
    };
  }
  // Only the primary type is left here; a new type would also end up with this look unless it gets
  // its own case above.
  return { background: id === 'orbela' ? 'transparent' : colors.background, text };
};

const buttonStyles = createStationStyle((params: ButtonStyleParams) => {
  const { theme, calcFS } = params;
  // The border flag decides two things below: a width of 2 instead of 0, and whether the inner
  // focus ring is left out.
  const { background, text, border } = getLook(params);
  const { main } = theme.padding;
  return {
    default: {
      button: {
        // Only the button with a border has room around it.
        ...(border ? null : innerFocusRing),
        flexDirection: 'row',
        alignItems: 'center',
        minHeight: 50,
        marginTop: 1,
        paddingVertical: theme.padding.small,
        borderRadius: 7,
        backgroundColor: background,
        borderWidth: border ? 2 : 0,
        borderColor: text,
      },
      icon: { color: text, fontSize: calcFS(theme.fonts.sizes.xlarge), paddingLeft: main },
      label: {
        flexShrink: 1,
        marginHorizontal: main,
        color: text,
        fontSize: calcFS(theme.fonts.sizes.baseplus),
      },
    },
    vivanto: {
      button: { borderRadius: 0 },
      label: { fontFamily: theme.fonts.families.extraBold },
    },
  };
});
