import { voidPromise } from '@radio/toolkit';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDocumentByUUIDQuery } from '@/api/documents';
import { isGone } from '@/api/isGone';
import { findKnownDocument } from '@/api/knownDocument';
import { type CDSDocument } from '@/api/model';
import { useIsAccessbilityHidden } from '@/components/a11y/screenReader';
import { Activity } from '@/components/controls/Activity';
import { Background } from '@/components/layout/Background';
import { EmptyRoom, RetryButton } from '@/components/notices/EmptyRoom';
import { CustomText } from '@/components/text/CustomText';
import { selectFavoritesScreenTextsV2 } from '@/config/screenSelectors';
import { useHasInetConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import { getOfflineAudio } from '@/store/slices/favoritesSlice';
import { useTheme } from '@/theme/theme';

type FailureProps = { isMissing: boolean; text: string; onRetry: () => void };

const Failure = ({ isMissing, text, onRetry }: FailureProps) => {
  const { notAvailable } = useAppSelector(selectFavoritesScreenTextsV2);
  const { mainText } = useTheme().colors;
  return (
    <>
      <CustomText.Bold accessibilityRole="alert" style={{ color: mainText }}>
        {isMissing ? notAvailable : text}
      </CustomText.Bold>
      {isMissing ? null : <RetryButton onRetry={onRetry} />}
    </>
  );
};

type DocumentPageProps = {
  uuid: string;
  /** Said when the document doesn't come. */
  failureText: string;
  children: (item: CDSDocument, isOnline: boolean) => ReactNode;
};

/** The page of one document: at once with what a list or a download knows of it, else as soon as it comes. */
export const DocumentPage = ({ uuid, failureText, children }: DocumentPageProps) => {
  const isOnline = useHasInetConnection();
  const a11yHidden = useIsAccessbilityHidden();
  const download = useAppSelector((state) => getOfflineAudio(state, uuid)?.item);
  const query = useDocumentByUUIDQuery(uuid, {
    enabled: isOnline,
    initialData: () => download ?? findKnownDocument(uuid),
    // Lists leave out what only a page shows, and a download is as old as it is.
    initialDataUpdatedAt: 0,
  });
  const { data = download, error, isLoading, refetch } = query;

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
    <View style={styles.screen} {...a11yHidden}>
      <Background />
      {data ? children(data, isOnline) : <View style={styles.notice}>{renderNotice()}</View>}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
});
