import {
  Platform,
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { getTheme } from '@/theme/currentTheme';
import { themes } from '@/theme/themes';
import { type FontRole } from '@/theme/types';

export type CustomTextType = FontRole;

export type CustomTextProps = TextProps & { type?: CustomTextType };
type TypedTextProps = Omit<CustomTextProps, 'type'>;
type Families = Record<FontRole, string>;

const ios = Platform.OS === 'ios';

/** iOS selects the font within a family by weight. */
const iosWeights = StyleSheet.create({
  plain: { fontWeight: '500' },
  bold: { fontWeight: '700' },
  extraBold: { fontWeight: '800' },
  italic: { fontWeight: '500' },
});

/** In a browser, an Arabic title would otherwise stand at the far end of its line. */
const leftAligned = Platform.select<TextStyle>({ web: { textAlign: 'left' }, default: {} });

const familyStyles = new Map<string, TextStyle>();

const getFamilyStyle = (family: string): TextStyle => {
  const known = familyStyles.get(family);
  if (known) {
    return known;
  }
  const { style } = StyleSheet.create({ style: { ...leftAligned, fontFamily: family } });
  familyStyles.set(family, style);
  return style;
};

/** Many texts share a style object, so each is adapted once and never mutated. */
const adaptedStyles = new WeakMap<TextStyle, TextStyle>();
const withoutFamily = new WeakMap<TextStyle, TextStyle>();

const remember = (
  cache: WeakMap<TextStyle, TextStyle>,
  source: TextStyle,
  make: () => TextStyle,
): TextStyle => {
  const known = cache.get(source);
  if (known) {
    return known;
  }
  const { style } = StyleSheet.create({ style: make() });
  cache.set(source, style);
  return style;
};

const isHeavy = ({ fontWeight }: TextStyle) => Number.parseFloat(String(fontWeight)) > 500;

/** Android has one bold font per family, and would thicken any other weight artificially. */
const adaptWeight = (style: TextStyle): TextStyle =>
  !ios && isHeavy(style)
    ? remember(adaptedStyles, style, () => ({ ...style, fontWeight: '700' }))
    : style;

const adaptList = (style: StyleProp<TextStyle>): StyleProp<TextStyle> => {
  if (Array.isArray(style)) {
    return (style as StyleProp<TextStyle>[]).map(adaptList);
  }
  return style && typeof style === 'object' ? adaptWeight(style) : style;
};

const findType = (families: Families, family: string): CustomTextType =>
  (Object.keys(families) as FontRole[]).find((role) => families[role] === family) ?? 'plain';

const buildStyle = (
  style: StyleProp<TextStyle>,
  type: CustomTextType,
  families: Families,
): StyleProp<TextStyle> => {
  const record = style && !Array.isArray(style) ? style : undefined;
  if (record?.fontFamily) {
    const { fontFamily } = record;
    const rest = remember(withoutFamily, record, () => {
      const { fontFamily: _named, ...others } = record;
      return others;
    });
    return buildStyle(rest, findType(families, fontFamily), families);
  }
  const family = getFamilyStyle(families[type] || families.plain);
  const weight = ios ? iosWeights[type] || iosWeights.plain : undefined;
  return [family, adaptList(style), weight];
};

/**
 * A browser's screen reader ignores the label of a mere text. So a text that is one element for it
 * contains its label, which only a screen reader finds, in place of the words on show.
 */
const writeLabel = (props: TypedTextProps): TextProps => {
  if (Platform.OS !== 'web' || !props.accessible || !props.accessibilityLabel) return props;
  const { accessibilityLabel, children, ...others } = props;
  return {
    ...others,
    children: (
      <>
        <Text aria-hidden>{children}</Text>
        <Text style={spokenStyle}>{accessibilityLabel}</Text>
      </>
    ),
  };
};

const spokenStyle = {
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  opacity: 0,
  userSelect: 'none',
} as const;

/** A text in the station's font. Its size follows the app's text size setting, not the system's. */
export const CustomTextBuilder = (
  { style, ...props }: TypedTextProps,
  type: CustomTextType = 'plain',
) => (
  <Text
    {...writeLabel(props)}
    // In a browser ids must be unique, so there is no common one.
    nativeID={Platform.OS === 'web' ? props.nativeID : 'CustomText'}
    allowFontScaling={false}
    style={buildStyle(style, type, themes[getTheme()].fonts.families)}
  />
);

const Plain = (props: TypedTextProps) => CustomTextBuilder(props, 'plain');
const Bold = (props: TypedTextProps) => CustomTextBuilder(props, 'bold');
const ExtraBold = (props: TypedTextProps) => CustomTextBuilder(props, 'extraBold');
const Italic = (props: TypedTextProps) => CustomTextBuilder(props, 'italic');

export const CustomText = Object.assign(
  ({ type, ...props }: CustomTextProps) => CustomTextBuilder(props, type),
  { Plain, Bold, ExtraBold, Italic },
);
