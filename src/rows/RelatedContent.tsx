/*
 * Asks for the documents related to one item, filters them and draws the rest as a headline with a
 * horizontal list. Header and list both use the filtered array, so the announced count matches the
 * cards. Reaching the list's end requests the next page, whose documents go through the same
 * filter on a later render.
 */
import { voidPromise } from '@radio/toolkit';
import { View } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { useRelatedContent } from '@/api/relatedContent';
import { selectAudioDetailScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { hasCard } from '@/teasers/dispatch';
import { useTheme } from '@/theme/theme';
import { HorizontalListHeader } from './HorizontalListHeader';
import { HorizontalTeaserList } from './HorizontalTeaserList';

type RelatedContentProps = {
  /** The document that the page or the player shows. */
  item: CDSDocument;
  paddingHorizontal?: number;
};

/** Related content of a document; draws nothing if there is none. */
export const RelatedContent = ({ item, paddingHorizontal }: RelatedContentProps) => {
  const { layout, padding } = useTheme();
  const { relatedContentHeadline } = useAppSelector(selectAudioDetailScreenTexts);
  const { data, isLoading, isError, isFetchingNextPage, hasNextPage, fetchNextPage } =
    useRelatedContent(item);
  // `??` keeps a passed 0, so a caller can switch the inset off; `||` would turn it back into the
  // theme's padding.
  const inset = paddingHorizontal ?? padding.main;
  const handleEndReached = (): void => {
    // The end can be reached again while a page is still on its way; the check keeps that from
    // starting a second request.
    if (hasNextPage && !isLoading && !isFetchingNextPage) voidPromise(fetchNextPage());
  };
  // Left out here, so that screen readers don't hear of a card that isn't there.
  const teasers = data.filter((other) => other.uuid !== item.uuid && hasCard(other));
  // Tests the filtered array, so an answer that holds only the item itself also draws nothing. It
  // has to stay below the hooks, which must run on every render.
  if (teasers.length === 0) return null;
  return (
    <View>
      <HorizontalListHeader
        fullHeadline={relatedContentHeadline}
        itemLength={teasers.length}
        style={{
          maxWidth: layout.detailPageMaxWidth,
          paddingHorizontal: inset,
          paddingBottom: padding.main,
        }}
      />
      <HorizontalTeaserList
        data={teasers}
        isLoading={isLoading}
        isFetchingNextPage={isFetchingNextPage}
        isError={isError}
        onEndReached={handleEndReached}
        paddingHorizontal={inset}
      />
    </View>
  );
};
