/*
 * Lays out a detail page as one scrolling column: picture, content and, if wanted, related
 * content. The window size flows into the style factory, which limits the picture so that the
 * content below it stays in view. The caller supplies the content as children and decides whether
 * related content appears.
 */
import { type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { MainPicture } from '@/components/images/MainPicture';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { useDimensions } from '@/components/layout/layout';
import { RelatedContent } from '@/rows/RelatedContent';
import { getPlaceholderColor } from '@/theme/placeholder';
import {
  createStationStyle,
  type StyleFactoryParams,
  useTheme,
  useThemedStyles,
} from '@/theme/theme';

type DetailPageProps = {
  item: CDSDocument;
  /** Address template of the picture. */
  picture: string;
  pictureModified?: number;
  /** Covers the whole picture. */
  overPicture?: ReactNode;
  /**
   * Left out, it counts as false, and neither the related content nor its separating line is
   * drawn.
   */
  hasRelatedContent?: boolean;
  children: ReactNode;
  testID?: string;
};

/** A large picture, the content about it, and related content below. */
export const DetailPage = (props: DetailPageProps) => {
  const { item, picture, pictureModified, overPicture, hasRelatedContent, children } = props;
  // Passed to the styles, so that the picture's height is worked out again when the window is
  // resized or turned.
  const { width, height } = useDimensions().windowSize;
  const { padding } = useTheme();
  const styles = useThemedStyles(createStyles, { width, height });
  const { scrollViewProps } = useHeaderInsets();
  return (
    <ScrollView {...scrollViewProps} testID={props.testID}>
      <View style={styles.column}>
        <View style={styles.picture}>
          <MainPicture uri={picture} lastModified={pictureModified} identifier={item.uuid} />
          {overPicture}
        </View>
        <View style={styles.content}>{children}</View>
      </View>
      {hasRelatedContent ? (
        <View style={styles.related}>
          <RelatedContent item={item} paddingHorizontal={padding.medium} />
        </View>
      ) : null}
    </ScrollView>
  );
};

/** In a low window the picture must leave room for other content. */
const MOST_OF_ROOM = 0.7;

type Params = StyleFactoryParams & { width: number; height: number };

/**
 * The picture is a square unless the window is too low. With a width of 400 and a room of 630, a
 * phone gets min(400, 441) = 400. With a room of 230 it gets 161.
 */
const createStyles = createStationStyle(({ theme, isTablet, width, height }: Params) => {
  const { colors, layout, padding } = theme;
  // Uses the same limit as the column's `maxWidth`. If the two differed, the picture would no
  // longer be square in a wide window.
  const columnWidth = Math.min(width, layout.detailPageMaxWidth);
  const { headerHeight, mainTabBarHeight, miniPlayerHeight } = layout;
  // What remains of the window's height between the header above and the mini player and tab bar
  // below.
  const room = height - headerHeight - miniPlayerHeight - mainTabBarHeight;
  // Round corners need some room below the header; a phone's picture joins it.
  const gap = isTablet ? padding.medium : 0;
  // `overflow` is needed with the radius: it cuts the picture, and whatever lies over it, at the
  // round corners.
  return {
    default: {
      column: {
        width: '100%',
        maxWidth: layout.detailPageMaxWidth,
        alignSelf: 'center',
        paddingTop: gap,
      },
      picture: {
        height: Math.min(columnWidth, MOST_OF_ROOM * room - gap),
        overflow: 'hidden',
        borderRadius: isTablet ? 15 : 0,
        backgroundColor: getPlaceholderColor(theme),
      },
      content: { gap: padding.main, padding: padding.medium },
      related: {
        paddingTop: padding.medium,
        borderTopWidth: 1,
        borderTopColor: colors.teaserSeparator,
      },
    },
  };
});
