/*
 * Draws the part above the episodes: the picture, a row that plays the newest episode, the body
 * with name, actions and description, and the tabs. It keeps no state; the screen passes in the
 * active tab and the scroll state and gets back tab presses and layout changes. The picture is the
 * flexible part: its size is computed from the window, so that the texts below it fit on the
 * screen. The other parts take the height they need.
 */
import { type LayoutChangeEvent, useWindowDimensions, View } from 'react-native';
import { getTeaserImageLastModified, getTeaserImageUrl } from '@/api/images';
import { type CDSDocument } from '@/api/model';
import { type TopTabEntry, TopTabBar } from '@/components/controls/TopTabBar';
import { MainPicture } from '@/components/images/MainPicture';
import { CustomText } from '@/components/text/CustomText';
import { selectSendungDetailScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { PlaybuttonSize } from '@/teasers/parts/buttonSizes';
import { TeaserPlayButtonNG } from '@/teasers/parts/TeaserPlayButtonNG';
import { getPlaceholderColor } from '@/theme/placeholder';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { Tabs } from './episodes';
import { SendungListHeaderBody } from './SendungListHeaderBody';

type HeaderProps = {
  item: CDSDocument;
  /**
   * An episode, though it has the same type as the programme in `item`. Without it the play row is
   * left out.
   */
  latestEpisode?: CDSDocument;
  /**
   * The screen takes it from the newest episode, so it is undefined for a programme without
   * episodes. The body then uses the programme's own uuid.
   */
  sendereiheUuid?: string;
  isAtTop: boolean;
  activeTab: Tabs;
  showTrailerTab: boolean;
  onTabChange: (entry: TopTabEntry) => void;
  /**
   * Receives the layout of the whole header, again after each change of its size.
   */
  onLayout?: (event: LayoutChangeEvent) => void;
};

const Picture = ({ item }: { item: CDSDocument }) => {
  // The hook renders the picture again when the window changes, for example on rotation, so its
  // size is computed anew.
  const { width, height } = useWindowDimensions();
  const styles = useThemedStyles(getPictureStyles, { windowWidth: width, windowHeight: height });
  return (
    <View style={styles.frame}>
      <MainPicture
        identifier={item.uuid}
        lastModified={getTeaserImageLastModified(item)}
        uri={getTeaserImageUrl(item)}
      />
    </View>
  );
};

const LatestEpisode = ({ item }: { item: CDSDocument }) => {
  const styles = useThemedStyles(getStyles);
  const { latestEpisodeLabel } = useAppSelector(selectSendungDetailScreenTexts);
  return (
    <View style={styles.latest}>
      <CustomText.Bold style={styles.latestText}>{latestEpisodeLabel}</CustomText.Bold>
      <TeaserPlayButtonNG item={item} size={PlaybuttonSize.Medium} />
    </View>
  );
};

/** The top of a programme's page, which scrolls with its episodes. */
export const SendungListHeader = (props: HeaderProps) => {
  const { item, latestEpisode, activeTab } = props;
  const styles = useThemedStyles(getStyles);
  const { allEpisodesHeading, trailerHeading } = useAppSelector(selectSendungDetailScreenTexts);
  // `routeName` has to be a value of `Tabs`, because it is compared with `activeTab` here and the
  // screen turns it back into a tab when the entry is pressed. Without trailers a single tab
  // remains.
  const tabs = [
    { routeName: Tabs.AllEpisodes, label: allEpisodesHeading },
    ...(props.showTrailerTab ? [{ routeName: Tabs.Trailer, label: trailerHeading }] : []),
  ].map((tab) => ({ ...tab, active: tab.routeName === activeTab }));
  return (
    <View onLayout={props.onLayout} style={styles.header}>
      <Picture item={item} />
      {latestEpisode ? <LatestEpisode item={latestEpisode} /> : null}
      <SendungListHeaderBody
        item={item}
        sendereiheUuid={props.sendereiheUuid}
        isAtTop={props.isAtTop}
      />
      <TopTabBar items={tabs} onPressItem={props.onTabChange} />
    </View>
  );
};

/**
 * Height of the bars, the programme's name and its newest episode. The picture leaves room for them,
 * so that they show without scrolling; in a wide window also for the buttons below.
 */
const NAME_ROOM = 304;
const TEXT_ROOM = 390;
/**
 * The picture's least side, for windows in which the texts would leave little or no room.
 */
const LEAST_PICTURE = 70;

type PictureParams = StyleFactoryParams & { windowWidth: number; windowHeight: number };

/**
 * The frame is a square, so its width also decides how much height it takes. It is the smaller of
 * the available width and the height that is left.
 */
const getPictureStyles = createStationStyle((params: PictureParams) => {
  const { theme, insets, isTablet, isLandscape, windowWidth, windowHeight } = params;
  const isWide = isTablet || isLandscape;
  // The height left for the picture, which may be negative. A phone of 390 x 844 with insets of 47
  // and 34 leaves 844 - 81 - 304 = 459, so the width decides. In landscape, at a height of 390
  // with a bottom inset of 21, it is 390 - 21 - 390 = -21, and the least size of 70 applies.
  const room = windowHeight - insets.top - insets.bottom - (isWide ? TEXT_ROOM : NAME_ROOM);
  // The greatest width beside the margins. Tablets are limited to the page width too, so that the
  // picture isn't wider than the content below it.
  const widest = isTablet
    ? Math.min(windowWidth - 2 * theme.padding.main, theme.layout.detailPageMaxWidth)
    : windowWidth - 2 * theme.padding.xlarge;
  return {
    default: {
      frame: {
        // Not limited by `maxWidth`: phones would keep the height of the full width.
        width: Math.min(widest, Math.max(LEAST_PICTURE, room)),
        aspectRatio: 1,
        alignSelf: 'center',
        // On tablets as round as the pictures of episodes and the player.
        borderRadius: isTablet ? 15 : theme.layout.teaserImageBorderRadius,
        overflow: 'hidden',
        backgroundColor: getPlaceholderColor(theme),
      },
    },
    vivanto: { frame: { borderRadius: theme.layout.teaserImageBorderRadius } },
  };
});

/**
 * The greatest width includes the padding on both sides, so the content lines up with the episode
 * rows. The label of the newest episode may shrink and wrap, which keeps the play button inside
 * the row.
 */
const getStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, layout, padding } = theme;
  return {
    default: {
      header: {
        width: '100%',
        maxWidth: layout.detailPageMaxWidth + 2 * padding.main,
        alignSelf: 'center',
        gap: padding.medium,
        paddingTop: padding.medium,
        paddingBottom: padding.xlarge,
        paddingHorizontal: padding.main,
      },
      latest: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        gap: padding.main,
      },
      latestText: {
        flexShrink: 1,
        color: colors.mainText,
        fontSize: calcFS(fonts.sizes.baseplus),
      },
    },
  };
});
