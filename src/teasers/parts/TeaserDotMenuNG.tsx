import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectDiscoverScreenA11yTexts } from '@/config/screenSelectors';
import { audioIsValid } from '@/player/track';
import { useAppSelector } from '@/store/hooks';
import { isAudioFavorite } from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';
import { trackButton } from '@/teasers/actions/trackButton';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { hasMenu, useTeaserSheet } from './teaserSheet';

type DotMenuProps = {
  item: CDSDocument;
  /** The layout's styles, which override the button's own. */
  style?: StyleProp<ViewStyle>;
  styleIcon?: StyleProp<TextStyle>;
};

/** An audio may have no actions left when it expires, which can happen after the card is drawn. */
const hasChoices = (item: CDSDocument): boolean =>
  hasMenu(item) &&
  (!!item.isSubscribable ||
    !!item.shareLink ||
    audioIsValid(item) ||
    isAudioFavorite(store.getState(), item.uuid ?? ''));

/** The three dots that open all actions of a card's document. */
export const TeaserDotMenuNG = ({ item, style, styleIcon }: DotMenuProps) => {
  const { teaserMoreButton } = useAppSelector(selectDiscoverScreenA11yTexts);
  const styles = useThemedStyles(getStyles);
  const { show, sheet } = useTeaserSheet(item);
  const handlePress = (): void => {
    if (!hasChoices(item)) return;
    trackButton(item, 'DOT_MENU');
    show();
  };
  if (!hasMenu(item)) return null;
  return (
    <View style={[styles.box, style ?? styles.besideTitle]}>
      <CustomTouchableOpacity
        accessibilityLabel={teaserMoreButton}
        accessibilityRole="button"
        hitSlop={8}
        onPress={handlePress}
        style={styles.area}
      >
        <IconFont name={ICON_FONT.DOTS} style={[styles.icon, styleIcon]} />
      </CustomTouchableOpacity>
      {sheet}
    </View>
  );
};

const getStyles = createStationStyle(({ theme, calcFS, textFactor }) => ({
  default: {
    box: { width: 28, height: 28 * textFactor },
    // Level with the title's first line, without adding to its height.
    besideTitle: { marginVertical: -14 * (textFactor - 1) },
    area: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
    icon: { color: theme.colors.dotMenuTeaser, fontSize: calcFS(theme.fonts.sizes.xlarge) },
  },
}));
