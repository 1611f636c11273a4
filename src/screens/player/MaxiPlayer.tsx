import { type ComponentRef, type RefObject, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, Platform, ScrollView, View } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { setAccessibilityFocus } from '@/components/a11y/utils';
import { useDimensions } from '@/components/layout/layout';
import { MaxiPlayerImages } from './MaxiPlayerImages';
import { MetaContainer } from './MetaContainer';
import { useCurrentTrack } from '@/player/hooks';
import { MaxiPlayerModalOpenObservable } from '@/signals/maxiPlayer';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { type ShapedTemplateMap, useShapedTemplate } from '@/theme/templates';
import { PlayerControls } from './PlayerControls';
import { PlayerRelated, useAudioTeaser } from './PlayerRelated';

type MaxiPlayerProps = {
  /** What lies below the first screenful has requests of its own: a closed player makes none. */
  shouldLoadBelowBreak: boolean;
};

type LayoutProps = MaxiPlayerProps & { scrollEl: RefObject<ScrollView | null> };

const FOCUS_DELAY_MS = 100;

/** The player below its header: picture, lines and controls, and what goes with an audio. */
export const MaxiPlayer = (props: MaxiPlayerProps) => {
  const scrollEl = useRef<ScrollView>(null);
  const { isTablet, isLandscape } = useDimensions();
  const Layout = useShapedTemplate(layouts, isTablet && isLandscape ? 'tablet' : 'default');

  useEffect(() => {
    const subscription = MaxiPlayerModalOpenObservable.subscribe(() =>
      scrollEl.current?.scrollTo({ y: 0, animated: false }),
    );
    return () => subscription.unsubscribe();
  }, []);

  return Layout ? <Layout {...props} scrollEl={scrollEl} /> : null;
};

/** Whoever can't see the player come up is told first of all what plays. */
const useFocusOnOpening = () => {
  const lines = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const subscription = MaxiPlayerModalOpenObservable.subscribe((isOpen) => {
      clearTimeout(timer);
      if (isOpen) timer = setTimeout(() => setAccessibilityFocus(lines.current), FOCUS_DELAY_MS);
    });
    return () => {
      clearTimeout(timer);
      subscription.unsubscribe();
    };
  }, []);
  return lines;
};

const Lines = () => {
  const lines = useFocusOnOpening();
  // Phones give the focus only to one whole element; otherwise it would swallow the link in it.
  const isOneElement = useScreenReader() && Platform.OS !== 'web';
  const styles = useThemedStyles(createStyles, noSizes);
  return (
    <View ref={lines} accessible={isOneElement} style={styles.lines} testID="maxi-player-lines">
      <MetaContainer large />
    </View>
  );
};

type Size = { width: number; height: number };

const useMeasured = () => {
  const [size, setSize] = useState<Size>({ width: 0, height: 0 });
  const onLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    const { width, height } = nativeEvent.layout;
    setSize((last) => (last.width === width && last.height === height ? last : { width, height }));
  };
  return [size, onLayout] as const;
};

/** As large as its box allows, and always a square. */
const Artwork = ({ maxSize, resizeMode }: { maxSize: number; resizeMode: 'contain' | 'cover' }) => {
  const [box, handleLayout] = useMeasured();
  const styles = useThemedStyles(createStyles, noSizes);
  const size = Math.max(Math.min(maxSize, box.width, box.height), 0);
  return (
    <View
      onLayout={handleLayout}
      style={[styles.artworkBox, { flexBasis: maxSize, flexShrink: 1 }]}
    >
      {size > 0 ? (
        <MaxiPlayerImages
          maxHeight={size}
          resizeMode={resizeMode}
          cornerRadius={styles.artwork.borderRadius}
        />
      ) : null}
    </View>
  );
};

