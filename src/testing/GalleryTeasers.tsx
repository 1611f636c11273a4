import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { fetchDiscoverQuery } from '@/api/discover';
import { type CDSDocument, type OverviewSection } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { NewActionSheetCopyContext } from '@/components/sheets/CopyActionSheet';
import { CustomText } from '@/components/text/CustomText';
import { SnackBar } from '@/components/notices/SnackBar';
import { useSharedValue } from '@/platform/motion';
import { fetchStationStreamsQuery } from '@/player/streams';
import { initTrackPlayer } from '@/player/trackPlayer';
import { RelatedContent } from '@/rows/RelatedContent';
import { updateHistory } from '@/store/slices/playerHistorySlice';
import { store } from '@/store/store';
import { ITEM_CONTAINER_WIDTH } from '@/teasers/layouts/bubbleSizes';
import { MediaTypeProvider } from '@/teasers/MediaTypeProvider';
import { isTeaserSupported } from '@/teasers/supported';
import { getTeaserTypeNGFromSpecs, TeaserTypeEnum } from '@/teasers/types';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

const Stack = createNativeStackNavigator();

/** The teasers of the station's discover page, and hard cases among them. */
export const GalleryTeasers = () => (
  <QueryClientProvider client={queryClient}>
    <NavigationContainer documentTitle={{ enabled: false }}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen component={Teasers} name="Discover" />
        <Stack.Screen component={Opened} name="AudioDetail" />
      </Stack.Navigator>
    </NavigationContainer>
    <SnackBar duration={2000} />
    <NewActionSheetCopyContext />
  </QueryClientProvider>
);

const Opened = ({ route }: { route: { params?: object } }) => (
  <CustomText>{`Geöffnet: ${JSON.stringify(route.params)}`}</CustomText>
);

const hardCases = (item: CDSDocument): CDSDocument[] => [
  {
    ...item,
    uuid: 'long',
    title:
      'Donaudampfschifffahrtsgesellschaft: „Die längste Überschrift der Woche“ und was danach noch alles folgt',
    programmeName: 'Ein Programm mit einem wirklich ausgesprochen langen Namen am Abend',
  },
  { ...item, uuid: 'bare', title: 'Ohne Bild', programmeName: undefined, teaserImage: undefined },
  {
    uuid: 'temporary',
    mediaType: 'audio',
    streamType: 'live',
    title: 'Sondersendung',
    programmeName: 'Sport',
  },
];

const getAudios = (rows: OverviewSection[]): CDSDocument[] =>
  rows
    .filter(({ teaserSpecs }) => teaserSpecs?.teaserType !== 'bannerteaserliste')
    .flatMap(({ documents }) => documents)
    .filter(({ mediaType }) => mediaType === 'audio');

/** Some of the audios count as heard in part. */
const rememberSome = (audios: CDSDocument[]): void => {
  const history = audios.slice(0, 3).map(({ uuid = '' }, index) => ({
    id: uuid,
    progress: 0.2 + 0.3 * index,
    duration: 600,
    position: 120 + 180 * index,
    type: 'audio' as const,
  }));
  store.dispatch(updateHistory({ history }));
};

const Teasers = () => {
  const styles = useThemedStyles(getStyles);
  const [rows, setRows] = useState<OverviewSection[]>([]);
  useEffect(() => {
    void initTrackPlayer();
    void fetchStationStreamsQuery();
    void fetchDiscoverQuery().then((page) => {
      const items = page?.items ?? [];
      rememberSome(getAudios(items));
      setRows(items);
    });
  }, []);
  const [audio] = getAudios(rows);
  const streams = rows[0]?.documents.slice(0, 1) ?? [];
  const extra = audio ? [...streams, ...hardCases(audio)] : [];
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {rows.map((row) => (
        <Row key={row.id} row={row} />
      ))}
      {[TeaserTypeEnum.TEASER_NORMAL, TeaserTypeEnum.TEASER_NORMAL_HIGHLIGHT].map((type) => (
        <Items key={type} items={[...extra, ...getAudios(rows).slice(0, 2)]} type={type} />
      ))}
      {audio ? <RelatedContent item={audio} /> : null}
    </ScrollView>
  );
};

const Row = ({ row }: { row: OverviewSection }) => {
  const styles = useThemedStyles(getStyles);
  const items = row.documents.filter((item) => isTeaserSupported(item, row));
  if (items.length === 0) return null;
  return (
    <View style={styles.section}>
      <CustomText.Bold style={styles.title}>{row.display}</CustomText.Bold>
      {row.teaserSpecs?.teaserType === 'bannerteaserliste' ? (
        <Bubbles items={items} />
      ) : (
        <Items items={items} type={getTeaserTypeNGFromSpecs(row.teaserSpecs)} />
      )}
    </View>
  );
};

const Items = ({ items, type }: { items: CDSDocument[]; type: TeaserTypeEnum }) => {
  const styles = useThemedStyles(getStyles);
  return (
    <ScrollView contentContainerStyle={styles.row} horizontal>
      {items.map((item, index) => (
        <View
          key={item.uuid}
          style={type === TeaserTypeEnum.TEASER_NORMAL ? styles.wide : undefined}
        >
          <MediaTypeProvider
            index={index}
            item={item}
            itemLength={items.length}
            teaserType={type}
          />
        </View>
      ))}
    </ScrollView>
  );
};

const Bubbles = ({ items }: { items: CDSDocument[] }) => {
  const styles = useThemedStyles(getStyles);
  const animatedOffset = useSharedValue(ITEM_CONTAINER_WIDTH);
  const [active, setActive] = useState(1);
  return (
    <ScrollView contentContainerStyle={styles.bubbles} horizontal>
      {items.map((item, index) => (
        <MediaTypeProvider
          key={item.uuid}
          bubbleProps={{
            a11yLabel: item.title ?? '',
            animatedOffset,
            isActiveItem: index === active,
            callback: () => {
              animatedOffset.set(index * ITEM_CONTAINER_WIDTH);
              setActive(index);
            },
          }}
          index={index}
          item={item}
          itemLength={items.length}
          manuallyEnableNG
          teaserType={TeaserTypeEnum.STREAM_BUBBLE}
        />
      ))}
    </ScrollView>
  );
};

const getStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    page: {
      gap: theme.padding.xlarge,
      paddingVertical: theme.padding.xlarge,
      backgroundColor: theme.colors.appBackground,
    },
    section: { gap: theme.padding.main },
    title: {
      paddingHorizontal: theme.padding.main,
      color: theme.colors.mainText,
      fontSize: calcFS(theme.fonts.sizes.large),
    },
    row: { gap: theme.padding.main, paddingHorizontal: theme.padding.main },
    wide: { width: 340 },
    bubbles: { paddingHorizontal: 60, paddingVertical: 10 },
  },
}));
