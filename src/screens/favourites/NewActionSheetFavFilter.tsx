/*
 * Offers the filter methods and the two orders as radio buttons in one sheet. A choice is written
 * to the store at once, which moves the mark, and the sheet closes a moment later through a timer.
 * That timer belongs to the current opening of the sheet: closing, reopening or unmounting cancels
 * it.
 */
import { useEffect, useRef } from 'react';
import { ICON_FONT } from '@/components/icons/iconNames';
import { NewActionSheet } from '@/components/sheets/ActionSheet';
import { placeholderTranslator } from '@/config/placeholders';
import {
  selectActionSheetScreenTexts,
  selectFavoritesScreenTextsV2,
} from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { getSortedModalMethodLabel, useSortedAudioFavScreenModal } from './audioSorting';
import { FILTER_TYPES } from './filterAudios';

type Props = { isVisible: boolean; hide: () => void };

/** The listener sees the selection before the sheet closes. */
const HIDE_DELAY_MS = 500;

/**
 * Returns a function that calls hide after the delay. Each call replaces the timer before it, so
 * two choices 300 ms apart close the sheet once, 800 ms after the first.
 */
const useHideLater = (isVisible: boolean, hide: () => void) => {
  // Kept in a ref, so it survives the render that a choice causes. While it is undefined,
  // clearTimeout does nothing.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A listener who closes the sheet sooner may have opened it again by then.
  useEffect(() => () => clearTimeout(timer.current), [isVisible]);
  return (): void => {
    clearTimeout(timer.current);
    timer.current = setTimeout(hide, HIDE_DELAY_MS);
  };
};

const markChoice = (isChosen: boolean) => ({
  icon: isChosen ? ICON_FONT.RADIOBUTTON_FILLED : ICON_FONT.RADIOBUTTON_EMPTY,
  isChosen,
});

/** Chooses the filter and the order of the saved audios. */
export const NewActionSheetFavFilter = ({ isVisible, hide }: Props) => {
  const { activeFilterMethod, isReversed, setFilter } = useSortedAudioFavScreenModal();
  const { defaultModalTitleSuffix } = useAppSelector(selectActionSheetScreenTexts);
  const { orderLastAdded, orderFirstAdded } = useAppSelector(selectFavoritesScreenTextsV2);
  const hideLater = useHideLater(isVisible, hide);
  // Both groups come through here with only the part that changes, either a method or an order.
  const choose = (change: Parameters<typeof setFilter>[0]): void => {
    setFilter(change);
    hideLater();
  };

  const methods = Object.values(FILTER_TYPES).map((method) => ({
    id: method,
    label: getSortedModalMethodLabel(method),
    ...markChoice(method === activeFilterMethod),
    handle: () => choose({ method }),
  }));
  // The reversed order comes first: audios arrive in the order of saving, so reversing them puts
  // the last added on top.
  const orders = [true, false].map((reverse) => ({
    id: reverse ? 'lastAdded' : 'firstAdded',
    label: reverse ? orderLastAdded : orderFirstAdded,
    ...markChoice(reverse === isReversed),
    handle: () => choose({ reverse }),
  }));

  return (
    <NewActionSheet
      isVisible={isVisible}
      closeModal={hide}
      headerA11y={placeholderTranslator(defaultModalTitleSuffix, {
        length: methods.length + orders.length,
      })}
      actionGroups={[
        { label: 'Filter', icon: ICON_FONT.FILTER, actions: methods },
        { label: 'Sortierung', icon: ICON_FONT.SORTING, actions: orders },
      ]}
    />
  );
};
