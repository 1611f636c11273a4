/*
 * Draws one saved place as a row that is removed by a swipe or with the bin, and moved with a
 * handle if the parent allows sorting. Both ways of removing run the same function, which takes
 * the place out of the store and then tells the listener. The row doesn't know the list: its
 * position, its lifted state and the move callback come from the parent.
 */
import { voidPromise } from '@radio/toolkit';
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { SwipeDelete } from '@/components/controls/SwipeDelete';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { type SortableRowState } from '@/components/sortable/SortableList';
import { SortHandle } from '@/components/sortable/SortHandle';
import { CustomText } from '@/components/text/CustomText';
import { placeholderTranslator } from '@/config/placeholders';
import { selectWeatherScreenA11yTexts, selectWeatherScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { type SavedWeatherCity } from '@/store/slices/trafficWeatherModuleSlice';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { removeItemFromSavedCities } from './savedCities';

type SavedCityRowProps = {
  city: SavedWeatherCity;
  /**
   * Locks the swipe and adds the shadow, so that a row can't be removed while it is being moved.
   * The plain list leaves it out.
   */
  isLifted?: boolean;
  /** Only given if there are rows to sort. */
  sorting?: { move: SortableRowState['move']; position: string };
  /**
   * Set by the plain list for screen readers; sortable rows go without a border.
   */
  hasBorder?: boolean;
};

/**
 * The labels of the handle and the bin are both given the region, so that the same buttons in
 * different rows can be told apart by ear.
 */
export const SavedCityRow = (props: SavedCityRowProps) => {
  const { city, isLifted, sorting, hasBorder = false } = props;
  const { snackbarLocationDeleted } = useAppSelector(selectWeatherScreenTexts);
  const { removeRegion, iconSortLocation } = useAppSelector(selectWeatherScreenA11yTexts);
  // With enlarged text only two lines of the name are allowed instead of three, because the row's
  // height doesn't grow with the font.
  const isLarge = useAppSelector(getTextFactor) > 1;
  const styles = useThemedStyles(createStyles, { hasBorder });
  // The promise lasts until the listener has been told. Calling it again for a place that is
  // already gone changes nothing, because removeItemFromSavedCities then returns early.
  const remove = (): Promise<void> => removeItemFromSavedCities(city, snackbarLocationDeleted);
  return (
    <SwipeDelete
      containerStyle={[styles.frame, isLifted ? styles.lifted : null]}
      hideText
      isLocked={isLifted}
      onSwipe={remove}
    >
      <View style={styles.row} testID="saved-city">
        <View {...setNotAccessible()} style={styles.place}>
          {/* As many lines as the row is high: all rows have the same height. */}
          <CustomText numberOfLines={isLarge ? 2 : 3} style={styles.name}>
            {city.region}
          </CustomText>
        </View>
        {sorting ? (
          <SortHandle
            label={`${iconSortLocation}: ${city.region}, ${sorting.position}`}
            onMove={sorting.move}
          />
        ) : null}
        <CustomTouchableOpacity
          accessible
          accessibilityLabel={placeholderTranslator(removeRegion, { region: city.region })}
          accessibilityRole="button"
          onPress={() => voidPromise(remove())}
          style={styles.bin}
        >
          <IconFont name={ICON_FONT.BIN} style={styles.icon} />
        </CustomTouchableOpacity>
      </View>
    </SwipeDelete>
  );
};

/**
 * Fixed on purpose of equal rows: SavedCitiesList gives the sortable list 88 for each row, which
 * is this height and a gap of 8.
 */
const HEIGHT = 80;
const RADIUS = 8;

const createStyles = createStationStyle(
  ({ theme, calcFS, hasBorder }: StyleFactoryParams & { hasBorder: boolean }) => {
    // The frame carries the shadow of a lifted row and the inner row carries the background, so
    // both need the same corners. That is why vivanto sets the radius to 0 in two places.
    const { colors, fonts, padding } = theme;
    return {
      default: {
        frame: { borderRadius: RADIUS },
        lifted: { boxShadow: '0 6px 20px rgba(0, 0, 0, 0.35)' },
        row: {
          flexDirection: 'row',
          alignItems: 'center',
          height: HEIGHT,
          paddingLeft: padding.medium,
          paddingRight: padding.small,
          borderWidth: hasBorder ? 1 : 0,
          borderColor: colors.greyish,
          borderRadius: RADIUS,
          backgroundColor: colors.buttonBackground,
        },
        place: { flex: 1 },
        name: { color: colors.foreground, fontSize: calcFS(fonts.sizes.large) },
        bin: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
        icon: { color: colors.subText, fontSize: 20 },
      },
      vivanto: { frame: { borderRadius: 0 }, row: { borderRadius: 0 } },
    };
  },
);
