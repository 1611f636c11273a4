import { voidPromise } from '@radio/toolkit';
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { useDocumentByUUIDQuery } from '@/api/documents';
import { isGone } from '@/api/isGone';
import { findKnownDocument } from '@/api/knownDocument';
import { type CDSDocument } from '@/api/model';
import { Activity } from '@/components/controls/Activity';
import { Page } from '@/components/layout/Page';
import { EmptyRoom, RetryButton } from '@/components/notices/EmptyRoom';
import { CustomText } from '@/components/text/CustomText';
import { selectFavoritesScreenTextsV2 } from '@/config/screenSelectors';
import { usePageTitle } from '@/navigation/usePageTitle';
import { useHasInetConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import { getOfflineAudio } from '@/store/slices/favoritesSlice';
import { isStreamTeaser } from '@/teasers/dispatch';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type FailureProps = { isMissing: boolean; text: string; onRetry: () => void };

const Failure = ({ isMissing, text, onRetry }: FailureProps) => {
  const { notAvailable } = useAppSelector(selectFavoritesScreenTextsV2);
  const styles = useThemedStyles(createStyles);
  return (
    <>
      <CustomText.Bold accessibilityRole="alert" style={styles.failure}>
        {isMissing ? notAvailable : text}
      </CustomText.Bold>
      {isMissing ? null : <RetryButton onRetry={onRetry} />}
    </>
  );
};

type DocumentPageProps = {
  uuid: string;
  /** Shown if the document fails to load. */
  failureText: string;
  children: (item: CDSDocument, isOnline: boolean) => ReactNode;
};

/** The page of a document, shown at once if a list or a download already contains its data. */
export const DocumentPage = ({ uuid, failureText, children }: DocumentPageProps) => {
  const isOnline = useHasInetConnection();
  const styles = useThemedStyles(createStyles);
  const download = useAppSelector((state) => getOfflineAudio(state, uuid)?.item);
  const { data, error, isLoading, refetch } = useDocumentByUUIDQuery(uuid, {
    enabled: isOnline,
    initialData: () => download ?? findKnownDocument(uuid),
    // Always reloads: lists contain only a part of the data, and a download may be outdated.
    initialDataUpdatedAt: 0,
  });
  usePageTitle(data?.audioTitle || data?.title);
  // An open list may still contain what the station has withdrawn. Some streams are only in lists.
  const isWithdrawn = isGone(error) && !download && !(data && isStreamTeaser(data));

  const renderNotice = (): ReactNode => {
    if (!isOnline) return <EmptyRoom />;
    if (isLoading) return <Activity animating />;
    // An address may name no document at all.
    const isMissing = !uuid || isGone(error);
    if (!isMissing && !error) return null;
    const retry = (): void => voidPromise(refetch());
    return <Failure isMissing={isMissing} text={failureText} onRetry={retry} />;
  };

  return (
    <Page>
      {data && !isWithdrawn ? (
        children(data, isOnline)
      ) : (
        <View style={styles.notice}>{renderNotice()}</View>
      )}
    </Page>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
    failure: {
      textAlign: 'center',
      color: theme.colors.mainText,
      fontSize: calcFS(theme.fonts.sizes.base),
    },
  },
}));
