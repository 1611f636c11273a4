/*
 * Shows two ticker lines for one teaser: the programme or title above, the track, radio text or
 * teaser text below. The component finds the station stream by the teaser's uuid and gives both to
 * two hooks, which reduce the queried data to one string each. Loop and live teasers take
 * different paths there, and other stream types leave both lines empty. The style factory receives
 * the window width and a screen setting as extra parameters and works out the side margins from
 * them.
 */
import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { type CDSDocument, CDSStreamTypeEnum } from '@/api/model';
import { setNotAccessible } from '@/components/a11y/utils';
import { toPlainLine } from '@/components/richText/writtenMarkup';
import { CustomText } from '@/components/text/CustomText';
import { getLinesForMetaContainer } from '@/components/player/metaLines';
import { TextTicker } from '@/components/text/TextTicker';
import { selectGeneralScreenTexts } from '@/config/screenSelectors';
import { selectPlayerConfiguration, selectPlayerTrackParts } from '@/config/selectors';
import {
  useEpgOnAirQuery,
  usePlaylistTrackQuery,
  useRadioTextQuery,
} from '@/player/radio/nowPlaying';
import { useStationStreamsQuery, useStream } from '@/player/radio/streams';
import { type StationStream } from '@/player/types';
import { deepCompareProps } from '@/signals/deepCompareProps';
import { MaxiPlayerModalOpenObservable } from '@/signals/maxiPlayer';
import { useObservable } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { getSecondLine } from './secondLine';

/**
 * The queries stand before the early returns because hooks must run in the same order on each
 * render. A loop needs nothing but its title.
 */
const useFirstLine = (teaser: CDSDocument, stream?: StationStream): string => {
  const streamUUID = stream?.uuid;
  const { title = '', teaserText = [], streamType, uuid } = teaser;
  const { data: streams = [] } = useStationStreamsQuery();
  const { data: onAir } = useEpgOnAirQuery({ streamUUID });
  if (streamType === CDSStreamTypeEnum.Loop) return title;
  if (streamType !== CDSStreamTypeEnum.Live) return '';
  // On-air data counts only if the stream is known. Otherwise the empty object leaves both fields
  // undefined instead of throwing.
  const { moderatoren, sendetitel } = (streamUUID ? onAir?.epg : undefined) ?? {};
  // A teaser whose uuid isn't among the station's streams counts as temporary. This includes the
  // time before the streams have loaded, as the list is empty until then. Its texts are joined as
  // sentences: 'A' and 'B' become 'A. B'.
  return getLinesForMetaContainer({
    isStream: true,
    isLive: true,
    isLoop: false,
    isTemporaryStream: !streams.some((stream) => stream.uuid === uuid),
    isGeneric: false,
    liveEpg: { moderators: moderatoren, program: sendetitel, title: sendetitel },
    livestream: { name: title },
    temporaryStream: { title, program: teaserText.map(toPlainLine).join('. ') },
  }).firstTextLine;
};

const useSecondLine = (teaser: CDSDocument, stream?: StationStream): string => {
  const { uuid: streamUUID = '', parameters } = stream ?? {};
  const { data: radio } = useRadioTextQuery({ streamUUID });
  const { data: track } = usePlaylistTrackQuery({ streamUUID });
  const trackParts = useAppSelector(selectPlayerTrackParts);
  const usesRadioText = useAppSelector(selectPlayerConfiguration).shouldUseRadioTextWhenNoMusic;
  // For a live stream with the radioTxt parameter, a track wins over the radio text, and the
  // teaser's text is the last resort. If the station's configuration doesn't ask for radio text,
  // it is withheld here, so getSecondLine goes straight to the teaser's text when there is no
  // track.
  return getSecondLine({
    teaser,
    hasRadioText: Boolean(parameters?.radioTxt),
    track,
    trackParts,
    radioText: usesRadioText ? radio?.radioText : undefined,
  });
};

/** What the stream in the middle of the banner plays now. */
export const StreamMetaContainer = memo(({ teaser }: { teaser: CDSDocument }) => {
  const stream = useStream(teaser.uuid);
  const firstLine = useFirstLine(teaser, stream);
  const secondLine = useSecondLine(teaser, stream);
  const { hasRoundedBackground } = useAppSelector(selectGeneralScreenTexts);
  const { width } = useWindowDimensions();
  const styles = useThemedStyles(createStyles, {
    isRounded: hasRoundedBackground,
    windowWidth: width,
  });
  // Read once for both tickers, so that they stop and resume together.
  const isCovered = useObservable(MaxiPlayerModalOpenObservable);
  return (
    <View {...setNotAccessible()} testID="stream-meta" style={styles.box}>
      <TextTicker centerText isPaused={isCovered} textStyles={styles.separator}>
        <CustomText.Bold numberOfLines={1} style={styles.firstLine}>
          {firstLine}
        </CustomText.Bold>
      </TextTicker>
      <TextTicker centerText isPaused={isCovered} textStyles={styles.separator}>
        <CustomText numberOfLines={1} style={styles.secondLine}>
          {secondLine}
        </CustomText>
      </TextTicker>
    </View>
  );
}, deepCompareProps);
// The arrow function given to memo has no name of its own, so React's developer tools would show
// it as anonymous.
StreamMetaContainer.displayName = 'StreamMetaContainer';

type Params = StyleFactoryParams & { isRounded: boolean; windowWidth: number };

/** A small tablet would otherwise leave less room for the lines than a phone. */
const LEAST_WIDTH = 360;

/**
 * A tablet 744 wide in portrait gets (744 - 360) / 2 = 192, which is below the limit of 200 and
 * leaves exactly 360 for the lines. At 1024 in landscape the limit of 300 applies, as 332 would be
 * more. A phone with a main padding of 16 gets 40.
 */
const getMargin = (params: Params): number => {
  const { theme, isTablet, isLandscape, isRounded, windowWidth } = params;
  if (!isRounded) return theme.padding.main;
  if (isTablet) return Math.min(isLandscape ? 300 : 200, (windowWidth - LEAST_WIDTH) / 2);
  return 2.5 * theme.padding.main;
};

/**
 * Line heights are rounded to whole numbers: a large size of 18 gives 24. BannerSkeleton reserves
 * the same heights and gap.
 */
const createStyles = createStationStyle((params: Params) => {
  const { theme, calcFS } = params;
  const { colors, fonts } = theme;
  const large = calcFS(fonts.sizes.baseplus);
  const small = calcFS(fonts.sizes.base);
  return {
    default: {
      box: {
        justifyContent: 'center',
        gap: 2,
        marginTop: theme.padding.main,
        marginHorizontal: getMargin(params),
      },
      separator: { fontSize: large, color: colors.text },
      // Lines keep their height while their text loads.
      firstLine: {
        minHeight: Math.round(large * 1.35),
        fontSize: large,
        lineHeight: Math.round(large * 1.35),
        color: colors.black,
        textAlign: 'center',
      },
      secondLine: {
        minHeight: Math.round(small * 1.4),
        fontSize: small,
        lineHeight: Math.round(small * 1.4),
        color: colors.text,
        textAlign: 'center',
      },
    },
    vivanto: { firstLine: { color: colors.text }, secondLine: { color: colors.subText } },
    orbela: { firstLine: { color: colors.text }, secondLine: { color: colors.lightGray } },
  };
});
