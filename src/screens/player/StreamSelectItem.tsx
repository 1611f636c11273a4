/*
 * Shows one stream as a pressable row with picture, title, subtitle and play state.
 * StreamSelectItem gathers the data: the song and the programme on air from queries, the region
 * flag from the store and the play state from usePlayPress. describe turns these into texts and a
 * main picture, and StreamSelectItemTemplate draws them. A press goes the other way, from the row
 * through press to the handler given by the list.
 */
import { ActivityIndicator, Pressable, View } from 'react-native';
import { getCoverDefaultImage, getStreamDefaultImage, getStreamImages } from '@/api/images';
import { CDSStreamTypeEnum } from '@/api/model';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { markLongWords } from '@/components/text/markLongWords';
import { CustomImage } from '@/components/images/FallbackImage';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { joinTrackParts } from '@/components/player/metaLines';
import { toPlainLine } from '@/components/richText/writtenMarkup';
import { SoundIndicator } from './SoundIndicator';
import { useCurrentTrack } from '@/player/hooks';
import {
  getModerator,
  getRunning,
  getTitle,
  useEpgOnAirQuery,
  usePlaylistTrackQuery,
} from '@/player/radio/nowPlaying';
import { type EpgOnAirResult, type PlaylistTrack, type StationStream } from '@/player/types';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { selectHasRegionalStream } from '@/store/slices/stationStreamsSlice';
import { usePlayPress } from '@/teasers/actions/playPress';
import { getPlaceholderColor } from '@/theme/placeholder';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/**
 * The handler resolves to whether the stream was started; usePlayPress receives it on each press.
 */
type Props = { stream: StationStream; handlePressStream: () => Promise<boolean> };

/**
 * Both song and onAir can be missing, while the queries load or when there is nothing to tell.
 */
type OnAir = { song?: PlaylistTrack | null; onAir?: EpgOnAirResult; isRegion: boolean };

/**
 * Drops missing and empty words first, so 'Morgen' without a presenter stays 'Morgen', with no
 * space at its end.
 */
const joinWords = (...words: (string | undefined)[]): string => words.filter(Boolean).join(' ');

/** A live stream shows its current programme; a region shows only its name. */
const describe = (stream: StationStream, { song, onAir, isRegion }: OnAir) => {
  const { teaser, parameters, streamType } = stream;
  const title = teaser?.title ?? '';
  const text = toPlainLine(teaser?.teaserText ?? '');
  // A region and a music channel ignore programme and song here. They differ in the subtitle: a
  // region has none, a channel shows its teaser text.
  if (isRegion || streamType !== CDSStreamTypeEnum.Live) {
    return {
      title,
      subtitle: isRegion ? undefined : text,
      imageUrl: teaser?.image?.baseUrl || getStreamDefaultImage(),
    };
  }
  const programme = getTitle(onAir);
  // Gets the programme and the song as well, but the artwork counts only if the stream has no
  // stationTag.
  const images = getStreamImages(stream, onAir, song);
  // The programme with its presenter replaces the stream's own name. Without a programme,
  // 'Nachrichten' and an empty text give just 'Nachrichten'. A song takes the subtitle; otherwise
  // the teaser text stands there.
  return {
    title: programme ? joinWords(programme, getModerator(onAir)) : joinWords(title, text),
    subtitle: song ? joinTrackParts(song, ['title', 'interpret']) : text,
    imageUrl: parameters?.stationTag || images.artwork,
  };
};

export const StreamSelectItem = ({ stream, handlePressStream }: Props) => {
  const { uuid, streamType = '' } = stream;
  const isRegion = useAppSelector(selectHasRegionalStream);
  // Both queries run for regions and music channels too, because hooks can't depend on the
  // stream's type.
  const { data: song } = usePlaylistTrackQuery({ streamUUID: uuid });
  const onAir = getRunning(useEpgOnAirQuery({ streamUUID: uuid }).data);
  const { currentTrack } = useCurrentTrack();
  // The key joins type and uuid: a stream 'live-1' of type 'live' gives 'live-live-1'. A missing
  // type leaves an empty first part.
  const { isPlaying, isLoading, press } = usePlayPress(`${streamType}-${uuid}`);
  // The small picture doesn't come from describe, so a music channel with a song can have one. The
  // song's cover wins over the first presenter's picture, and without either it is left out.
  // isActive compares the uuid with the player's track, so a paused stream stays marked.
  return (
    <StreamSelectItemTemplate
      {...describe(stream, { song, onAir, isRegion })}
      miniImageUrl={song?.cover?.baseUrl || onAir?.epg.moderatoren?.[0]?.image?.baseUrl}
      isActive={currentTrack?.uuid === uuid}
      isPlaying={isPlaying}
      isLoading={isLoading}
      handlePressStream={() => void press(handlePressStream)}
    />
  );
};

