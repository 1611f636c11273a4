/*
 * Finds the listener's place in two steps, the device's position and then the weather service's
 * place for it, and offers both as one mutation. A failed position ends the search quietly with
 * undefined, whereas a failed request makes the mutation fail. Failure messages appear only if the
 * search is still wanted and the listener is still on the page where it began. The caller supplies
 * the first check, and watchPage the second.
 */
import { CustomError, handleError } from '@radio/toolkit';
import { getLocationsFromGeo, type PlaceInterface, truncateUrl } from '@radio/weather';
import { useMutation, type UseMutationOptions } from '@tanstack/react-query';
import { getGeoLocation } from '@/components/places/getGeoLocation';
import { announceAndWait } from '@/components/places/tellAndWait';
import { getEndpointConfig } from '@/config/getters';
import { selectWeatherScreenTexts } from '@/config/screenSelectors';
import { showRequestFailure } from '@/config/userMessages';
import { dialogs } from '@/platform/dialogs';
import { type DevicePosition } from '@/platform/position/types';
import { watchPage } from '@/signals/navigation';
import { showSnackbar } from '@/signals/snackbar';
import { store } from '@/store/store';
import { homeFederalState } from './homeFederalState';

/** A place of the region; null without a result; undefined if the listener was told why. */
type GeoResult = PlaceInterface | null | undefined;

/**
 * Reads the store directly, because the functions here run outside of rendering, where hooks can't
 * be called.
 */
const getTexts = () => selectWeatherScreenTexts(store.getState());

/** False once the listener has cancelled the search, which can take twenty seconds. */
type IsWanted = () => boolean;

const findPosition = async (isWanted: IsWanted): Promise<DevicePosition | undefined> => {
  // Has to be taken before the wait, so that the later check refers to the page on which the
  // search began.
  const isSamePage = watchPage();
  try {
    // Without the await, a rejected promise would leave the function without passing through the
    // catch below.
    return await getGeoLocation();
  } catch (error) {
    handleError(error, { topic: 'WeatherSettingsScreen:handleGetGeo' });
    const { geoLocationDeniedTitle, geoLocationDeniedMessage } = getTexts();
    if (isSamePage() && isWanted()) {
      dialogs.alert(geoLocationDeniedTitle, geoLocationDeniedMessage, [{ text: 'OK' }]);
    }
    // The mutation counts as successful with this, so handleFailure doesn't report the same error
    // again.
    return undefined;
  }
};

const findPlace = async ({ coords }: DevicePosition, isWanted: IsWanted): Promise<GeoResult> => {
  const { url, resources } = getEndpointConfig().weatherTrafficEnpoints.weatherService;
  const place = (await getLocationsFromGeo(
    String(coords.latitude),
    String(coords.longitude),
    truncateUrl(`${url}${resources.placeByCoordinate}`),
  )) as PlaceInterface | null;
  // Asked after the request, since the listener may have cancelled meanwhile. The result is
  // undefined because null would make the page say that no station was found.
  if (!isWanted()) return undefined;
  // Covers null as well as an answer without an id or a name, such as an empty object.
  if (!place?.locationId || !place.name) return null;
  if (place.federalState === homeFederalState) return place;
  const message = `${place.name} ${getTexts().geoNotInNrw}`;
  showSnackbar(message, { isSpoken: true });
  await announceAndWait(message);
  return undefined;
};

const locate = async (isWanted: IsWanted = () => true): Promise<GeoResult> => {
  const position = await findPosition(isWanted);
  // Without a position the undefined is passed on and no request is sent.
  return position && findPlace(position, isWanted);
};

/**
 * The parameters follow onError: the error, the variable given to mutate, and the context, which
 * is the function that watchPage returned in onMutate. Errors of the position don't arrive here,
 * as findPosition catches them.
 */
const handleFailure = (
  cause: unknown,
  isWanted: IsWanted = () => true,
  isSamePage: () => boolean = () => true,
): void => {
  // Only the message depends on these checks; the error goes to handleError in any case.
  if (isSamePage() && isWanted()) showRequestFailure();
  const error = new CustomError(cause);
  const { name, message } = error;
  handleError(error, {
    topic: 'WeatherSettingsScreen:handleSetGeo',
    tags: { content: 'text', backend: 'wetter' },
    extra: {
      info: 'getLocationsFromGeo or getLocationsFromOSM or ...',
      location: 'handleSetGeo',
      file: 'WeatherSettingsScreen',
      name,
      message,
    },
  });
};

/** Finds the listener's current place. */
export const useWeatherGeoMutation = (
  options: Omit<
    UseMutationOptions<GeoResult, Error, IsWanted | undefined, () => boolean>,
    'mutationFn' | 'onMutate' | 'onError'
  > = {},
) => useMutation({ ...options, mutationFn: locate, onMutate: watchPage, onError: handleFailure });
