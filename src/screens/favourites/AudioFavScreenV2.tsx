/*
 * Shows the saved audios as a list beneath a band that slides up out of view while the listener
 * scrolls. The rows and a list key come from useSavedAudios; the key remounts the list and also
 * goes to the collapse and place hooks, so all three follow the filter and order. Scrolling
 * reaches the collapse through the insets, and the place hook through the list's own onScroll. The
 * band only opens the filter sheet: a choice made there returns through the store, as new rows and
 * a new key.
 */
import { type FlashListRef } from '@shopify/flash-list';
import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { Page } from '@/components/layout/Page';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { RetryButton } from '@/components/notices/EmptyRoom';
import { reveal, useCollapse } from '@/navigation/useCollapse';
import { Animated, useAnimatedStyle } from '@/platform/motion';
import { getDocumentKey, TeaserList } from '@/rows/TeaserList';
import { usePlaceOnline } from '@/rows/usePlaceOnline';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { AudioFavListItem } from './AudioFavListItem';
import { AudioFavScreenDownloadInfo } from './AudioFavScreenDownloadInfo';
import { AudioFavScreenHeader } from './AudioFavScreenHeader';
import { EmptyAudioFavV2 } from './EmptyAudioFavV2';
import { FILTER_TYPES } from './filterAudios';
import { NewActionSheetFavFilter } from './NewActionSheetFavFilter';
import { useSavedAudios } from './useSavedAudios';

/**
 * An overlap, because on some screens the page would be visible between the header and the band.
 */
const SEAM = 1;

/** The listener's saved and downloaded audios. */
export const AudioFavScreenV2 = () => {
  const { rows, filterMethod, listKey, ...saved } = useSavedAudios();
  const { isLoading, hasFailed, isKnownEmpty, retry, hasHiddenDownloads } = saved;
  // A single row has nothing to sort, so the band needs at least two rows unless another reason
  // holds. One row under 'lastChance' still gets it, because that method differs from 'allAudios'.
  const itemLength = rows.length;
  // The listener needs the header to remove a filter, and to find downloads that aren't listed.
  const hasHeader =
    itemLength > 1 || filterMethod !== FILTER_TYPES.ALL_AUDIOS || hasHiddenDownloads;
  const [isSheetVisible, setSheetVisible] = useState(false);
  const styles = useThemedStyles(createStyles);
  // Taken from the computed style, so the distance the band slides and the cover height given to
  // the list stay equal to its real height when the text size changes.
  const bandHeight = styles.band.height;
  const { progress, handleScroll } = useCollapse(bandHeight, listKey);
  const insets = useHeaderInsets({ scrollViewOnScroll: handleScroll });
  const listRef = useRef<FlashListRef<CDSDocument>>(null);
  const notePlace = usePlaceOnline(listRef, listKey);
  // A progress of 0 leaves the band in place and 1 moves it up by its whole height: with a height
  // of 60, a progress of 0.5 gives -30.
  const bandStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: -progress.get() * bandHeight }],
  }));

  // Rows are told the length of the list, so this function changes with the row count and keeps
  // its identity through other renders, such as opening the sheet.
  const renderItem = useCallback(
    (item: CDSDocument, index: number) => (
      <AudioFavListItem item={item} index={index} itemLength={itemLength} />
    ),
    [itemLength],
  );

  return (
    <Page>
      {hasHeader ? (
        <Animated.View
          onFocus={() => reveal(progress)}
          style={[styles.band, { top: insets.headerInset - SEAM }, bandStyle]}
        >
          <AudioFavScreenHeader
            shownMethod={saved.shownMethod}
            onPress={() => setSheetVisible(true)}
          />
        </Animated.View>
      ) : null}
      <TeaserList
        // Another filter or order starts at the top of the list.
        key={listKey}
        testID="saved-audios"
        listRef={listRef}
        onScroll={notePlace}
        data={rows}
        getKey={getDocumentKey}
        renderItem={renderItem}
        insets={insets}
        coverHeight={hasHeader ? bandHeight : 0}
        header={
          <View style={hasHeader ? styles.belowBand : styles.top}>
            <AudioFavScreenDownloadInfo />
          </View>
        }
        // If the list failed to load, only the downloads are shown, with a button to retry.
        footer={hasFailed ? <RetryButton onRetry={retry} /> : null}
        state={{
          isLoading,
          hasFailed,
          emptyRoom: isKnownEmpty ? <EmptyAudioFavV2 activeFilterMethod={filterMethod} /> : null,
          onRetry: retry,
        }}
      />
      {/* Not inside the header, which may disappear with the choice. */}
      <NewActionSheetFavFilter isVisible={isSheetVisible} hide={() => setSheetVisible(false)} />
    </Page>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  // Grows with the scaled font: a main padding of 16 and a scaled size of 20 give 32 + 24 = 56.
  // The band is positioned absolutely and takes no room itself, so belowBand adds the same height
  // as padding.
  const height = 2 * theme.padding.main + 1.2 * calcFS(theme.fonts.sizes.xlarge);
  return {
    default: {
      band: {
        position: 'absolute',
        left: 0,
        right: 0,
        zIndex: 1,
        height,
        backgroundColor: theme.colors.appBackground,
      },
      belowBand: { paddingTop: height + theme.padding.small },
      top: { paddingTop: 2 * theme.padding.main },
    },
  };
});