type TemplateProps = {
  title: string;
  subtitle?: string;
  imageUrl: string;
  miniImageUrl?: string;
  isActive: boolean;
  isPlaying: boolean;
  isLoading: boolean;
  handlePressStream: () => void;
};

const StreamSelectItemTemplate = (props: TemplateProps) => {
  // isPlaying decides before isLoading: a row that is both shows the moving bars, not the spinner.
  const { title, subtitle, imageUrl, miniImageUrl, isActive, isPlaying, isLoading } = props;
  // Enlarged text gets a third title line, as fewer words fit into each.
  const hasLargeText = useAppSelector(getTextFactor) > 1;
  const styles = useThemedStyles(createStyles);
  // For screen readers the row is one button named by its title, and the inner views are marked as
  // not accessible so that nothing is read twice. The small picture has its address as key: a new
  // song mounts a fresh image, which inherits no failed state from the last one.
  return (
    <Pressable
      accessible
      accessibilityRole="button"
      accessibilityLabel={title}
      accessibilityState={{ selected: isActive, busy: isLoading }}
      {...{ 'aria-current': isActive ? 'true' : undefined }}
      onPress={props.handlePressStream}
      style={({ pressed }) => [
        styles.row,
        isActive ? styles.active : null,
        pressed ? styles.pressed : null,
      ]}
    >
      <View {...setNotAccessible()}>
        <CustomImage
          source={{ uri: imageUrl }}
          defaultImageUrl={getCoverDefaultImage()}
          containerStyle={styles.image}
        />
        {miniImageUrl ? (
          <CustomImage
            key={miniImageUrl}
            source={{ uri: miniImageUrl }}
            // A default picture would only cover the stream's own.
            defaultImageUrl=""
            containerStyle={styles.miniImage}
          />
        ) : null}
      </View>
      <View {...setNotAccessible()} style={styles.texts}>
        <CustomText.Bold
          {...markLongWords}
          numberOfLines={hasLargeText ? 3 : 2}
          style={styles.title}
        >
          {title}
        </CustomText.Bold>
        {subtitle ? (
          <CustomText.Plain numberOfLines={3} style={styles.subtitle}>
            {subtitle}
          </CustomText.Plain>
        ) : null}
      </View>
      <View {...setNotAccessible()} style={styles.state}>
        {isPlaying ? <SoundIndicator width={22} height={19} /> : <PlaySign isLoading={isLoading} />}
      </View>
    </Pressable>
  );
};

/** Only an icon: the row around it is the button. */
const PlaySign = ({ isLoading }: { isLoading: boolean }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.play}>
      {isLoading ? (
        <ActivityIndicator size="small" color={styles.playIcon.color} />
      ) : (
        <IconFont name={ICON_FONT.PLAY} style={styles.playIcon} />
      )}
    </View>
  );
};

/**
 * The state column is as wide as the play sign, 28 or 36, so the texts don't shift when the 22
 * wide bars replace it. The small picture sticks out of the large one's top left corner: at 30 it
 * is moved by -30 / 3 + 1 = -9.
 */
const createStyles = createStationStyle(({ theme, calcFS, isTablet }) => {
  const { colors, fonts, padding, border } = theme;
  const image = isTablet ? 110 : 75;
  const miniImage = isTablet ? 40 : 30;
  const play = isTablet ? 36 : 28;
  return {
    default: {
      row: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: padding.main,
        padding: padding.main,
        borderRadius: border.teaser,
      },
      active: { backgroundColor: colors.background },
      pressed: { opacity: 0.8 },
      image: {
        width: image,
        height: image,
        borderRadius: border.teaser,
        overflow: 'hidden',
        backgroundColor: getPlaceholderColor(theme),
      },
      miniImage: {
        position: 'absolute',
        top: -miniImage / 3 + 1,
        left: -miniImage / 3 + 1,
        width: miniImage,
        height: miniImage,
        borderRadius: miniImage / 2,
        overflow: 'hidden',
      },
      texts: { flex: 1, gap: 2 },
      title: { color: colors.foreground, fontSize: calcFS(fonts.sizes.baseplus) },
      subtitle: { color: colors.subText, fontSize: calcFS(fonts.sizes.base) },
      state: { width: play, alignItems: 'center' },
      play: {
        width: play,
        height: play,
        borderRadius: play / 2,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 1.5,
        borderColor: colors.foreground,
      },
      playIcon: { color: colors.foreground, fontSize: play / 2 },
    },
    vivanto: { title: { textTransform: 'uppercase' } },
  };
});
