/*
 * Two small views for the search without typed text: one offers the button for the position, the
 * other says that no weather station was found. They share one style factory and hold no state, so
 * the component that renders them decides when each one appears.
 */
import { View } from 'react-native';
import { useAnnouncement } from '@/components/a11y/screenReader';
import { OwnPositionButton } from '@/components/places/OwnPositionButton';
import { CustomText } from '@/components/text/CustomText';
import { selectWeatherScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** Shown before the listener types: offers to use their position. */
export const EmptySuggestionsView = ({ onGetGeo }: { onGetGeo: () => void }) => {
  const { buttonGetCurrentLocation } = useAppSelector(selectWeatherScreenTexts);
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.space}>
      <OwnPositionButton label={buttonGetCurrentLocation} onPress={onGetGeo} />
    </View>
  );
};

/**
 * Rendering this view is what hands the message to the announcement hook, so mount it only once a
 * search has ended without a place.
 */
export const WeatherStationNotFoundView = () => {
  const { messageWeatherStationNotFound } = useAppSelector(selectWeatherScreenTexts);
  const styles = useThemedStyles(createStyles);
  useAnnouncement(messageWeatherStationNotFound);
  return <CustomText style={styles.message}>{messageWeatherStationNotFound}</CustomText>;
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  // Also the base of the line height, which follows the text scaling: a size of 20 gives lines of
  // 28.
  const size = calcFS(theme.fonts.sizes.large);
  return {
    default: {
      space: { paddingTop: theme.padding.xxlarge },
      message: {
        paddingTop: theme.padding.xxlarge,
        paddingHorizontal: theme.padding.medium,
        color: theme.colors.text,
        fontSize: size,
        lineHeight: 1.4 * size,
        textAlign: 'center',
      },
    },
  };
});
