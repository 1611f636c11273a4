/*
 * Looks up places for the typed text and shows them as suggestions, or a notice with a retry if
 * the query has failed. The shared list knows its rows only by a string id, so a pick is turned
 * back into the full place before it goes to the parent.
 */
import { voidPromise } from '@radio/toolkit';
import { type PlaceInterface } from '@radio/weather';
import { OfflineOrFailedRoom } from '@/components/notices/EmptyRoom';
import { AboveKeyboard } from '@/components/places/AboveKeyboard';
import { PlaceSuggestions } from '@/components/places/PlaceSuggestions';
import { placeholderTranslator } from '@/config/placeholders';
import { selectWeatherScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { useWeatherLocationSuggestionsTextQuery } from './useWeatherLocationSuggestionsTextQuery';

type SuggestionsListProps = {
  queryString: string;
  onAddLocation: (place: PlaceInterface) => void;
};

/** The places that match the typed text. "None found" is shown only after an answer. */
export const SuggestionsList = ({ queryString, onAddLocation }: SuggestionsListProps) => {
  const { searchSuggestions, messageLocationIsNotFound } = useAppSelector(selectWeatherScreenTexts);
  const query = useWeatherLocationSuggestionsTextQuery(queryString);
  // Data is undefined before the first answer, hence the empty list. A query that shows
  // placeholder data also counts as successful, so isSuccess alone doesn't prove that this text
  // has been answered.
  const { data: suggestions = [], isError, isPlaceholderData, isSuccess, refetch } = query;
  if (isError) {
    return (
      <AboveKeyboard>
        <OfflineOrFailedRoom onRetry={() => voidPromise(refetch())} />
      </AboveKeyboard>
    );
  }
  return (
    <PlaceSuggestions
      emptyMessage={
        isSuccess && !isPlaceholderData
          ? placeholderTranslator(messageLocationIsNotFound, { place: queryString })
          : undefined
      }
      heading={searchSuggestions}
      onPick={(id) => {
        // Both sides are compared as strings: a locationId of 7 matches the id "7". An id that is
        // no longer among the suggestions is ignored.
        const place = suggestions.find(({ locationId }) => String(locationId) === id);
        if (place) onAddLocation(place);
      }}
      places={suggestions.map(({ locationId, name, district }) => ({
        id: String(locationId),
        name,
        detail: district,
      }))}
    />
  );
};
