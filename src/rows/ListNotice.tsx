import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Activity } from '@/components/controls/Activity';
import { EmptyRoom, FailedRoom, RetryButton } from '@/components/notices/EmptyRoom';
import { useHasInetConnection } from '@/signals/connectivity';

/** How the items of a list are doing. */
export type ListState = {
  /** The page has a tall header of its own: the notice stands right below it. */
  isBelowHeader?: boolean;
  isLoading?: boolean;
  hasFailed?: boolean;
  /** Stands for the items while they load. */
  placeholder?: ReactNode;
  /** Said when there is nothing to show; a page that can tell by itself needs no connection to know. */
  emptyRoom?: ReactNode;
  onRetry: () => void;
};

const Notice = ({ isLoading, hasFailed, emptyRoom, onRetry }: ListState) => {
  const isOnline = useHasInetConnection();
  if (emptyRoom) return emptyRoom;
  if (!isOnline) return <EmptyRoom />;
  if (isLoading) return <Activity animating />;
  return hasFailed ? <FailedRoom onRetry={onRetry} /> : null;
};

/** In place of the items as long as there are none. */
export const ListNotice = ({ height, ...state }: ListState & { height: number }) => {
  const room = state.isBelowHeader ? styles.low : { height };
  const isOnline = useHasInetConnection();
  if (isOnline && state.isLoading && state.placeholder) return state.placeholder;
  return (
    <View style={[styles.room, room]}>
      <Notice {...state} />
    </View>
  );
};

/** Long lists come in pages. A list of documents from the station's services fits as it is. */
export type ListPages = {
  hasNextPage: boolean;
  isFetchingNextPage: boolean;
  isError: boolean;
  fetchNextPage: () => Promise<unknown>;
};

/** Where the next page will appear, or says that it didn't come. */
export const ListFooter = ({ pages, onMore }: { pages: ListPages; onMore: () => void }) => {
  const { hasNextPage, isFetchingNextPage, isError } = pages;
  return (
    <View style={styles.footer}>
      {hasNextPage && isError && !isFetchingNextPage ? (
        <RetryButton onRetry={onMore} />
      ) : (
        <Activity animating={isFetchingNextPage} size="small" />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  room: { justifyContent: 'center' },
  // Close to the header: further down the mini player would hide it.
  low: { justifyContent: 'flex-start', minHeight: 200 },
  // As high with the indicator as without: the list's end must not jump.
  footer: { minHeight: 60, alignItems: 'center', justifyContent: 'center' },
});
