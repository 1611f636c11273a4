/*
 * Draws the card of a story with a labelled badge in place of a button. The badge has no handler,
 * so opening runs through the card, whose tap and screen reader action share one function. The
 * headline is settled once and then used for the title, the spoken label, the copied text and the
 * report of the press.
 */
import { View } from 'react-native';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { selectDiscoverScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { openStory } from '@/teasers/actions/openStory';
import { useA11yStoryTeaserActions } from '@/teasers/actions/screenReaderActions';
import { TeaserTemplate } from '@/teasers/layouts/TeaserTemplate';
import { usePlayMargins } from '@/teasers/parts/buttonSizes';
import { useCopyTeaser } from '@/teasers/parts/copyTeaser';
import { getPositionText } from '@/teasers/parts/positionText';
import { passive } from '@/teasers/parts/TeaserCard';
import { type MediaTypeProviderProps } from '@/teasers/types';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/**
 * Ties the badge's measures together: the circle is 28 wide and high with a radius of 14, its icon
 * is 0.55 × 28 = 15.4, and the margins are worked out from the same number.
 */
const BADGE = 28;

/** Shows that there is a story; a press on it reaches the card. */
const StoryBadge = ({ color }: { color?: string }) => {
  // Renamed because the text's key is also the name of the imported function that opens a story.
  const { openStory: label } = useAppSelector(selectDiscoverScreenTexts);
  const styles = useThemedStyles(getStyles);
  // The colour handed in stands last in the list of styles, so it overrides the themed one.
  // Without a colour, null leaves the theme's in place.
  return (
    <View style={[styles.row, passive, usePlayMargins(BADGE)]}>
      <CustomText.Bold numberOfLines={1} style={[styles.label, color ? { color } : null]}>
        {label}
      </CustomText.Bold>
      <View style={styles.badge}>
        <IconFont name={ICON_FONT.WELLENERLEBNIS} style={styles.icon} />
      </View>
    </View>
  );
};

/** A story in pictures. */
export const MediaTypeStoriesProvider = (props: MediaTypeProviderProps) => {
  const { item, index, itemLength, onPressTeaser } = props;
  // An empty headline is skipped like a missing one. The last fallback keeps the value a string,
  // which toUpperCase below relies on.
  const headline = item.schlagzeile || item.title || '';
  // The copy gets the chosen headline as its title, so that it matches what the card shows.
  const copy = useCopyTeaser({ ...item, title: headline });
  const open = (): void => {
    onPressTeaser?.(item, { trackingTitle: headline });
    openStory(item);
  };
  const actions = useA11yStoryTeaserActions(open);
  const position = getPositionText(index, itemLength);
  // The spoken label puts the headline in capitals: "Ein Brot" as the second of four is read as
  // "Element 2 von 4, Story, EIN BROT".
  return (
    <TeaserTemplate
      a11yTeaserPress={{
        ...actions,
        accessibilityRole: 'link',
        accessibilityLabel: `${position}, Story, ${headline.toUpperCase()}`,
      }}
      buttonBottomRightComponent={({ color }) => <StoryBadge color={color} />}
      handleTeaserLongPress={copy}
      handleTeaserPress={open}
      teaser={props}
      title={headline}
    />
  );
};

/**
 * The label may shrink and so leaves the badge its full size beside a long text. One station sets
 * the label in capitals.
 */
const getStyles = createStationStyle(({ theme: { colors, fonts }, calcFS }) => ({
  default: {
    row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 5 },
    label: { flexShrink: 1, color: colors.primaryColor, fontSize: calcFS(fonts.sizes.small) },
    badge: {
      width: BADGE,
      height: BADGE,
      borderRadius: BADGE / 2,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primaryColor,
    },
    icon: { color: colors.foregroundInvert, fontSize: 0.55 * BADGE },
  },
  vivanto: { label: { textTransform: 'uppercase' } },
}));
