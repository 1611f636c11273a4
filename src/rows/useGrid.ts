import { useEffect, useEffectEvent, useRef } from 'react';
import { Dimensions, useWindowDimensions, type View } from 'react-native';
import { Subject, throttleTime } from 'rxjs';
import { TeaserTypeEnum } from '@/teasers/types';
import { isComputerWindow, useWidthInFontSizes } from '@/theme/look';
import { getDocumentKey } from './TeaserList';
import { type HorizontalListTemplateProps } from './types';
import { useViewability } from './useViewability';

/** Emits whenever the listener scrolls a page of rows. */
export const PageScroll$ = new Subject<void>();

const CHECK_MS = 200;
/** The end is near from half a screen below the visible part. */
const NEAR_SCREENS = 1.5;

/** In a computer's window, pictures in two columns would be as high as the window. */
const COLUMN_WIDTH = 480;

/** In font sizes: in a narrower window, the titles beside small pictures would break within words. */
const LEAST_WIDTH = 22;

export const useGridColumns = (teaserType: TeaserTypeEnum): number => {
  const { width } = useWindowDimensions();
  const isTight = useWidthInFontSizes('small') < LEAST_WIDTH;
  if (isComputerWindow(width)) return Math.round(width / COLUMN_WIDTH);
  return isTight && teaserType === TeaserTypeEnum.MINI ? 1 : 2;
};

type GridPlace = { y: number; height: number };

/** The positions of the items that are at least half on screen; all lines are about as high. */
export const findVisibleItems = (
  itemCount: number,
  columns: number,
  { y, height }: GridPlace,
  screenHeight: number,
): number[] => {
  const lineHeight = height / Math.ceil(itemCount / columns);
  return Array.from({ length: itemCount }, (_, index) => index).filter((index) => {
    const top = y + Math.floor(index / columns) * lineHeight;
    const visible = Math.min(top + lineHeight, screenHeight) - Math.max(top, 0);
    return visible >= lineHeight / 2;
  });
};

/**
 * For a row that is as high as all its items, so that it can't scroll by itself: reports whether
 * its end is near, and which items are visible. Loading regardless would push the next rows out of
 * reach.
 */
export const useGrid = (
  {
    horizontalListData: { teasers },
    handleOnEndReached,
    onViewableItemsChanged,
  }: HorizontalListTemplateProps,
  columns: number,
) => {
  const grid = useRef<View>(null);
  const getKeys = (): string[] => teasers.map(getDocumentKey);
  const viewability = useViewability(getKeys, onViewableItemsChanged);
  const check = useEffectEvent((): void => {
    const { height: screenHeight } = Dimensions.get('window');
    grid.current?.measureInWindow((_x, y, _width, height) => {
      const end = y + height;
      // Above the screen, more items would push away what the listener is reading.
      handleOnEndReached(end > 0 && end < NEAR_SCREENS * screenHeight);
      // Beneath another page the grid has no size; its items haven't been scrolled away, though.
      if (height === 0) return;
      const keys = getKeys();
      const visible = findVisibleItems(keys.length, columns, { y, height }, screenHeight);
      viewability.update(visible.map((index) => keys[index] ?? ''));
    });
  });
  useEffect(() => {
    check();
    const scrolling = PageScroll$.pipe(
      throttleTime(CHECK_MS, undefined, { leading: true, trailing: true }),
    ).subscribe(() => check());
    return () => scrolling.unsubscribe();
  }, [teasers.length]);
  return grid;
};
