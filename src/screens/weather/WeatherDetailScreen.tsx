/*
 * Shows the weather page of one saved place. The screen takes the location id from the route's key
 * parameter and passes it to the inner page, which picks the matching record out of the answer of
 * the weather query and spreads its fields into WeatherElement. If no record matches, a short text
 * takes the place of the whole page, including the button that leads to the settings.
 */
import { type ParamListBase, type RouteProp, useRoute } from '@react-navigation/native';
import { type WeatherObjectInterface } from '@radio/weather';
import { ScrollView, View } from 'react-native';
import { useWeatherQuery } from '@/api/weather';
import { CtaButton } from '@/components/controls/CtaButton';
import { Page } from '@/components/layout/Page';
import { CustomText } from '@/components/text/CustomText';
import { selectWeatherScreenTexts } from '@/config/screenSelectors';
import { goBack, navigate } from '@/signals/navigation';
import { useAppSelector } from '@/store/hooks';
import { getColumn } from '@/theme/column';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { WeatherElement } from './WeatherElement';

/**
 * Here key is the location id of the place, not React's or the route's own key. Both levels are
 * optional, so a route without parameters ends in the text for missing data instead of a crash.
 */
type WeatherRoute = RouteProp<ParamListBase> & { params?: { key?: number } };

const WeatherPage = ({ locationId }: { locationId?: number }) => {
  const { dataScreenNoWeatherData, dataScreenButtonEditLocation } =
    useAppSelector(selectWeatherScreenTexts);
  const { data } = useWeatherQuery();
  const styles = useThemedStyles(createStyles);
  // Without the check for undefined, a missing parameter would match a record that has no location
  // id, since undefined equals undefined.
  const record = data?.find(
    (one): one is WeatherObjectInterface =>
      one.locationId !== undefined && one.locationId === locationId,
  );
  // This also covers the time before the first answer, when data is still undefined.
  if (!record) return <CustomText style={styles.noData}>{dataScreenNoWeatherData}</CustomText>;
  return (
    <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
      <WeatherElement {...record} />
      <View style={styles.button}>
        <CtaButton
          accessibilityLabel={dataScreenButtonEditLocation}
          onPress={() => navigate('WeatherSettings')}
        >
          {dataScreenButtonEditLocation}
        </CtaButton>
      </View>
    </ScrollView>
  );
};

/** The weather of one saved place. */
export const WeatherDetailScreen = () => {
  const { params } = useRoute<WeatherRoute>();
  return (
    <Page onAccessibilityEscape={goBack}>
      <WeatherPage locationId={params?.key} />
    </Page>
  );
};

/**
 * The line height follows the scaled font size: a size of 20 gives 28. The bottom inset is part of
 * the scrolled content, so the button can be scrolled clear of the screen's lower edge.
 */
const createStyles = createStationStyle(({ theme, calcFS, insets }) => {
  const { colors, fonts, layout, padding } = theme;
  const size = calcFS(fonts.sizes.large);
  return {
    default: {
      noData: {
        padding: padding.xxlarge,
        color: colors.text,
        fontSize: size,
        lineHeight: 1.4 * size,
        textAlign: 'center',
      },
      content: {
        ...getColumn(layout),
        paddingTop: padding.xlarge,
        paddingBottom: insets.bottom,
      },
      button: { alignItems: 'center', marginVertical: 20 },
    },
  };
});
