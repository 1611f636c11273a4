import { memo } from 'react';
import { Platform, type StyleProp, type TextStyle, View } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { TextLink } from '@/components/controls/Link';
import { useDimensions } from '@/components/layout/layout';
import { CustomText } from '@/components/text/CustomText';
import { TextTicker } from '@/components/text/TextTicker';
import {
  selectActionSheetScreenTexts,
  selectGeneralScreenA11yTexts,
} from '@/config/screenSelectors';
import { useCurrentTrack } from '@/player/hooks';
import { MaxiPlayerModalOpenObservable } from '@/signals/maxiPlayer';
import { openPage } from '@/signals/pages';
import { useObservable } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { innerFocusRing } from '@/theme/focusRing';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getLinesForMetaContainer, type MetaLines } from '@/components/player/metaLines';
import { useMetaDataFromCurrentTrack } from './useMetaData';

/** The two lines about the current track. */
export const MetaContainer = memo(({ isMiniPlayer = false }: { isMiniPlayer?: boolean }) => {
  const lines = getLinesForMetaContainer(useMetaDataFromCurrentTrack());
  return isMiniPlayer ? (
    <MetaContainerMiniPlayerTemplate {...lines} />
  ) : (
    <MetaContainerTemplate {...lines} />
  );
});
MetaContainer.displayName = 'MetaContainer';

/** Elsewhere the bar around the lines is the button. */
const miniRole = Platform.OS === 'ios' ? ({ accessibilityRole: 'button' } as const) : null;

const MetaContainerMiniPlayerTemplate = ({ firstTextLine, secondTextLine }: MetaLines) => {
  const { openAudioPlayer } = useAppSelector(selectGeneralScreenA11yTexts);
  const styles = useThemedStyles(createStyles);
  return (
    <View accessible {...miniRole} accessibilityLabel={openAudioPlayer} style={styles.mini}>
      <CustomText.Bold numberOfLines={1} style={styles.miniFirst}>
        {firstTextLine}
      </CustomText.Bold>
      {secondTextLine ? (
        <CustomText.Plain numberOfLines={1} style={styles.miniSecond}>
          {secondTextLine}
        </CustomText.Plain>
      ) : null}
    </View>
  );
};

/** Opens the programme of the current episode; undefined if there is none. */
const useNavigateToPodcast = (): (() => void) | undefined => {
  const { currentTrack } = useCurrentTrack();
  const { labeledFilterUuid, sophoraSendereiheUuid } = currentTrack?.audioTeaser ?? {};
  // A series also has a page, but if it is followed there, it is missing among the subscriptions.
  const itemUUID = labeledFilterUuid || sophoraSendereiheUuid;
  if (!currentTrack?.isSubscribable || !itemUUID) return undefined;
  return () => openPage('SendungDetail', { itemUUID });
};

const MetaContainerTemplate = ({ firstTextLine, secondTextLine }: MetaLines) => {
  const isScreenReaderOn = useScreenReader();
  const navigateToPodcast = useNavigateToPodcast();
  const { allPodcasts } = useAppSelector(selectActionSheetScreenTexts);
  const styles = useThemedStyles(createStyles);
  const { isTablet } = useDimensions();
  const place = {
    isStill: isScreenReaderOn || isTablet,
    isCentred: styles.large.alignItems === 'center',
  };
  // Some programmes have no name, and a link without words would only hold up the keyboard.
  const hasLinkToPodcast = navigateToPodcast && secondTextLine && !place.isStill;
  // Text that doesn't scroll needs several lines, as long as the buttons stay reachable.
  const [firstRows, secondRows] = isTablet ? [5, 4] : [1, 1];
  return (
    <View style={styles.large}>
      <Line {...place} style={styles.largeFirst}>
        <CustomText.Bold
          numberOfLines={firstRows}
          accessibilityLabel={`Aktuell: ${firstTextLine}`}
          style={styles.largeFirst}
        >
          {firstTextLine}
        </CustomText.Bold>
      </Line>
      <Line {...place} style={styles.largeSecond}>
        {hasLinkToPodcast ? (
          <TextLink
            numberOfLines={secondRows}
            accessibilityLabel={`${allPodcasts} von ${secondTextLine}`}
            onPress={navigateToPodcast}
            style={[styles.largeSecond, styles.link]}
          >
            {secondTextLine}
          </TextLink>
        ) : (
          <CustomText.Plain numberOfLines={secondRows} style={styles.largeSecond}>
            {secondTextLine}
          </CustomText.Plain>
        )}
      </Line>
    </View>
  );
};

type LineProps = {
  isStill: boolean;
  isCentred: boolean;
  style: StyleProp<TextStyle>;
  children: React.ReactElement;
};

const Line = ({ isStill, isCentred, style, children }: LineProps) => {
  const isPlayerOpen = useObservable(MaxiPlayerModalOpenObservable);
  return isStill ? (
    children
  ) : (
    <TextTicker centerText={isCentred} textStyles={style} isPaused={!isPlayerOpen}>
      {children}
    </TextTicker>
  );
};

const createStyles = createStationStyle(({ theme, calcFS, textFactor, isTablet, isLandscape }) => {
  const { sizes, families } = theme.fonts;
  const [first, second, miniFirst] = [calcFS(24), calcFS(18), calcFS(sizes.base)];
  // Accents of capital letters, as in "Édith", are higher than the font's own line. They reach into
  // the space above, so that nothing below moves.
  const [accent, miniAccent] = [0.15 * first, 0.2 * miniFirst];
  // Reserves the height of the lines, so that the next song doesn't move the buttons.
  const rows = isTablet && isLandscape ? 2 : 1;
  const isCentred = theme.id === 'vivanto' && !isTablet;
  const { foreground } = theme.colors;
  return {
    default: {
      mini: { flex: 1, height: 42, justifyContent: 'center' },
      miniFirst: {
        flexShrink: 0,
        marginTop: -miniAccent,
        paddingTop: miniAccent,
        color: foreground,
        fontSize: miniFirst,
      },
      miniSecond: {
        flexShrink: 0,
        color: foreground,
        fontSize: calcFS(sizes.xsmall),
        // Large lines overlap slightly to fit into the bar; lower ones would cut off umlauts.
        marginTop: textFactor > 1 ? -0.15 * miniFirst : 0,
      },
      large: {
        width: '100%',
        // Beside the picture, a long title begins at the edge of the scrolled area, which cuts it off.
        marginTop: rows > 1 ? 0 : -accent,
        minHeight: accent + rows * (1.2 * first + 1.4 * second) + 0.4 * second,
        justifyContent: rows > 1 ? 'flex-end' : 'flex-start',
        alignItems: isCentred ? 'center' : 'stretch',
      },
      largeFirst: { paddingTop: accent, color: foreground, fontSize: first },
      largeSecond: {
        color: foreground,
        fontSize: second,
        ...(isTablet
          ? { lineHeight: 1.4 * second, marginVertical: 0.2 * second }
          : { lineHeight: 1.8 * second }),
      },
      link: { ...innerFocusRing, textDecorationLine: 'underline' },
    },
    vivanto: { largeFirst: { fontFamily: families.extraBold } },
  };
});
