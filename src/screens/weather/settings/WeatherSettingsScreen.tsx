import { NavigationContext } from '@react-navigation/native';
import { voidPromise } from '@radio/toolkit';
import { type PlaceInterface } from '@radio/weather';
import { type ComponentRef, type ReactNode, use, useRef, useState } from 'react';
import { View } from 'react-native';
import { offerFocus } from '@/components/a11y/utils';
import { isStillSearch } from '@/components/controls/keepFocus';
import { type FieldElement, SearchField } from '@/components/controls/SearchField';
import { Page } from '@/components/layout/Page';
import { AboveKeyboard } from '@/components/places/AboveKeyboard';
import { selectWeatherScreenTexts } from '@/config/screenSelectors';
import { dialogs } from '@/platform/dialogs';
import { keyboard } from '@/platform/keyboard';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { isLayerOpen } from '@/signals/layers';
import { goBack } from '@/signals/navigation';
import { useAppSelector } from '@/store/hooks';
import { getWeatherSavedCities } from '@/store/slices/trafficWeatherModuleSlice';
import { getColumn } from '@/theme/column';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { EmptyRoomView } from './EmptyRoomView';
import { EmptySuggestionsView, WeatherStationNotFoundView } from './EmptySuggestionsView';
import { SavedCitiesList } from './SavedCitiesList';
import { saveCity } from './savedCities';
import { SuggestionsList } from './SuggestionsList';
import { useWeatherGeoMutation } from './useWeatherGeoMutation';

/** Finds, sorts and removes the places for the weather. */
export const WeatherSettingsScreen = () => {
  const texts = useAppSelector(selectWeatherScreenTexts);
  const hasPlaces = useAppSelector(getWeatherSavedCities).length > 0;
  // A link may open this page below the introduction, whose button the keyboard would cover.
  const [opensSearch] = useState(!hasPlaces && !isLayerOpen());
  const [text, setText] = useState('');
  const [isFocused, setFocused] = useState(false);
  const field = useRef<FieldElement>(null);
  const heading = useRef<ComponentRef<typeof View>>(null);
  const navigation = use(NavigationContext);
  const styles = useThemedStyles(createStyles);

  const resetInput = (): void => {
    field.current?.blur();
    setFocused(false);
    setText('');
  };
  const latestText = useLatestRef(text);
  /** Until a place is found, saved and read out, the listener may have left the page. */
  const isOpen = (): boolean => navigation?.isFocused() !== false;
  /** Keeps what the listener has typed since: finding a position can take twenty seconds. */
  const addLocation = async (place: PlaceInterface, textBefore?: string): Promise<void> => {
    const isNew = await saveCity(place, texts.snackbarLocationSaved);
    if (!isNew) {
      if (isOpen()) dialogs.alert(texts.messageLocationIsDuplicate);
    } else if (latestText.current === textBefore) {
      resetInput();
      // The chosen suggestion is gone, and the next control would remove a place.
      if (isOpen()) offerFocus(() => heading.current);
    }
  };
  /** The search for the position, with the text at its start; undefined while there is none. */
  const geoSearch = useRef<{ textBefore: string }>(undefined);
  const endGeoSearch = (): void => {
    geoSearch.current = undefined;
  };
  const {
    data: foundPlace,
    mutate,
    reset,
  } = useWeatherGeoMutation({
    onSuccess: (place) => {
      if (place) voidPromise(addLocation(place, geoSearch.current?.textBefore));
    },
  });
  const locate = (): void => {
    // A double tap would add the place twice, and then report that it already exists.
    if (geoSearch.current) return;
    const search = { textBefore: text };
    geoSearch.current = search;
    // It would cover the answer.
    keyboard.dismiss();
    mutate(() => geoSearch.current === search, { onSettled: endGeoSearch });
  };
  const cancel = (): void => {
    endGeoSearch();
    reset();
    resetInput();
  };

  const isNotFound = foundPlace === null;
  const renderSearch = (): ReactNode =>
    text ? (
      <SuggestionsList
        onAddLocation={(place) => voidPromise(addLocation(place, text))}
        queryString={text}
      />
    ) : (
      <AboveKeyboard>
        <EmptySuggestionsView onGetGeo={locate} />
        {isNotFound ? <WeatherStationNotFoundView /> : null}
      </AboveKeyboard>
    );

  return (
    <Page onAccessibilityEscape={goBack}>
      <View style={styles.column}>
        <View
          onBlur={(event) => {
            if (!isStillSearch(event) && !geoSearch.current) setFocused(false);
          }}
          onFocus={() => setFocused(true)}
          style={isFocused ? styles.search : null}
        >
          <SearchField
            fieldRef={field}
            autoFocus={opensSearch}
            // Without the focus there are no suggestions, and Return is the key to get them.
            blurOnSubmit={false}
            isSearching={isFocused}
            onCancel={isFocused ? cancel : undefined}
            onChangeText={setText}
            placeholder={texts.inputPlaceHolder}
            text={text}
          />
          {isFocused ? renderSearch() : null}
        </View>
        {isFocused ? null : hasPlaces ? (
          <SavedCitiesList headingRef={heading} />
        ) : (
          <EmptyRoomView isNotFound={isNotFound} onGetGeo={locate} />
        )}
      </View>
    </Page>
  );
};

const createStyles = createStationStyle(({ theme: { layout, padding } }) => ({
  default: {
    column: {
      ...getColumn(layout),
      flex: 1,
      paddingTop: padding.medium,
      paddingHorizontal: padding.medium,
    },
    search: { flex: 1 },
  },
}));
