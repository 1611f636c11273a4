/*
 * Draws what surrounds the cards of a row: an optional gradient, the header, the space above and
 * below, and a closing line. `RowFrame` passes the row's data on to `RowHeader` and places its
 * children underneath. `useRowInset` gives the header and its placeholder the same side space, and
 * other row parts can use it to line up with them.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type OverviewSection } from '@/api/model';
import { isNGEnabled } from '@/config/getters';
import { useLook } from '@/theme/look';
import { createStationStyle, useTheme, useThemedStyles } from '@/theme/theme';
import { getTeaserContentType } from '@/tracking/tables';
import { HorizontalListHeader } from './HorizontalListHeader';
import { HorizontalListSeparator } from './HorizontalListSeparator';
import { type HorizontalListTemplateProps } from './types';

/** Free space at both sides of a row. */
export const useRowInset = (): number => {
  const { theme, isTablet } = useLook();
  // Tablets get twice the main padding: with a padding of 12, that is 24 on each side instead of
  // 12.
  return (isTablet ? 2 : 1) * theme.padding.main;
};

type RowHeaderProps = {
  row: OverviewSection;
  itemLength?: number;
  indexv?: number;
  /**
   * Without this the header gets no "more" props, even if the row has a `moreUrl`.
   */
  hasMore?: boolean;
};

export const RowHeader = ({ row, itemLength = 0, indexv = 0, hasMore }: RowHeaderProps) => {
  const { display, isHidden, teaserSpecs, mehrText, moreUrl, moreMediaType } = row;
  const inset = useRowInset();
  const styles = useThemedStyles(createStyles);
  // Drops the header only; `RowFrame` still draws the children. The hooks stand above it because
  // `isHidden` may change between renders.
  if (isHidden) return null;
  // A missing or empty `moreMediaType` is tracked as 'no-info'. The header reports the row's
  // vertical position and always 0 as the horizontal one.
  return (
    <HorizontalListHeader
      fullHeadline={display}
      itemLength={itemLength}
      style={[styles.header, { paddingHorizontal: inset }]}
      trackObject={{
        teaserType: teaserSpecs?.teaserType,
        teaserContent: getTeaserContentType(moreMediaType || 'no-info'),
        vPos: indexv,
        hPos: 0,
        teaserCategory: display,
      }}
      {...(hasMore ? { mehrText, moreUrl, moreMediaType } : null)}
    />
  );
};

/** Keeps the place of a header whose text isn't known yet. */
export const RowHeaderSkeleton = () => {
  // Inset and header style are those of the real header, so the headline starts at the same place
  // once it is known.
  const inset = useRowInset();
  const styles = useThemedStyles(createStyles);
  return (
    <View style={[styles.header, { paddingHorizontal: inset }]}>
      <View style={styles.unknownHeadline} />
    </View>
  );
};

type RowFrameProps = {
  list: HorizontalListTemplateProps;
  hasMore?: boolean;
  /** Emphasised rows have their own background. */
  hasBackdrop?: boolean;
  /**
   * The line also needs `isNGEnabled()`; this prop alone doesn't show it.
   */
  hasSeparator: boolean;
  /** A row that joins the next one has no space below it. */
  isJoined?: boolean;
  children: ReactNode;
};

/** The common frame of all rows: background, header, and the line below. */
export const RowFrame = (props: RowFrameProps) => {
  const { list, hasMore, hasBackdrop, hasSeparator, isJoined, children } = props;
  const { colors } = useTheme();
  const styles = useThemedStyles(createStyles);
  // The gradient needs both `hasBackdrop` and the prominence 'emphasis'. It comes first and fills
  // the frame, so the content lies on top of it. `joined` must follow `content` in the style
  // array, as the later `paddingBottom` wins.
  return (
    <View>
      {hasBackdrop && list.prominence === 'emphasis' ? (
        <LinearGradient
          colors={[colors.prominenceWrapperTop, colors.prominenceWrapperBottom]}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      <View style={[styles.content, isJoined && styles.joined]}>
        <RowHeader
          row={list.horizontalListData}
          itemLength={list.itemLength}
          indexv={list.indexv}
          hasMore={hasMore}
        />
        {children}
      </View>
      {hasSeparator && isNGEnabled() ? <HorizontalListSeparator /> : null}
    </View>
  );
};

/**
 * The placeholder headline grows with the font scale: if `calcFS` returns 20, its height is 26.6,
 * rounded to 27.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    content: { paddingTop: theme.padding.medium, paddingBottom: theme.padding.xlarge },
    joined: { paddingBottom: 0 },
    header: { paddingBottom: theme.padding.main },
    unknownHeadline: {
      width: 180,
      height: Math.round(calcFS(theme.fonts.sizes.large) * 1.33),
      borderRadius: theme.layout.teaserImageBorderRadius,
      backgroundColor: theme.colors.teaserSeparator,
      opacity: 0.5,
    },
  },
}));
