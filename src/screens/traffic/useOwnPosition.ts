import { handleError, voidPromise } from '@radio/toolkit';
import { apiHelpers, fetchLocationForGeo } from '@radio/traffic';
import { useEffect, useRef, useState } from 'react';
import { getGeoLocation } from '@/components/places/getGeoLocation';
import { selectTrafficScreenTexts } from '@/config/screenSelectors';
import { selectEndpointConfig } from '@/config/selectors';
import { dialogs } from '@/platform/dialogs';
import { useAppSelector } from '@/store/hooks';

/** Time for the keyboard and the system's dialog to close. */
const SETTLE_MS = 100;

type Coordinates = { latitude: number; longitude: number };

/** Finds the name of the listener's current place; if there is none, a text that says so. */
export const useOwnPosition = (onFound: (name: string) => void) => {
  const texts = useAppSelector(selectTrafficScreenTexts);
  const { weatherTrafficEnpoints } = useAppSelector(selectEndpointConfig);
  const [isLocating, setLocating] = useState(false);
  /**
   * Finding a position can take twenty seconds. By then the listener may be typing, have left, or
   * have begun another search.
   */
  const wanted = useRef<symbol>(undefined);
  const cancel = (): void => {
    wanted.current = undefined;
    setLocating(false);
  };
  useEffect(
    () => () => {
      wanted.current = undefined;
    },
    [],
  );

  const handleSetGeo = async ({ latitude, longitude }: Coordinates): Promise<string> => {
    const place = await fetchLocationForGeo(latitude, longitude, weatherTrafficEnpoints);
    if (place.error !== undefined) {
      handleError('Error: fetchLocationForGeo', { topic: 'UserRoute:handleSetGeo' });
    }
    return (apiHelpers.checkNRW(place) && place.name) || texts.locationNotFound;
  };

  const handleGetGeo = async (): Promise<void> => {
    const search = Symbol('search');
    const isWanted = (): boolean => wanted.current === search;
    wanted.current = search;
    setLocating(true);
    try {
      const { coords } = await getGeoLocation();
      await new Promise((resolve) => setTimeout(resolve, SETTLE_MS));
      const name = await handleSetGeo(coords);
      if (isWanted()) onFound(name);
    } catch (error) {
      handleError(error, { topic: 'UserRoute:handleGetGeo' });
      if (isWanted()) {
        dialogs.alert(texts.geoLocationDeniedTitle, texts.geoLocationDeniedMessage, [
          { text: 'OK' },
        ]);
      }
    }
    if (isWanted()) cancel();
  };

  return { isLocating, locate: () => voidPromise(handleGetGeo()), cancel };
};
