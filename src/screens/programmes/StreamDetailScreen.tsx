/*
 * Shows a stream's page: a picture with a play button on it, then the title, a share button and
 * the description. The screen component reads the route and lets `DocumentPage` load the document;
 * `StreamDetail` draws it. The document's uuid leads to the stream, which supplies the picture of
 * what is on air and the playing state. `isEmphasised` is passed down to each part, because
 * ground, text and icon have to switch to the inverted colours together.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { getStreamImages, getTeaserImageLastModified, getTeaserImageUrl } from '@/api/images';
import { type CDSDocument } from '@/api/model';
import { shareTeaser } from '@/api/share';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { useSingleTap } from '@/components/controls/secondTap';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { toPlainLine } from '@/components/richText/writtenMarkup';
import { CustomText } from '@/components/text/CustomText';
import {
  selectDiscoverScreenTexts,
  selectMaxiPlayerScreenA11yTexts,
  selectVideoDetailScreenTexts,
} from '@/config/screenSelectors';
import { useAudioIsValid } from '@/player/media/validity';
import { getRunning, useEpgOnAirQuery } from '@/player/radio/nowPlaying';
import { useStream } from '@/player/radio/streams';
import { goBack } from '@/signals/navigation';
import { type DetailParams } from '@/signals/routes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { displayCopyContextMenu } from '@/store/slices/tempSlice';
import { PlayButton } from '@/teasers/parts/PlayButton';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { DetailPage } from './DetailPage';
import { DocumentPage } from './DocumentPage';
import { TeaserDetail } from './TeaserDetail';
import { useStreamPress } from './useStreamPress';

type StreamProps = { item: CDSDocument; isEmphasised: boolean };

/**
 * Serves as the drawn size and as the touch area, so the button reacts exactly where it is seen.
 */
const BUTTON_SIZE = 64;

/**
 * `||` also skips an empty audio title, not just a missing one. Heading, shared text and copied
 * text all use this function, so they show the same title.
 */
const getTitle = ({ audioTitle, title = '' }: CDSDocument): string => audioTitle || title;

const ShareButton = ({ item, isEmphasised }: StreamProps) => {
  const { shareAudio } = useAppSelector(selectMaxiPlayerScreenA11yTexts);
  const styles = useThemedStyles(createStyles, { isEmphasised });
  const { programme, shareLink, title } = item;
  // Stands after the hooks, which have to run on each render. Without a link there is nothing to
  // share, and the title gets the whole row.
  if (!shareLink) return null;
  const share = (): void => {
    if (title) shareTeaser(shareLink, getTitle(item), programme?.title ?? '');
  };
  return (
    <CustomTouchableOpacity
      accessibilityLabel={shareAudio}
      accessibilityRole="button"
      hitSlop={8}
      onPress={share}
      style={styles.share}
    >
      <IconFont name={ICON_FONT.SHARE} style={styles.shareIcon} />
    </CustomTouchableOpacity>
  );
};

/** By keyboard the way back is the header's button. Android would no longer press the title. */
const unreached: object | null = Platform.OS === 'web' ? { tabIndex: -1 } : null;

/**
 * The whole title box is a way back: pressing it leaves the page. For a screen reader it has the
 * role of a text and not of a button.
 */
const TitleRow = ({ item, isEmphasised }: StreamProps) => {
  const { streamTeaserLoopSubheader = '' } = useAppSelector(selectDiscoverScreenTexts);
  const styles = useThemedStyles(createStyles, { isEmphasised });
  const navigation = useNavigation();
  // An audio that isn't valid keeps its page, but its title is drawn at an opacity of 0.4.
  const isValid = useAudioIsValid(item);
  // `useSingleTap` is a hook although it is called within the markup. The box must therefore not
  // become conditional, or the order of the hooks would change between renders.
  return (
    <View style={styles.titleRow}>
      <Pressable
        accessible
        accessibilityRole="text"
        {...unreached}
        onPress={useSingleTap(() => navigation.goBack())}
        style={styles.titleBox}
      >
        <CustomText.Plain style={styles.subHeader}>
          {streamTeaserLoopSubheader.toUpperCase()}
        </CustomText.Plain>
        <CustomText.Bold
          accessibilityRole="header"
          numberOfLines={10}
          style={[styles.title, isValid ? null : styles.expired]}
        >
          {getTitle(item)}
        </CustomText.Bold>
      </Pressable>
      <ShareButton item={item} isEmphasised={isEmphasised} />
    </View>
  );
};

/**
 * Combines what the page needs from the stream: its picture and the state and handler of its
 * playback.
 */
const useStreamPage = (item: CDSDocument) => {
  const stream = useStream(item.uuid);
  // The stream may not be found. The query then gets no uuid, and the picture falls back to the
  // document's own teaser image.
  const { data: onAir } = useEpgOnAirQuery({ streamUUID: stream?.uuid });
  const picture = stream
    ? getStreamImages(stream, getRunning(onAir)).artwork
    : getTeaserImageUrl(item);
  return { picture, ...useStreamPress(item, stream) };
};

