/*
 * Lets the listener choose the two ends of a route as a local draft, which starts from the stored
 * route. The page shows the search while an end is being chosen, and the overview of both ends
 * otherwise. Saving writes the draft to the store, shows a message and, after a pause, moves on to
 * the detail page. If a stored route has lost an end, leaving the page goes through the leave
 * check first.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { voidPromise } from '@radio/toolkit';
import { type Suggestion } from '@radio/traffic';
import { useState } from 'react';
import { Page } from '@/components/layout/Page';
import { tellAndWait } from '@/components/places/tellAndWait';
import { selectTrafficScreenTexts } from '@/config/screenSelectors';
import { dialogs } from '@/platform/dialogs';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { usePageLayer } from '@/signals/layers';
import { goBack } from '@/signals/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  getTrafficArea,
  type TrafficArea,
  updateAreaTraffic,
} from '@/store/slices/trafficWeatherModuleSlice';
import { isSamePlace, makeRoute, readRoute, type RouteEnd, type RoutePlaces } from './routePlaces';
import { RouteOverview } from './RouteOverview';
import { RouteSearch } from './RouteSearch';
import { useLeaveCheck } from './useLeaveCheck';

/** How long the message is shown before the page changes. */
const SHOW_MS = 500;

/** `shown` are the places on the page, unless the listener searches for one. */
const useSave = (shown?: RoutePlaces) => {
  const { snackbarSaveRoute } = useAppSelector(selectTrafficScreenTexts);
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  // After the waits, `latest.current` holds the places of the newest render, while `shown` is
  // still the object from the render in which saving began. They are compared by identity, so an
  // edit or an open search stops the page change.
  const latest = useLatestRef(shown);
  return async (route: TrafficArea): Promise<void> => {
    // The store is updated before the waits, so leaving the page during the message doesn't lose
    // the route.
    dispatch(updateAreaTraffic(route));
    await tellAndWait(snackbarSaveRoute);
    await new Promise((resolve) => setTimeout(resolve, SHOW_MS));
    // The listener may have left the page in the meantime, or be changing the route again.
    if (!navigation.isFocused() || latest.current !== shown) return;
    const page = { screen: 'TrafficPersonalizedDetailScreen' };
    navigation.dispatch(StackActions.popTo('TrafficDetail', page));
  };
};

/** Sets, changes and deletes the listener's route. */
export const UserRoute = () => {
  const texts = useAppSelector(selectTrafficScreenTexts);
  const stored = readRoute(useAppSelector(getTrafficArea));
  // The state keeps the value of the first render. A page that was opened without a route
  // therefore doesn't ask on leaving, even if one end has been chosen.
  const [hadRoute] = useState(stored.START !== undefined);
  const [places, setPlaces] = useState<RoutePlaces>(stored);
  const [searchTarget, setSearchTarget] = useState<RouteEnd>();
  const [searchText, setSearchText] = useState('');
  // An open search counts as "no places shown", which holds back the page change of a save that is
  // still waiting. Cancelling the search brings back the same `places` object, so the change can
  // still happen.
  const save = useSave(searchTarget ? undefined : places);
  const closeSearch = (): void => setSearchTarget(undefined);
  const route = makeRoute(places);
  // Compares by value, because readRoute builds new objects at each render and an identity check
  // would report a change every time.
  const isChanged =
    !isSamePlace(places.START, stored.START) ||
    !isSamePlace(places.DESTINATION, stored.DESTINATION);

  usePageLayer(searchTarget !== undefined, closeSearch);
  useLeaveCheck(hadRoute && !route);

  const setLocation = (end: RouteEnd, place: Suggestion): void => {
    // A deleted end remains in the object with the value undefined, which doesn't match a picked
    // place. If the place is already in use, the search stays open with its text, so that the
    // listener can pick another one.
    if (Object.values(places).some((other) => isSamePlace(other, place))) {
      const { equalStartDestErrorTitle, equalStartDestErrorMessage } = texts;
      dialogs.alert(equalStartDestErrorTitle, equalStartDestErrorMessage, [{ text: 'OK' }]);
      return;
    }
    setPlaces({ ...places, [end]: place });
    // The text is cleared after a pick but not on cancelling, so a cancelled search shows its text
    // again when it is reopened.
    setSearchText('');
    closeSearch();
  };

  const deleteLocation = (end: RouteEnd): void => setPlaces({ ...places, [end]: undefined });

  return (
    <Page onAccessibilityEscape={goBack}>
      {searchTarget ? (
        <RouteSearch
          onCancel={closeSearch}
          onChangeText={setSearchText}
          onPick={(place) => setLocation(searchTarget, place)}
          text={searchText}
        />
      ) : (
        <RouteOverview
          onAdd={setSearchTarget}
          onDelete={deleteLocation}
          onSave={route && isChanged ? () => voidPromise(save(route)) : undefined}
          places={places}
        />
      )}
    </Page>
  );
};
