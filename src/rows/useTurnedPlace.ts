import { voidPromise } from '@radio/toolkit';
import { type FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { Dimensions, type ScaledSize, useWindowDimensions } from 'react-native';

type Place = { index: number; viewOffset: number };

/** A row that begins further down, as a part of the shorter side, is hidden on the turned screen. */
const REACH = 0.75;

/** The first row that begins on the screen, or the one that fills it. */
const findPlace = <Item>(list: FlashListRef<Item>, window: ScaledSize): Place => {
  const { startIndex, endIndex } = list.computeVisibleIndices();
  const offset = list.getAbsoluteLastScrollOffset() - list.getFirstItemOffset();
  const getViewOffset = (index: number): number => offset - (list.getLayout(index)?.y ?? offset);
  const next = Math.min(startIndex + 1, endIndex);
  const isInReach = -getViewOffset(next) < REACH * Math.min(window.width, window.height);
  const index = isInReach ? next : startIndex;
  return { index, viewOffset: getViewOffset(index) };
};

/**
 * On a turned tablet most items, and what stands above them, get another height: who reads further
 * down goes on there.
 */
export const useTurnedPlace = <Item>(
  listRef: RefObject<FlashListRef<Item> | null>,
  keepsPlace: boolean,
): void => {
  const { width } = useWindowDimensions();
  const place = useRef<Place>(undefined);
  const notePlace = useEffectEvent(({ window }: { window: ScaledSize }): void => {
    const list = keepsPlace && window.width !== width ? listRef.current : null;
    // On the way back to its place after an earlier turn, the list has no other one.
    place.current = list ? (place.current ?? findPlace(list, window)) : undefined;
  });
  useEffect(() => {
    // The list still has its old measures.
    const subscription = Dimensions.addEventListener('change', (size) => notePlace(size));
    return () => subscription.remove();
  }, []);
  useEffect(() => {
    let isLast = true;
    const returnToPlace = async (): Promise<void> => {
      // Rows further up may get their new height only meanwhile, which would move what is read.
      for (let round = 0; round < 2 && isLast && place.current; round += 1) {
        await listRef.current?.scrollToIndex({ ...place.current, animated: false });
      }
      if (isLast) place.current = undefined;
    };
    voidPromise(returnToPlace());
    return () => {
      isLast = false;
    };
  }, [listRef, width]);
};
