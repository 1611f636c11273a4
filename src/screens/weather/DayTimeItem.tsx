/*
 * Draws a tile with a label above a forecast icon, and offers both to screen readers as one image
 * with a combined text. The width of the tile follows from the window and the text factor, and the
 * outer margins from its position in the row.
 */
import { useWindowDimensions, View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { WeatherIconAsset } from './icons/WeatherIconAsset';
import { getForecastWeatherIconLable, WEATHER_ICON_TYPE } from './icons/weatherIcons';

type DayTimeItemProps = { iconId: number; label: string; first?: boolean; last?: boolean };

/** The weather of one part of the day. */
export const DayTimeItem = ({ iconId, label, first = false, last = false }: DayTimeItemProps) => {
  // The hook renders the tile again when the window changes, for example on rotation, so the width
  // stays up to date.
  const { width } = useWindowDimensions();
  const styles = useThemedStyles(createStyles, { first, last, width });
  return (
    <View
      accessible
      accessibilityLabel={`${label} ${getForecastWeatherIconLable(iconId)}`}
      role="img"
      style={styles.tile}
    >
      <View {...setNotAccessible()} style={styles.content}>
        <CustomText numberOfLines={1} style={styles.label}>
          {label}
        </CustomText>
        <WeatherIconAsset
          iconId={iconId}
          iconStyle={styles.icon}
          iconType={WEATHER_ICON_TYPE.FORECAST}
        />
      </View>
    </View>
  );
};

type Params = StyleFactoryParams & { first: boolean; last: boolean; width: number };

/** Four tiles share the row. With larger text they keep room for their label, and scroll. */
const getWidth = ({ theme: { layout, padding }, textFactor, width }: Params): number => {
  // The least width grows in steps: 70 up to a factor of 1, 100 above that, and 120 from 2 on.
  const least = textFactor >= 2 ? 120 : textFactor > 1 ? 100 : 70;
  // With a window of 390 below the content limit and a small padding of 8, a quarter is (390 - 24)
  // / 4 = 91.5. That wins over 70 at normal text size. At a factor of 1.5 the least width of 100
  // wins, and four tiles need 400, more than the window has.
  return Math.max(least, (Math.min(layout.maxContentWidth, width) - 3 * padding.small) / 4);
};

const createStyles = createStationStyle((params: Params) => {
  const { theme, calcFS, textFactor, first, last } = params;
  const { border, colors, fonts, padding } = theme;
  return {
    default: {
      tile: {
        width: getWidth(params),
        marginLeft: first ? padding.small : 0,
        marginRight: last ? padding.small : 0,
        paddingVertical: padding.main,
        borderRadius: border.teaser,
        backgroundColor: colors.background,
      },
      content: { alignItems: 'center', gap: padding.small },
      label: { color: colors.foreground, fontSize: calcFS(fonts.sizes.base) },
      icon: { fontSize: textFactor > 1 ? 50 : 40 },
    },
  };
});
