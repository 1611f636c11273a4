import { Text, type TextProps } from 'react-native';
import { IconFontData } from '@/theme/iconFontData';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { setNotAccessible } from '@/components/a11y/utils';

/** Undefined if a key that was built at run time matches no icon. */
type IconFontProps = Omit<TextProps, 'children'> & { name?: string };

const characters = new Map<string, string>(
  IconFontData.glyphs.map(({ css, code }) => [css, String.fromCodePoint(code)]),
);

/** An icon drawn as text, so that it can also stand within a sentence. */
export const IconFont = ({ name, style, ...props }: IconFontProps) => {
  const styles = useThemedStyles(getStyles);
  return (
    <Text
      selectable={false}
      {...props}
      {...setNotAccessible()}
      allowFontScaling={false}
      style={[styles.icon, style, styles.glyph]}
    >
      {name === undefined ? null : characters.get(name)}
    </Text>
  );
};

const getStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    icon: { color: theme.colors.foreground, fontSize: calcFS(theme.fonts.sizes.large) },
    glyph: { fontFamily: IconFontData.name, fontWeight: 'normal', fontStyle: 'normal' },
  },
}));
