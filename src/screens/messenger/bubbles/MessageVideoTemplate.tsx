/*
 * Shows a sent video as a still picture with a play sign, and hands the film to the store's
 * headless player when pressed. `useMedium` supplies the film's address, from which `useThumbnail`
 * gets a still; until there is one, or if making it fails, the station's default picture fills the
 * place. The stills are kept in a map for the whole module, so they outlive the single rows.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { getOnDemandDefaultImage, qrxImageParser } from '@/api/images';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { RoundIcon } from '@/components/controls/RoundButton';
import { ICON_FONT } from '@/components/icons/iconNames';
import { SingleImage } from '@/components/images/SingleImage';
import { selectMessengerScreenTexts } from '@/config/screenSelectors';
import { makeThumbnail } from '@/platform/videoThumbnail';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setHeadlessPlayerItem } from '@/store/slices/videoPlayerRegistrySlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { themes } from '@/theme/themes';
import { endVoice } from '../soleVoice';
import { BubbleFrame } from './BubbleFrame';
import { getStampText } from './BubbleTimeStamp';
import { useMediaSize } from './useMediaSize';
import { type BubbleTemplateProps } from './types';
import { showWhenSent } from './UploadBubbles';
import { useMedium } from './useMedium';

/** Rows are mounted again while the listener scrolls, but each video should be opened only once. */
const thumbnails = new Map<string, Promise<string>>();

/**
 * The promise is stored, not its result, so two rows that ask at the same time share one job. A
 * failed job is removed from the map, and the next mount tries again. The returned promise still
 * rejects, so callers have to handle that themselves.
 */
const getThumbnail = (film: string): Promise<string> => {
  const thumbnail = thumbnails.get(film) ?? makeThumbnail(film);
  thumbnails.set(film, thumbnail);
  thumbnail.catch(() => thumbnails.delete(film));
  return thumbnail;
};

/** A still picture of the video, once it has been created. */
const useThumbnail = (film: string | undefined): string | undefined => {
  // The film is kept along with its picture, so that the result can be matched to the current film
  // when it is read.
  const [made, setMade] = useState<{ film: string; picture: string }>();
  useEffect(() => {
    if (!film) return undefined;
    let isCurrent = true;
    getThumbnail(film).then(
      (picture) => isCurrent && setMade({ film, picture }),
      // If that fails, the station's own picture is used.
      () => undefined,
    );
    // After an unmount or a change of film the late result is ignored here. The job itself goes
    // on, and its promise stays in the map for the next row.
    return () => {
      isCurrent = false;
    };
  }, [film]);
  // When the film changes from A to B, `made` still holds A's picture until B's is ready. The
  // comparison hides it, so no row shows a still of another film.
  return made?.film === film ? made?.picture : undefined;
};

const Film = ({ bubbleProps, shape, name, time }: BubbleTemplateProps) => {
  const { playVideo } = useAppSelector(selectMessengerScreenTexts);
  const dispatch = useAppDispatch();
  const styles = useThemedStyles(createStyles);
  const size = useMediaSize();
  const film = useMedium(bubbleProps.currentMessage);
  const thumbnail = useThumbnail(film);
  // The initialiser runs once per mount, so the default picture stays the same however often the
  // row is rendered.
  const [defaultPicture] = useState(() =>
    qrxImageParser(getOnDemandDefaultImage(), 'TeaserAufmacher'),
  );
  return (
    <BubbleFrame shape={shape} stamp={getStampText(name, time)} style={styles.frame}>
      <CustomTouchableOpacity
        accessible
        accessibilityLabel={playVideo}
        accessibilityRole="button"
        onPress={() => {
          endVoice();
          // Nothing is played inside the bubble: the press only puts the source into the store.
          dispatch(setHeadlessPlayerItem({ source: { uri: film ?? '' } }));
        }}
        style={[size, styles.film]}
      >
        <SingleImage
          alt=""
          accessible={false}
          contentFit="cover"
          source={thumbnail ?? defaultPicture}
          style={styles.picture}
        />
        <View style={styles.sign}>
          <RoundIcon icon={ICON_FONT.PLAY} size={50} style={styles.play} />
        </View>
      </CustomTouchableOpacity>
    </BubbleFrame>
  );
};

/** A video that the listener has sent. */
export const MessageVideoTemplate = showWhenSent(Film, 'videoUploading');

/**
 * The sign covers the whole film to centre the icon, and lies inside the touchable, so a press on
 * it counts as well. `play` is empty by default because `styles.play` is read for every station,
 * while just one of them fills it.
 */
const createStyles = createStationStyle(({ theme }) => ({
  default: {
    frame: { paddingVertical: theme.padding.small, paddingHorizontal: theme.padding.small },
    film: { overflow: 'hidden', borderRadius: theme.border.teaser },
    picture: { width: '100%', height: '100%' },
    sign: {
      position: 'absolute',
      top: 0,
      right: 0,
      bottom: 0,
      left: 0,
      alignItems: 'center',
      justifyContent: 'center',
    },
    play: {},
  },
  // The demo station has no brand colour of its own.
  devazevu: { play: { backgroundColor: themes.qrx2.colors.primaryColor } },
}));
