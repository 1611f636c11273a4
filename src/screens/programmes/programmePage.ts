import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { type FlashListRef } from '@shopify/flash-list';
import { type RefObject, useCallback, useEffect, useEffectEvent, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { useAnimations } from '@/components/a11y/screenReader';
import { seeProgramme } from '@/library/subscriptions';
import { usePageDisplay } from '@/navigation/usePageDisplay';
import { TRACKING_SCREEN_NAMES } from '@/tracking/tables';
import { getLastUpdate } from './pageDisplay';

/** Reports each visit of a programme, and marks its new episodes as seen. */
export const useProgrammeSeen = (item?: CDSDocument): void => {
  usePageDisplay(item && TRACKING_SCREEN_NAMES.PODCAST_DETAIL_SCREEN, {
    param1: item?.title,
    contentCreator: 'QRX',
    lastEditoralUpdate: item && getLastUpdate(item),
  });
  useFocusEffect(
    useCallback(() => {
      const { uuid, lastModified } = item ?? {};
      if (uuid) seeProgramme({ uuid, lastModified });
    }, [item]),
  );
};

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
  const navigation = useNavigation<{ setParams: (params: object) => void }>();
  const [hasHeader, setHasHeader] = useState(false);
  // Only once: who has turned the phone goes on reading.
  const scroll = useEffectEvent((): void => {
    list.current?.scrollToOffset({ offset: height / 2, animated });
    // Otherwise a reload would scroll again.
    navigation.setParams({ focusFirstItem: undefined });
  });
  useEffect(() => {
    if (!isWanted || !hasHeader) return undefined;
    const timer = setTimeout(() => scroll(), SETTLE_MS);
    return () => clearTimeout(timer);
  }, [isWanted, hasHeader]);
  return ({ nativeEvent }: LayoutChangeEvent): void =>
    setHasHeader((before) => before || nativeEvent.layout.height > 0);
};