/**
 * Expects a loaded document, so it has no loading or error state of its own for it.
 */
export const StreamDetail = ({ item, isEmphasised }: StreamProps) => {
  const { picture, onPressTeaserImage, isLoading, isPlaying } = useStreamPage(item);
  const styles = useThemedStyles(createStyles, { isEmphasised });
  const dispatch = useAppDispatch();
  const { teaserText = [] } = item;
  const copy = (): void => {
    // The title stands on the first line and the description on the second, with its paragraphs
    // joined by spaces: "Das Radio" with "Erstens." and "Zweitens." gives "Das Radio", a line
    // break and "Erstens. Zweitens.". Markup is turned into plain text first.
    const string = `${getTitle(item)}\n${teaserText.map(toPlainLine).join(' ')}`;
    // Without a description a long press opens no menu, although there would be a title to copy.
    if (teaserText.length > 0) dispatch(displayCopyContextMenu({ string }));
  };
  // An invisible area over the whole picture does the same as the play button. It is hidden from
  // screen readers and the keyboard, which would otherwise meet the same action twice. The button
  // comes after it and so lies on top. Its loading state gives way once the stream plays, so that
  // it can be stopped.
  return (
    <View onAccessibilityEscape={goBack} style={styles.ground}>
      <DetailPage
        item={item}
        overPicture={
          <>
            <Pressable
              accessible={false}
              tabIndex={-1}
              onPress={useSingleTap(onPressTeaserImage)}
              style={StyleSheet.absoluteFill}
            />
            <View style={styles.button}>
              <PlayButton
                clickArea={BUTTON_SIZE}
                iconState={isPlaying ? 'stop' : 'play'}
                isLoading={isLoading && !isPlaying}
                onPress={onPressTeaserImage}
                size={BUTTON_SIZE}
              />
            </View>
          </>
        }
        picture={picture}
        pictureModified={getTeaserImageLastModified(item)}
        testID="stream-detail"
      >
        <TitleRow item={item} isEmphasised={isEmphasised} />
        <TeaserDetail isEmphasised={isEmphasised} onLongPress={copy} text={teaserText} />
      </DetailPage>
    </View>
  );
};

/** The page of a stream. */
export const StreamDetailScreen = () => {
  // The empty object covers a route without parameters. The cast only tells the compiler which
  // types to expect; the values themselves may differ, as `isEmphasised` shows.
  const { itemUUID = '', isEmphasised } = (useRoute().params ?? {}) as NonNullable<
    DetailParams['StreamDetail']
  >;
  const { loadingErrorLabel } = useAppSelector(selectVideoDetailScreenTexts);
  // Comparing texts treats both sources alike: `true` and "true" turn the emphasis on, while
  // `false`, "false" and a missing value leave it off. A plain truth test would take "false" as
  // true.
  return (
    <DocumentPage uuid={itemUUID} failureText={loadingErrorLabel}>
      {/* Parameters from an address are always texts. */}
      {(item) => <StreamDetail isEmphasised={String(isEmphasised) === 'true'} item={item} />}
    </DocumentPage>
  );
};

/**
 * Side of the square that reacts to a touch, larger than the icon within it as long as the title
 * size is below 44.
 */
const SHARE_AREA = 44;

type Params = StyleFactoryParams & { isEmphasised: boolean };

/**
 * Text and ground colours depend on the same flag, so each component that uses these styles has to
 * pass the flag it was given. A differing value would put a text in the wrong colour on the
 * ground.
 */
const createStyles = createStationStyle(({ theme, calcFS, isEmphasised }: Params) => {
  const { colors, fonts, padding } = theme;
  const color = isEmphasised ? colors.foregroundInvert : colors.mainText;
  // Also the size of the share icon, which therefore grows with the title. At 24 the icon has (44
  // - 24) / 2 = 10 of empty space on each side; the right margin of (24 - 44) / 2 = -10 moves the
  // area outwards by just that much.
  const titleSize = calcFS(fonts.sizes.xlarge);
  return {
    default: {
      ground: {
        flex: 1,
        backgroundColor: isEmphasised ? colors.backgroundInvert : colors.transparent,
      },
      button: { position: 'absolute', left: padding.medium, bottom: padding.medium },
      titleRow: { flexDirection: 'row', alignItems: 'center', gap: padding.main },
      titleBox: { flex: 1, gap: padding.small },
      subHeader: { color, fontSize: calcFS(fonts.sizes.small), letterSpacing: 0.5 },
      title: { color, fontSize: titleSize, lineHeight: 1.25 * titleSize },
      expired: { opacity: 0.4 },
      share: {
        width: SHARE_AREA,
        height: SHARE_AREA,
        // The icon itself ends at the page's margin.
        marginRight: (titleSize - SHARE_AREA) / 2,
        alignItems: 'center',
        justifyContent: 'center',
      },
      shareIcon: { color, fontSize: titleSize },
    },
    vivanto: { title: { fontFamily: fonts.families.extraBold, textTransform: 'uppercase' } },
  };
});
