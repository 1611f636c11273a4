/*
 * Loads sample documents from the services and draws them as cards, once per layout or, for the
 * earlier generation, once per look. `pickSamples` cuts the answer down to a few documents of each
 * kind and adds difficult variants of the first; all sections then share that one list. The
 * navigator around it gives the cards somewhere to go, so a press can be checked by the route that
 * the opened page prints. The player and the streams are started on mounting, and the list doesn't
 * wait for them.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { type ReactNode, useEffect, useMemo } from 'react';
import { ScrollView, View } from 'react-native';
import { useDiscoverQuery } from '@/api/discover';
import { type CDSDocument } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { NewActionSheetCopyContext } from '@/components/sheets/CopyActionSheet';
import { CustomText } from '@/components/text/CustomText';
import { SnackBar } from '@/components/notices/SnackBar';
import { station } from '@/config/buildConstants';
import { SERVICES_URL } from '@/config/buildSettings';
import { deviceFacts } from '@/platform/deviceFacts';
import { fetchStationStreamsQuery } from '@/player/radio/streams';
import { initTrackPlayer } from '@/player/playing/trackPlayer';
import { updateHistory } from '@/store/slices/playerHistorySlice';
import { store } from '@/store/store';
import { getLegacyFamily, getProviderKey } from '@/teasers/dispatch';
import { MediaTypeProvider } from '@/teasers/MediaTypeProvider';
import { providers } from '@/teasers/providers/providers';
import { Teaser } from '@/teasers/Teaser';
import { getMaxTeaserWidth } from '@/teasers/teaserWidth';
import { TeaserTypeEnum } from '@/teasers/types';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

const Stack = createNativeStackNavigator();

/** `&generation=earlier` in the address shows the earlier cards instead. */
const isEarlier = new URLSearchParams(globalThis.location?.search).get('generation') === 'earlier';

/**
 * All of these names lead to the same `Opened` component. React Navigation doesn't act on a name
 * that no navigator knows, so a card with another target needs an entry here.
 */
const pages = ['AudioDetail', 'VideoDetail', 'SendungDetail', 'Overview'];

