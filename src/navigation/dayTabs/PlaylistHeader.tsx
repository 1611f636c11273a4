/*
 * Draws the playlist's header from one of two templates, which useTemplate picks: a plain logo, or
 * a button with the listed stream's logo and a chevron. A press on the button emits true on
 * playlistModalIsVisible$. The stream comes from the route's parameters, so the button has to be
 * rendered within a route. useHasStreamChoice reads the same map of templates, so its answer
 * follows the header that is shown.
 */
import { useRoute } from '@react-navigation/native';
import { Image, type ImageSourcePropType, View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { HeaderLogo, useMaxLogoWidth } from '@/components/images/HeaderLogo';
import { getSharpPicture } from '@/components/images/sharpPicture';
import { selectPlaylistScreenTexts } from '@/config/screenSelectors';
import { useListedStream } from '@/player/radio/streams';
import { playlistModalIsVisible$ } from '@/signals/playlistModal';
import { useAppSelector } from '@/store/hooks';
import { type TemplateMap, useTemplate } from '@/theme/templates';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type PlaylistHeaderProps = { onPressHeader: () => void };

/**
 * Takes the props although it ignores them, because this function's type is the one that the map's
 * templates are checked against.
 */
const PlaylistHeaderTemplate = (_props: PlaylistHeaderProps) => <HeaderLogo />;

const vivanto: ImageSourcePropType = require('@/assets/logos/vivanto/NavigationHeader/logoVivanto.png');

/** Keys are the streams' names in lower case. */
const logoMap = new Map<string | undefined, ImageSourcePropType>([
  ['vivanto', vivanto],
  [
    'vivanto tivvo',
    require('@/assets/logos/vivanto/NavigationHeader/logoVivantoTivvo.png') as ImageSourcePropType,
  ],
]);

/** The chevron and the space before it. */
const CHEVRON = 22;

const PlaylistHeaderVivantoTemplate = ({ onPressHeader }: PlaylistHeaderProps) => {
  // A route opened without parameters has undefined here, and destructuring that would throw.
  const { streamUUID } = (useRoute().params ?? {}) as { streamUUID?: string };
  // Lower case matches the keys of logoMap: "Vivanto Tivvo" finds "vivanto tivvo". A missing or
  // unknown name finds nothing, and the main logo is shown.
  const name = useListedStream(streamUUID)?.name?.toLowerCase();
  const { playlistSelectHeader } = useAppSelector(selectPlaylistScreenTexts);
  const styles = useThemedStyles(createStyles);
  // The chevron shares the row, so a limit of 200 leaves 178 for the logo.
  const maxWidth = useMaxLogoWidth() - CHEVRON;
  return (
    <CustomTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={playlistSelectHeader}
      onPress={onPressHeader}
      style={styles.button}
    >
      <Image
        source={getSharpPicture(logoMap.get(name) ?? vivanto)}
        resizeMode="contain"
        style={{ maxWidth }}
      />
      <View {...setNotAccessible()}>
        <IconFont name={ICON_FONT.CHEVRON_BOLD_DOWN} style={styles.icon} />
      </View>
    </CustomTouchableOpacity>
  );
};

/**
 * useHasStreamChoice compares by identity with the vivanto entry, so another template with a
 * choice would count as having none.
 */
const templates: TemplateMap<typeof PlaylistHeaderTemplate> = {
  base: PlaylistHeaderTemplate,
  vivanto: PlaylistHeaderVivantoTemplate,
};

/** Whether the listener can choose the stream whose tracks are listed. */
export const useHasStreamChoice = (): boolean =>
  useTemplate(templates) === PlaylistHeaderVivantoTemplate;

/** The station's logo, or that of the listed stream if the station has sub-brands. */
export const PlaylistHeader = () => {
  const Template = useTemplate(templates);
  return <Template onPressHeader={() => playlistModalIsVisible$.next(true)} />;
};

/**
 * Read only while rendering, so it may stand below the component that uses it.
 */
const createStyles = createStationStyle(({ theme }) => ({
  default: {
    button: { flexDirection: 'row', alignItems: 'center', gap: theme.padding.small, minHeight: 44 },
    icon: { color: theme.colors.foreground, fontSize: theme.fonts.sizes.baseplus },
  },
}));
