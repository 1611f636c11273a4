import { type ComponentRef, type RefObject, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, Platform, ScrollView, View } from 'react-native';
import { setAccessibilityFocus } from '@/components/a11y/utils';
import { useDimensions } from '@/components/layout';
import { MaxiPlayerImages } from '@/components/player/MaxiPlayerImages';
import { MetaContainer } from '@/components/player/MetaContainer';
import { useCurrentTrack } from '@/player/hooks';
import { MaxiPlayerModalOpenObservable } from '@/signals/maxiPlayer';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { type ShapedTemplateMap, useShapedTemplate } from '@/theme/templates';
import { PlayerControls } from './PlayerControls';

type LayoutProps = { scrollEl: RefObject<ScrollView | null> };

const FOCUS_DELAY_MS = 100;

/** The player below its header: picture, lines and controls. */
export const MaxiPlayer = () => {
  const scrollEl = useRef<ScrollView>(null);
  const { isTablet, isLandscape } = useDimensions();
  const Layout = useShapedTemplate(layouts, isTablet && isLandscape ? 'tablet' : 'default');

  useEffect(() => {
    const subscription = MaxiPlayerModalOpenObservable.subscribe(() =>
      scrollEl.current?.scrollTo({ y: 0, animated: false }),
    );
    return () => subscription.unsubscribe();
  }, []);

  return Layout ? <Layout scrollEl={scrollEl} /> : null;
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
  const styles = useThemedStyles(createStyles, noSizes);
  return (
    <View ref={lines} style={styles.lines} testID="maxi-player-lines">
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
    <View onLayout={handleLayout} style={[styles.artworkBox, { maxHeight: maxSize }]}>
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

const MaxiPlayerTemplate = ({ scrollEl }: LayoutProps) => {
  const { width } = useDimensions().windowSize;
  const [{ height }, handleLayout] = useMeasured();
  const { currentTrack } = useCurrentTrack();
  const imageSize = Math.min(width - 48, 600);
  const styles = useThemedStyles(createStyles, { height, imageSize });
  return (
    <View style={styles.frame} onLayout={handleLayout}>
      <ScrollView {...scrollProps} ref={scrollEl} style={styles.scroll}>
        <View style={styles.topBlock}>
          <View style={styles.artworkAndLines}>
            <Artwork maxSize={imageSize} resizeMode="contain" />
            <Lines />
          </View>
          <View style={styles.controls}>
            <PlayerControls hideSeekbar={!currentTrack} />
          </View>
        </View>
      </ScrollView>
    </View>
  );
};

const MaxiPlayerTabletLandscapeTemplate = ({ scrollEl }: LayoutProps) => {
  const { width } = useDimensions().windowSize;
  const [{ height }, handleLayout] = useMeasured();
  const { currentTrack } = useCurrentTrack();
  const imageSize = Math.min(width / 2 - 48, 600);
  const styles = useThemedStyles(createStyles, { height, imageSize });
  return (
    <View style={styles.frame} onLayout={handleLayout}>
      <ScrollView {...scrollProps} ref={scrollEl} contentContainerStyle={styles.columns}>
        <View style={[styles.column, styles.firstColumn]}>
          <Artwork maxSize={imageSize} resizeMode="cover" />
        </View>
        <View style={[styles.column, styles.secondColumn]}>
          <Lines />
          <View style={styles.controls}>
            <PlayerControls hideSeekbar={!currentTrack} />
          </View>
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

type StyleParams = StyleFactoryParams & { height: number; imageSize: number };
const noSizes = { height: 0, imageSize: 0 };

/** The lines take the focus only to be read out. */
const withoutFocusRing = Platform.select<object>({ web: { outlineStyle: 'none' }, default: {} });

const createStyles = createStationStyle(({ theme, isTablet, ...sizes }: StyleParams) => {
  const { xlarge, xxlarge, main } = theme.padding;
  const { height, imageSize } = sizes;
  const column = Math.max(height - xlarge - 50, 0);
  return {
    default: {
      frame: { flex: 1 },
      scroll: { width: '100%', maxWidth: 600 + 2 * xlarge, alignSelf: 'center' },
      topBlock: {
        // In a lower window it scrolls.
        height: Math.max(height - xlarge, 290),
        justifyContent: 'space-evenly',
      },
      artworkAndLines: {
        flexGrow: 1,
        flexShrink: 1,
        maxHeight: imageSize + 100,
        gap: main,
      },
      artworkBox: {
        flex: 1,
        width: '100%',
        alignItems: 'center',
        justifyContent: 'center',
      },
      artwork: { borderRadius: isTablet ? 15 : 10 },
      lines: { width: '100%', paddingHorizontal: xlarge, ...withoutFocusRing },
      controls: { flexShrink: 0, width: '100%', paddingHorizontal: xlarge },
      columns: { flexDirection: 'row', paddingHorizontal: 2 * xxlarge },
      column: { flex: 1, height: Math.max(column, 340), justifyContent: 'center' },
      firstColumn: { paddingRight: xxlarge, paddingTop: xlarge },
      secondColumn: { paddingLeft: xxlarge, gap: xlarge },
    },
    vivanto: { artwork: { borderRadius: 0 } },
  };
});