/** Documents of each kind in each layout, including difficult cases. */
export const GalleryTeasers = () => (
  <QueryClientProvider client={queryClient}>
    <NavigationContainer documentTitle={{ enabled: false }}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen component={Teasers} name="Discover" />
        {pages.map((name) => (
          <Stack.Screen key={name} component={Opened} name={name} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
    <SnackBar duration={2000} />
    <NewActionSheetCopyContext />
  </QueryClientProvider>
);

/**
 * A route opened without parameters prints `undefined` after its name.
 */
const Opened = ({ route }: { route: { name: string; params?: object } }) => (
  <CustomText>{`Geöffnet: ${route.name} ${JSON.stringify(route.params)}`}</CustomText>
);

/** The services' own page with a document of each kind. */
const SAMPLES = `${SERVICES_URL}/ContentDeliveryServicev2/getDocumentByUuid/alle-karten?app=${station}`;
const MOST_OF_A_KIND = 2;

/**
 * Builds a new media map and leaves the original document alone, because that one is shown as well
 * and belongs to the query's data. As a timestamp, 1 lies at the start of 1970 and is long past. A
 * document without media gives an empty map.
 */
const expire = ({ containsMedia = {} }: CDSDocument): CDSDocument['containsMedia'] =>
  Object.fromEntries(
    Object.entries(containsMedia).map(([id, media]) => [id, { ...media, validTo: 1 }]),
  );

/**
 * Each variant needs a `uuid` of its own, since the lists use it as the React key and the copies
 * stand next to their original. The first also drops `audioTitle`, so that the long `title` has no
 * rival.
 */
const hardCases = (item: CDSDocument): CDSDocument[] => [
  {
    ...item,
    uuid: 'long',
    audioTitle: undefined,
    title:
      'Donaudampfschifffahrtsgesellschaft: „Die längste Überschrift der Woche“ und was danach noch alles folgt',
    programmeName: 'Ein Programm mit einem wirklich ausgesprochen langen Namen am Abend',
  },
  { ...item, uuid: 'bare', title: 'Ohne Bild', programmeName: undefined, teaserImage: undefined },
  { ...item, uuid: 'over', containsMedia: expire(item) },
];

/** Marks the audio as partly heard. */
const remember = ({ uuid = '' }: CDSDocument): void => {
  // The three numbers belong together: 240 of 600 is 0.4.
  const entry = { id: uuid, progress: 0.4, duration: 600, position: 240, type: 'audio' as const };
  store.dispatch(updateHistory({ history: [entry] }));
};

/**
 * The kind by which samples are counted; undefined leaves the document out. `Object.hasOwn`
 * accepts only keys that `providers` defines itself, not inherited names such as `toString`.
 */
const getKind = (item: CDSDocument): string | undefined => {
  if (isEarlier) return getLegacyFamily(item);
  const key = getProviderKey(item);
  return Object.hasOwn(providers, key) ? key : undefined;
};

/**
 * Keeps the first two documents of each kind, in their given order. For the kinds a, a, b, a the
 * counts are 1, 2, 1, 3, so the last one is dropped. Taking the first sample with `slice` makes an
 * empty answer give an empty list instead of variants of undefined.
 */
const pickSamples = (documents: readonly CDSDocument[]): CDSDocument[] => {
  const counts = new Map<string, number>();
  const few = documents.filter((item) => {
    const key = getKind(item);
    if (!key) return false;
    const count = (counts.get(key) ?? 0) + 1;
    counts.set(key, count);
    return count <= MOST_OF_A_KIND;
  });
  return [...few, ...few.slice(0, 1).flatMap(hardCases)];
};

/**
 * Eight of the ten looks remain. A bubble depends on the `bubbleProps` of its carousel, which
 * nothing here supplies, and BASE stands for a row without a layout of its own.
 */
const layouts = Object.values(TeaserTypeEnum).filter(
  (type) => type !== TeaserTypeEnum.BASE && type !== TeaserTypeEnum.STREAM_BUBBLE,
);

/** The earlier cards have shapes in place of layouts, and a look of their own when emphasised. */
const earlierLooks = ['default', 'min', 'max'].flatMap((forcedShape) =>
  ['default', 'emphasis'].map((prominence) => ({ forcedShape, prominence })),
);

const Teasers = () => {
  const styles = useThemedStyles(getStyles);
  const { data } = useDiscoverQuery(40, SAMPLES);
  // Memoised because the effect below depends on this list's identity: a new array on every render
  // would write to the history each time.
  const samples = useMemo(() => pickSamples(data?.items[0]?.documents ?? []), [data]);
  useEffect(() => {
    void initTrackPlayer();
    void fetchStationStreamsQuery();
  }, []);
  // Only the first sample itself is marked, as its variants have other ids. While the list is
  // still empty nothing happens, and `forEach` returns undefined, which React accepts as an effect
  // without cleanup.
  useEffect(() => samples.slice(0, 1).forEach(remember), [samples]);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {samples.length > 0 && !isEarlier
        ? layouts.map((type) => (
            <Section key={type} name={type}>
              <Items items={samples} type={type} />
            </Section>
          ))
        : null}
      {isEarlier
        ? earlierLooks.map((look) => (
            <Section key={Object.values(look).join()} name={Object.values(look).join(', ')}>
              {samples.map((item, index) => (
                <View key={item.uuid}>
                  <Teaser {...look} extraData={{ groupId: 'row' }} index={index} item={item} />
                </View>
              ))}
            </Section>
          ))
        : null}
    </ScrollView>
  );
};

/**
 * Tests find a section by its name, for example `layout-teaserstage`, or `layout-min, emphasis`
 * for the earlier cards.
 */
const Section = ({ name, children }: { name: string; children: ReactNode }) => {
  const styles = useThemedStyles(getStyles);
  return (
    <View style={styles.section} testID={`layout-${name}`}>
      <CustomText.Bold style={styles.title}>{name}</CustomText.Bold>
      <View style={styles.items}>{children}</View>
    </View>
  );
};

/**
 * The width that a row gives the cards of this layout; undefined if the layout sets its own width.
 */
const getItemWidth = (type: TeaserTypeEnum): `${number}%` | number | undefined => {
  switch (type) {
    case TeaserTypeEnum.MINI:
    case TeaserTypeEnum.MINI_HIGHLIGHT:
      // Two cards side by side take 94%, which leaves 6% of the row for the gap between them.
      return '47%';
    case TeaserTypeEnum.TEASER_SEARCH:
      return '100%';
    case TeaserTypeEnum.TEASER_NORMAL:
      // The legacy width of one card among several, less a margin: on a phone 390 points wide, 360
      // - 24 = 336.
      return getMaxTeaserWidth(false) - (deviceFacts.isTablet() ? 48 : 24);
    default:
      return undefined;
  }
};

/**
 * Outside the normal layout `hideSubTitle` alternates, false at index 0 and true at index 1, so
 * both forms appear side by side. `manuallyEnableNG` makes the cards independent of the configured
 * generation.
 */
const Items = ({ items, type }: { items: CDSDocument[]; type: TeaserTypeEnum }) =>
  items.map((item, index) => (
    <View key={item.uuid} style={{ width: getItemWidth(type) }}>
      <MediaTypeProvider
        hideSubTitle={type === TeaserTypeEnum.TEASER_NORMAL ? undefined : index % 2 === 1}
        index={index}
        item={item}
        itemLength={items.length}
        manuallyEnableNG
        teaserType={type}
      />
    </View>
  ));

const getStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    page: {
      gap: theme.padding.xlarge,
      padding: theme.padding.main,
      backgroundColor: theme.colors.appBackground,
    },
    section: { gap: theme.padding.main, backgroundColor: theme.colors.appBackground },
    title: { color: theme.colors.mainText, fontSize: calcFS(theme.fonts.sizes.large) },
    items: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.padding.main },
  },
}));
