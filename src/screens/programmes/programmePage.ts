import { useFocusEffect } from '@react-navigation/native';
import { type FlashListRef } from '@shopify/flash-list';
import { DateTime } from 'luxon';
import { type RefObject, useCallback, useEffect, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { useAnimations } from '@/components/a11y/screenReader';
import { timezone } from '@/config/buildConstants';
import { removeEpisodeBadge } from '@/library/subscriptions';
import { trackPageDisplay } from '@/tracking/screens';
import { TRACKING_SCREEN_NAMES } from '@/tracking/tables';

/** The reports have always used this format. */
const EDITED_FORMAT = 'dd.MM.yyyy hh:ss';

const getEditedDate = (lastModified: CDSDocument['lastModified']): string => {
  if (!lastModified) return '';
  const date =
    typeof lastModified === 'number'
      ? DateTime.fromMillis(lastModified, { zone: timezone })
      : DateTime.fromISO(lastModified, { zone: timezone });
  return date.isValid ? date.toFormat(EDITED_FORMAT) : '';
};

/** Reports each visit of a programme, and marks its new episodes as seen. */
export const useProgrammeSeen = (item?: CDSDocument): void =>
  useFocusEffect(
    useCallback(() => {
      if (!item) return;
      trackPageDisplay(TRACKING_SCREEN_NAMES.PODCAST_DETAIL_SCREEN, {
        param1: item.title,
        contentCreator: 'QRX',
        lastEditoralUpdate: getEditedDate(item.lastModified),
      });
      if (item.uuid) removeEpisodeBadge(item.uuid);
    }, [item]),
  );

const SETTLE_MS = 300;

/**
 * After a notification about a new episode the page scrolls to it, instead of showing its header.
 */
export const useFocusFirstItem = (
  isWanted: boolean,
  list: RefObject<FlashListRef<CDSDocument> | null>,
) => {
  const { height } = useWindowDimensions();
  const animated = useAnimations();
  const [hasHeader, setHasHeader] = useState(false);
  useEffect(() => {
    if (!isWanted || !hasHeader) return undefined;
    const scroll = (): void => list.current?.scrollToOffset({ offset: height / 2, animated });
    const timer = setTimeout(scroll, SETTLE_MS);
    return () => clearTimeout(timer);
  }, [isWanted, hasHeader, height, animated, list]);
  return ({ nativeEvent }: LayoutChangeEvent): void =>
    setHasHeader((before) => before || nativeEvent.layout.height > 0);
};
