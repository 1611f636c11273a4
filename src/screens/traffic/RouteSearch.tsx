/*
 * Puts a search field above an area that depends on the text: the position button while it is
 * empty, suggestions as soon as something is typed. The text lives in the parent, and
 * `useOwnPosition` receives the same `onChangeText` as the field, so both ways of searching meet
 * in one value. A picked suggestion goes to the parent as a whole place, not just as a name.
 */
import { voidPromise } from '@radio/toolkit';
import { type Suggestion } from '@radio/traffic';
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { Activity } from '@/components/controls/Activity';
import { SearchField } from '@/components/controls/SearchField';
import { noteOpening } from '@/components/controls/secondTap';
import { OfflineOrFailedRoom } from '@/components/notices/EmptyRoom';
import { AboveKeyboard } from '@/components/places/AboveKeyboard';
import { OwnPositionButton } from '@/components/places/OwnPositionButton';
import { PlaceSuggestions } from '@/components/places/PlaceSuggestions';
import { selectTrafficScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { getColumn } from '@/theme/column';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { useLocationSuggestionsTextQuery } from './useLocationSuggestionsTextQuery';
import { useOwnPosition } from './useOwnPosition';

type RouteSearchProps = {
  text: string;
  onChangeText: (text: string) => void;
  onCancel: () => void;
  onPick: (place: Suggestion) => void;
};

/**
 * A component of its own, so that the query hook is mounted only while there is a text to search
 * for.
 */
const Suggestions = ({ text, onPick }: Pick<RouteSearchProps, 'text' | 'onPick'>) => {
  const texts = useAppSelector(selectTrafficScreenTexts);
  const { data, isError, isPlaceholderData, refetch } = useLocationSuggestionsTextQuery(text);
  if (isError) {
    return (
      <AboveKeyboard>
        <OfflineOrFailedRoom onRetry={() => voidPromise(refetch())} />
      </AboveKeyboard>
    );
  }
  const cities = data?.cities ?? [];
  // Placeholder data don't answer the current text, so "not found" has to wait for the real
  // result; otherwise it could flash up while the listener is still typing.
  const isAnswered = data !== undefined && !isPlaceholderData;
  return (
    <PlaceSuggestions
      emptyMessage={isAnswered ? texts.messageLocationNotFound : undefined}
      heading={texts.searchSuggestions}
      onPick={(id) => {
        // The ids are list indexes as strings, so "2" leads back to `cities[2]`. Names alone
        // wouldn't do, as places in different districts can share one.
        const place = cities[Number(id)];
        // An index without an entry, such as one from a longer, earlier list, is ignored.
        if (place) onPick(place);
      }}
      places={cities.map(({ name, district }, index) => ({
        id: String(index),
        name,
        detail: district,
      }))}
    />
  );
};

/** Searches for one end of the route: by its name, or by the listener's position. */
export const RouteSearch = ({ text, onChangeText, onCancel, onPick }: RouteSearchProps) => {
  const texts = useAppSelector(selectTrafficScreenTexts);
  const { isLocating, locate, cancel } = useOwnPosition(onChangeText);
  const styles = useThemedStyles(createStyles);
  // The button for the position lies where the listener has tapped to open the search.
  useEffect(noteOpening, []);
  // The text is checked first, so suggestions take the place of the spinner even if locating
  // hasn't ended.
  const renderFindings = (): ReactNode => {
    if (text) return <Suggestions onPick={onPick} text={text} />;
    return (
      <View style={styles.position}>
        {isLocating ? (
          <Activity animating size="small" />
        ) : (
          <OwnPositionButton label={texts.buttonGetCurrentLocation} onPress={locate} />
        )}
      </View>
    );
  };
  return (
    <View style={styles.search}>
      <SearchField
        autoFocus
        cancelLabel={texts.cancel}
        isSearching
        onCancel={onCancel}
        onChangeText={(next) => {
          // Comes before the new text is passed on: the position search writes through the same
          // callback, and typing takes precedence over it.
          cancel();
          onChangeText(next);
        }}
        placeholder={texts.searchPlaceholder}
        text={text}
      />
      <View style={styles.findings}>{renderFindings()}</View>
    </View>
  );
};

/**
 * Both `flex: 1` entries are needed: the outer one fills the page, the inner one gives the
 * findings the height left below the field.
 */
const createStyles = createStationStyle(({ theme: { layout, padding } }) => ({
  default: {
    search: {
      ...getColumn(layout),
      flex: 1,
      paddingTop: padding.medium,
      paddingHorizontal: padding.medium,
    },
    findings: { flex: 1 },
    position: { paddingTop: padding.xlarge },
  },
}));
