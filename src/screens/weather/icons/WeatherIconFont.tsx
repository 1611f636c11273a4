import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { Path, Svg } from '@/platform/svg';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { weatherIconFontSelection } from './weatherIconFontSelection';

export type GlyphStyle = Pick<TextStyle, 'color' | 'fontSize'>;

type WeatherIconFontProps = {
  name: string;
  /** Font size and colour apply to the icon. */
  style?: StyleProp<GlyphStyle>;
};

const GRID = 24;
const PEN = 1.7;

const icons = new Map(
  weatherIconFontSelection.icons.map(({ icon, properties }) => [properties.name, icon]),
);

/** With forced colours the page's own style draws the lines in the colour of its texts. */
const markLines: object = { dataSet: { lines: '' } };

/** One weather icon, drawn with lines like the app's other icons. */
export const WeatherIconFont = ({ name, style }: WeatherIconFontProps) => {
  const styles = useThemedStyles(createStyles);
  const { fontSize, color } = StyleSheet.flatten([styles.glyph, style]);
  const icon = icons.get(name);
  if (!icon) return null;
  return (
    <View {...setNotAccessible()} {...markLines}>
      <Svg width={fontSize} height={fontSize} viewBox={`0 ${-icon.lift} ${GRID} ${GRID}`}>
        {icon.paths.map((path, index) => (
          <Path
            key={path}
            d={path}
            fill="none"
            stroke={color}
            strokeLinecap="round"
            strokeLinejoin="round"
            strokeWidth={icon.attrs[index]?.strokeWidth ?? PEN}
          />
        ))}
      </Svg>
    </View>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    glyph: { color: theme.colors.foreground, fontSize: calcFS(theme.fonts.sizes.large) },
  },
}));