const MaxiPlayerTemplate = ({ scrollEl, shouldLoadBelowBreak }: LayoutProps) => {
  const { width } = useDimensions().windowSize;
  const [{ height }, handleLayout] = useMeasured();
  const { currentTrack } = useCurrentTrack();
  const hasMore = Boolean(useAudioTeaser());
  const styles = useThemedStyles(createStyles, { height, hasMore });
  return (
    <View style={styles.frame} onLayout={handleLayout}>
      <ScrollView {...scrollProps} ref={scrollEl} style={styles.scroll}>
        <View style={styles.topBlock}>
          <View style={styles.air} />
          <View style={styles.artworkAndLines}>
            <Artwork maxSize={Math.min(width - 48, 600)} resizeMode="contain" />
            <Lines />
          </View>
          <View style={styles.controls}>
            <PlayerControls hideSeekbar={!currentTrack} />
          </View>
        </View>
        {hasMore ? (
          <View style={styles.lower}>
            {shouldLoadBelowBreak ? <PlayerRelated inset={styles.lines.paddingHorizontal} /> : null}
          </View>
        ) : null}
      </ScrollView>
    </View>
  );
};

const MaxiPlayerTabletLandscapeTemplate = ({ scrollEl, shouldLoadBelowBreak }: LayoutProps) => {
  const { width } = useDimensions().windowSize;
  const [{ height }, handleLayout] = useMeasured();
  const { currentTrack } = useCurrentTrack();
  const imageSize = Math.min(width / 2 - 48, 600);
  const styles = useThemedStyles(createStyles, { height, hasMore: false });
  return (
    <View style={styles.frame} onLayout={handleLayout}>
      <ScrollView {...scrollProps} ref={scrollEl} contentContainerStyle={styles.columns}>
        <View style={[styles.column, styles.firstColumn]}>
          <View style={[styles.columnTop, styles.picture]}>
            <Artwork maxSize={imageSize} resizeMode="cover" />
          </View>
        </View>
        <View style={[styles.column, styles.secondColumn]}>
          <View style={styles.columnTop}>
            <Lines />
            <View style={styles.columnControls}>
              <PlayerControls hideSeekbar={!currentTrack} />
            </View>
          </View>
          {shouldLoadBelowBreak ? <PlayerRelated inset={styles.lines.paddingHorizontal} /> : null}
        </View>
      </ScrollView>
    </View>
  );
};

const layouts: ShapedTemplateMap<typeof MaxiPlayerTemplate> = {
  default: { base: MaxiPlayerTemplate },
  tablet: { base: MaxiPlayerTabletLandscapeTemplate },
};

const scrollProps = {
  showsVerticalScrollIndicator: false,
  overScrollMode: 'never',
  bounces: Platform.OS === 'ios',
} as const;

type StyleParams = StyleFactoryParams & { height: number; hasMore: boolean };
const noSizes = { height: 0, hasMore: false };

/** The lines take the focus only to be read out. */
const withoutFocusRing = Platform.select<object>({ web: { outlineStyle: 'none' }, default: {} });

/** So much of what follows looks out below the controls and invites to scroll. */
const PEEK = 40;

const createStyles = createStationStyle(
  ({ theme, isTablet, insets, height, hasMore }: StyleParams) => {
    const { xlarge, xxlarge, main } = theme.padding;
    const bottom = hasMore ? xlarge + PEEK : Math.max(insets.bottom, main);
    return {
      default: {
        frame: { flex: 1 },
        scroll: { width: '100%', maxWidth: 600 + 2 * xlarge, alignSelf: 'center' },
        // In a lower window it scrolls.
        topBlock: { height: Math.max(height - bottom, 290) },
        // A high window's spare room goes between all parts, not below them.
        air: { flexGrow: 1 },
        artworkAndLines: { flexShrink: 1, gap: main },
        artworkBox: { width: '100%', alignItems: 'center', justifyContent: 'center' },
        artwork: { borderRadius: isTablet ? 15 : 10 },
        lines: { width: '100%', paddingHorizontal: xlarge, ...withoutFocusRing },
        controls: { flexGrow: 4, flexShrink: 0, width: '100%', paddingHorizontal: xlarge },
        lower: { minHeight: 200, paddingTop: main / 2, paddingBottom: insets.bottom + xlarge },
        columns: { flexDirection: 'row', paddingHorizontal: 2 * xxlarge },
        column: { flex: 1, paddingBottom: insets.bottom },
        columnTop: {
          height: Math.max(height - xlarge - 50, 340),
          justifyContent: 'center',
          gap: xlarge,
        },
        columnControls: { width: '100%', paddingHorizontal: xlarge },
        firstColumn: { paddingRight: xxlarge },
        picture: { paddingTop: xlarge },
        secondColumn: { paddingLeft: xxlarge },
      },
      vivanto: { artwork: { borderRadius: 0 } },
    };
  },
);
