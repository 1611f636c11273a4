/*
 * Connects the filter setting in the store with its wording and with the sheet that changes it.
 * The labels come from the configured screen texts through a getter and not a hook, so reading
 * them doesn't subscribe a component to changes.
 */
import { getFavoritesScreenTexts } from '@/config/getters';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  audioSortFilter,
  type AudioSortFilter,
  setAudioSortFilter,
} from '@/store/slices/globalSettingsSlice';

type Method = AudioSortFilter['filterMethod'];

/**
 * The satisfies clause makes the compiler demand a label for each filter method.
 */
const methodLabels = {
  allAudios: 'filterAllAudios',
  downloaded: 'filterDownloaded',
  lastChance: 'filterLastChance',
} as const satisfies Record<Method, string>;

export const getSortedModalMethodLabel = (method: Method): string =>
  getFavoritesScreenTexts()[methodLabels[method]];

/** Larger text leaves room for only one word. */
export const getSortedModalOrderLabel = (textFactor: number, isReversed: boolean): string => {
  const texts = getFavoritesScreenTexts();
  // A factor of exactly 1 still gets the long label; 1.2 gets the short one.
  if (textFactor > 1)
    return isReversed ? texts.orderLastAddedBigFont : texts.orderFirstAddedBigFont;
  return isReversed ? texts.orderLastAdded : texts.orderFirstAdded;
};

export const useSortedAudioFavScreenModal = () => {
  const dispatch = useAppDispatch();
  const { filterMethod, filterReverse } = useAppSelector(audioSortFilter);
  return {
    isReversed: filterReverse,
    activeFilterMethod: filterMethod,
    // A caller may give just one of the two: choosing an order dispatches filterMethod as
    // undefined beside the new filterReverse.
    setFilter: ({ method, reverse }: { method?: Method; reverse?: boolean }): void =>
      void dispatch(setAudioSortFilter({ filterMethod: method, filterReverse: reverse })),
  };
};
