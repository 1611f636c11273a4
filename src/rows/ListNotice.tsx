import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Activity } from '@/components/controls/Activity';
import { EmptyRoom, FailedRoom, RetryButton } from '@/components/notices/EmptyRoom';
import { useHasInetConnection } from '@/signals/connectivity';
import { useReconnectEffect } from '@/signals/deviceEvents';

/** The loading state of a list. */
export type ListState = {
  /** The page has its own tall header, so the notice stands right below it. */
  isBelowHeader?: boolean;
  isLoading?: boolean;
  hasFailed?: boolean;
  /** Shown while the items load. */
  placeholder?: ReactNode;
  /** Shown if the list is empty. It needs no connection, so it comes before the offline notice. */
  emptyRoom?: ReactNode;
  onRetry: () => void;
};

const Notice = (props: ListState & { isOnline: boolean }) => {
  const { isOnline, isLoading, hasFailed, emptyRoom, onRetry } = props;
  if (emptyRoom) return emptyRoom;
  if (!isOnline) return <EmptyRoom />;
  if (isLoading) return <Activity animating />;
  return hasFailed ? <FailedRoom onRetry={onRetry} /> : null;
};

/** Shown instead of the items while there are none. */
export const ListNotice = ({ height, ...state }: ListState & { height: number }) => {
  // In a low window the notice is higher than the room; the page then scrolls.
  const room = state.isBelowHeader ? styles.low : { minHeight: height };
  const isOnline = useHasInetConnection();
  if (isOnline && state.isLoading && state.placeholder) return state.placeholder;
  return (
    <View style={[styles.room, room]}>
      <Notice {...state} isOnline={isOnline} />
    </View>
  );
};

/** Paging of long lists; document queries of the station's services already have this shape. */
export type ListPages = {
  hasNextPage: boolean;
  isFetchingNextPage: boolean;
  isError: boolean;
  fetchNextPage: () => Promise<unknown>;
};

/** The loading indicator for the next page, or its error message. */
export const ListFooter = ({ pages, onMore }: { pages: ListPages; onMore: () => void }) => {
  const { hasNextPage, isFetchingNextPage, isError } = pages;
  const hasFailed = hasNextPage && isError && !isFetchingNextPage;
  useReconnectEffect(() => {
    if (hasFailed) onMore();
  });
  return (
    <View style={styles.footer}>
      {hasFailed ? (
        <RetryButton onRetry={onMore} />
      ) : (
        <Activity animating={isFetchingNextPage} size="small" />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  room: { justifyContent: 'center' },
  // Close to the header, because the mini player would cover it further down.
  low: { justifyContent: 'flex-start', minHeight: 200 },
  // As high with the indicator as without: the list's end must not jump.
  footer: { minHeight: 60, alignItems: 'center', justifyContent: 'center' },
});
