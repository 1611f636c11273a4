import { type RefObject, useLayoutEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { useDimensions } from '@/components/layout/layout';
import { useCurrentTrack } from '@/player/hooks';
import { trackHasTeaser } from '@/player/predicates';
import { MaxiPlayerModalOpenObservable } from '@/signals/maxiPlayer';
import { useObservableEffect } from '@/signals/useObservable';
import { type ShapedTemplateMap, useShapedTemplate } from '@/theme/templates';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { useHasPillRow, useIsNarrow } from './playerSizes';
import { EndFade } from './EndFade';
import { MaxiPlayerTeaserActions } from './MaxiPlayerTeaserActions';
import { PlayerArtwork } from './PlayerArtwork';
import { PlayerChat } from './PlayerChat';
import { PlayerControls } from './PlayerControls';
import { PlayerLines, useFocusOnOpening } from './PlayerLines';
import { PlayerPlaylist } from './PlayerPlaylist';
import { PlayerRelated, useAudioTeaser } from './PlayerRelated';
import { PlayerText } from './PlayerText';
import { useMeasured } from './useMeasured';
import { usePlayerScroll } from './usePlayerScroll';

type MaxiPlayerProps = {
  /** False while the player is closed, because the content further down sends its own requests. */
  shouldLoadBelowBreak: boolean;
};

type LayoutProps = MaxiPlayerProps & {
  scrollEl: RefObject<ScrollView | null>;
  lines: ReturnType<typeof useFocusOnOpening>;
  /** Measured outside the layouts, so that it is known at once when a tablet turns. */
  height: number;
};

const LARGEST_PICTURE = 600;

/** The player below its header: picture, texts and controls, and related content. */
export const MaxiPlayer = (props: MaxiPlayerProps) => {
  const scrollEl = useRef<ScrollView>(null);
  const { isTablet, isLandscape } = useDimensions();
  const Layout = useShapedTemplate(layouts, isTablet && isLandscape ? 'tablet' : 'default');
  const lines = useFocusOnOpening(Layout);
  const [{ height }, handleLayout] = useMeasured();
  const audio = useAudioTeaser()?.uuid;

  useObservableEffect(MaxiPlayerModalOpenObservable, () =>
    scrollEl.current?.scrollTo({ y: 0, animated: false }),
  );

  // An audio chosen from the related ones replaces them: another would stand below the finger.
  useLayoutEffect(() => scrollEl.current?.scrollTo({ y: 0, animated: false }), [audio]);

  return (
    // Before it is measured, the controls would stand at the top for a moment.
    <View style={[frame, height > 0 ? null : unseen]} onLayout={handleLayout}>
      {Layout ? <Layout {...props} scrollEl={scrollEl} lines={lines} height={height} /> : null}
    </View>
  );
};

/** Whether content follows below the controls, and the styles and scrolling that depend on it. */
const usePage = ({ shouldLoadBelowBreak, height }: LayoutProps) => {
  const { currentTrack, isLiveStream } = useCurrentTrack();
  const hasMore = Boolean(useAudioTeaser()) || isLiveStream || trackHasTeaser(currentTrack);
  const styles = useThemedStyles(createStyles, {
    height,
    hasMore,
    isNarrow: useIsNarrow(),
    hasPillRow: useHasPillRow(),
  });
  const scrolling = usePlayerScroll({
    isOpen: shouldLoadBelowBreak,
    peek: height - styles.topBlock.height,
  });
  return { hasMore, styles, ...scrolling };
};

const MaxiPlayerTemplate = (props: LayoutProps) => {
  const { scrollEl, lines, shouldLoadBelowBreak } = props;
  const { width } = useDimensions().windowSize;
  const { currentTrack } = useCurrentTrack();
  const { hasMore, styles, isAtTop, hasFade, scrollProps } = usePage(props);
  return (
    <>
      <ScrollView {...scrollProps} ref={scrollEl} contentContainerStyle={styles.scroll}>
        <View style={styles.topBlock}>
          <View style={styles.air} />
          <View style={styles.artworkAndLines}>
            <PlayerArtwork
              maxSize={Math.min(width - 48, LARGEST_PICTURE)}
              resizeMode="contain"
              isPullable={isAtTop}
            />
            <View style={styles.inset}>
              <PlayerLines ref={lines} />
            </View>
          </View>
          <View style={[styles.inset, styles.controls]}>
            <PlayerControls hideSeekbar={!currentTrack} />
          </View>
        </View>
        {hasMore ? (
          <View style={styles.lower}>
            <PlayerChat inset={styles.inset.paddingHorizontal} />
            {shouldLoadBelowBreak ? (
              <>
                <PlayerText inset={styles.inset.paddingHorizontal} />
                <PlayerPlaylist inset={styles.inset.paddingHorizontal} />
                <PlayerRelated inset={styles.inset.paddingHorizontal} />
              </>
            ) : null}
          </View>
        ) : null}
      </ScrollView>
      {hasFade ? <EndFade /> : null}
    </>
  );
};

/** Picture and controls side by side, with the content about the track below them. */
const MaxiPlayerTabletLandscapeTemplate = (props: LayoutProps) => {
  const { scrollEl, lines, shouldLoadBelowBreak } = props;
  const { width } = useDimensions().windowSize;
  const { currentTrack, isStream } = useCurrentTrack();
  const { styles, isAtTop, hasFade, scrollProps } = usePage(props);
  return (
    <>
      <ScrollView {...scrollProps} ref={scrollEl} contentContainerStyle={styles.columns}>
        <View style={styles.column}>
          <View style={styles.columnTop}>
            <PlayerArtwork
              maxSize={Math.min(width / 2 - 48, LARGEST_PICTURE)}
              resizeMode="cover"
              isPullable={isAtTop}
            />
          </View>
          <View style={styles.below}>
            <PlayerChat inset={0} />
            {shouldLoadBelowBreak ? <PlayerText inset={0} hideActions /> : null}
          </View>
        </View>
        <View style={styles.column}>
          <View style={styles.columnTop}>
            <PlayerLines ref={lines} />
            <View>
              <PlayerControls hideSeekbar={!currentTrack} />
            </View>
          </View>
          {shouldLoadBelowBreak ? (
            <View style={styles.below}>
              <PlayerPlaylist inset={0} />
              {isStream ? null : <MaxiPlayerTeaserActions track={currentTrack} />}
              <PlayerRelated inset={0} />
            </View>
          ) : null}
        </View>
      </ScrollView>
      {hasFade ? <EndFade /> : null}
    </>
  );
};

const layouts: ShapedTemplateMap<typeof MaxiPlayerTemplate> = {
  default: { base: MaxiPlayerTemplate },
  tablet: { base: MaxiPlayerTabletLandscapeTemplate },
};

const frame = { flex: 1 } as const;
const unseen = { opacity: 0 } as const;

type StyleParams = StyleFactoryParams & {
  height: number;
  hasMore: boolean;
  isNarrow: boolean;
  hasPillRow: boolean;
};

/**
 * How much of the following content is visible below the controls, so that the listener notices it.
 */
const PEEK = 40;

/**
 * In a low window the texts and controls come first: the picture shrinks, and the following content
 * begins below the window.
 */
const getTopHeight = (height: number, bottom: number, hasPillRow: boolean): number => {
  const [withPicture, withoutPicture] = hasPillRow ? [430, 315] : [360, 260];
  return Math.max(height - bottom, Math.min(height, withPicture), withoutPicture);
};

const createStyles = createStationStyle(
  ({ theme, insets, height, hasMore, isNarrow, hasPillRow }: StyleParams) => {
    const { xlarge, xxlarge, main } = theme.padding;
    const bottom = hasMore ? xlarge + PEEK : Math.max(insets.bottom, main);
    const topHeight = getTopHeight(height, bottom, hasPillRow);
    return {
      default: {
        scroll: { width: '100%', maxWidth: LARGEST_PICTURE + 2 * xlarge, alignSelf: 'center' },
        topBlock: { height: topHeight },
        // In a high window the spare height is spread between all parts.
        air: { flexGrow: 1 },
        artworkAndLines: { flexShrink: 1, gap: main },
        inset: { width: '100%', paddingHorizontal: isNarrow ? main : xlarge },
        controls: { flexGrow: 4, flexShrink: 0 },
        below: { gap: xlarge },
        lower: {
          minHeight: 200,
          gap: xlarge,
          paddingTop: main,
          paddingBottom: insets.bottom + xlarge,
        },
        columns: {
          flexDirection: 'row',
          width: '100%',
          // Two columns as wide as the largest picture, so that the texts below are flush with it.
          maxWidth: 2 * LARGEST_PICTURE + 3 * 2 * xxlarge,
          alignSelf: 'center',
          paddingHorizontal: 2 * xxlarge,
          gap: 2 * xxlarge,
        },
        column: { flex: 1, paddingBottom: insets.bottom + xlarge },
        columnTop: {
          minHeight: topHeight,
          justifyContent: 'center',
          gap: xlarge,
          paddingBottom: main,
        },
      },
    };
  },
);
