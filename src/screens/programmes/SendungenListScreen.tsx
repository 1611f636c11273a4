import { useNavigation } from '@react-navigation/native';
import { handleData, handleError, voidPromise } from '@radio/toolkit';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCollectionsQuery, invalidateSubscribedCollectionsQuery } from '@/api/collections';
import { useIsAccessbilityHidden } from '@/components/a11y/screenReader';
import { Background } from '@/components/layout/Background';
import { EmptyRoomLoading } from '@/components/notices/EmptyRoom';
import { PodcastList } from '@/rows/PodcastList';

/** All programmes of the station. */
export const SendungenListScreen = () => {
  const navigation = useNavigation();
  const { data, error, isFetching, isLoading, refetch } = useCollectionsQuery();
  const a11yHidden = useIsAccessbilityHidden();
  useEffect(() => {
    if (error) handleError(error, handleData(error, { topic: 'SendungListScreen:fetchData' }));
  }, [error]);
  return (
    <View onAccessibilityEscape={() => navigation.goBack()} style={styles.screen} {...a11yHidden}>
      <Background />
      <PodcastList
        data={data}
        state={{
          emptyRoom: isLoading ? <EmptyRoomLoading /> : undefined,
          // Every station has programmes, so an empty list means a failure.
          hasFailed: true,
          onRetry: () => voidPromise(refetch()),
        }}
        onRefresh={invalidateSubscribedCollectionsQuery}
        isRefreshing={isFetching}
      />
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
