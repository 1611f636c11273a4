/*
 * Shows the saved places under a heading, as sortable rows or, while a screen reader is on, as a
 * plain list in the same order. The places come from the store. A finished sort is dispatched as a
 * whole new list, and the selector then brings that order back to the rows. The scroll view and
 * the sortable list each get their part of the props from one edge scroll hook, so they belong
 * together.
 */
import { type ComponentRef, type Ref } from 'react';
import { ScrollView, View } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { SortableList } from '@/components/sortable/SortableList';
import { useEdgeScroll } from '@/components/sortable/useEdgeScroll';
import { CustomText } from '@/components/text/CustomText';
import { selectWeatherScreenTexts } from '@/config/screenSelectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  getWeatherSavedCities,
  type SavedWeatherCity,
  updateCitiesWeather,
} from '@/store/slices/trafficWeatherModuleSlice';
import { RING_ROOM } from '@/theme/focusRing';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { SavedCityRow } from './SavedCityRow';

/**
 * SavedCityRow draws 80 of this height, and the other 8 are the gap between rows. A change to one
 * height has to consider the other.
 */
const ROW_HEIGHT = 88;

/**
 * Works as a key because saveCity refuses a place whose locationId is already on the list.
 */
const getKey = ({ locationId }: SavedWeatherCity): string => String(locationId);

/**
 * The parent owns the ref: it offers the focus to the heading after a place has been added.
 */
type SavedCitiesListProps = { headingRef: Ref<ComponentRef<typeof View>> };

/** The listener's saved places, in their chosen order. */
export const SavedCitiesList = ({ headingRef }: SavedCitiesListProps) => {
  const { headlineAddedLocation } = useAppSelector(selectWeatherScreenTexts);
  const cities = useAppSelector(getWeatherSavedCities);
  const dispatch = useAppDispatch();
  const isScreenReaderOn = useScreenReader();
  const { pageProps, listProps } = useEdgeScroll();
  const styles = useThemedStyles(createStyles);
  // A single place has nowhere to move, so its row gets no sort handle.
  const canSort = cities.length > 1;
  // Replaces the stored list, so the sorted one has to contain all places.
  const releaseDraggableRow = (sorted: SavedWeatherCity[]): void =>
    void dispatch(updateCitiesWeather(sorted));

  return (
    <ScrollView {...pageProps} contentContainerStyle={styles.content} style={styles.list}>
      <View
        ref={headingRef}
        accessible
        accessibilityRole="header"
        aria-level={2}
        style={styles.headingFrame}
      >
        <CustomText.Bold style={styles.heading}>{headlineAddedLocation}</CustomText.Bold>
      </View>
      {isScreenReaderOn ? (
        <View style={styles.plain}>
          {cities.map((city) => (
            <SavedCityRow key={getKey(city)} city={city} hasBorder />
          ))}
        </View>
      ) : (
        <SortableList
          {...listProps}
          getKey={getKey}
          items={cities}
          onSort={releaseDraggableRow}
          renderRow={(city, { isLifted, move }) => {
            // Becomes part of the handle's label and counts from 1: the second of three places
            // gives "2 von 3". indexOf compares by identity, so a copy of the city would give 0.
            const position = `${cities.indexOf(city) + 1} von ${cities.length}`;
            return (
              <SavedCityRow
                city={city}
                isLifted={isLifted}
                sorting={canSort ? { move, position } : undefined}
              />
            );
          }}
          rowHeight={ROW_HEIGHT}
        />
      )}
    </ScrollView>
  );
};

/**
 * RING_ROOM is added as a margin around the heading and taken off its padding again, so the
 * distance above and below the text stays at xlarge. The content's horizontal padding likewise
 * makes up for the list's negative margin.
 */
const createStyles = createStationStyle(({ theme, calcFS, insets }) => ({
  default: {
    // Extends to the screen's edges, because a lifted row is wider than the others.
    list: { marginHorizontal: -theme.padding.medium },
    content: {
      paddingHorizontal: theme.padding.medium,
      paddingBottom: theme.padding.xlarge + insets.bottom,
    },
    headingFrame: { marginVertical: RING_ROOM },
    heading: {
      paddingVertical: theme.padding.xlarge - RING_ROOM,
      color: theme.colors.mainText,
      fontSize: calcFS(theme.fonts.sizes.large),
    },
    plain: { gap: theme.padding.small },
  },
}));
