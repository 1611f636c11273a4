/*
 * Shows a strip with an icon and a title while the query reports a storm warning, and nothing
 * otherwise. `TeaserStormWarning` takes the state and the address from the query and the title
 * from the configuration, then hands them to a template that only draws. With an address the whole
 * strip is one link, without one it is a plain view. The sizes depend on the user's text factor.
 */
import { voidPromise } from '@radio/toolkit';
import { Platform, View } from 'react-native';
import { useStormwarningsQuery } from '@/api/stormWarnings';
import { PressableLink } from '@/components/controls/Link';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { openUrl } from '@/components/links/openUrl';
import { CustomText } from '@/components/text/CustomText';
import { selectStormWarningConfiguration } from '@/config/selectors';
import { useAppSelector } from '@/store/hooks';
import { getTemplate, type TemplateMap } from '@/theme/templates';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/**
 * The height before scaling. At text factor 1 the strip is at least 45 high, or 36 on iOS; at
 * factor 2 it is 90 or 72.
 */
export const STORM_WARNING_HEIGHT = 45;

type StormWarningProps = {
  isWarning: boolean;
  title: string;
  /** Undefined if there is no page with details. */
  onPressLink?: () => void;
};

export const TeaserStormWarningDefault = (props: StormWarningProps) => {
  const { isWarning, title, onPressLink } = props;
  const styles = useThemedStyles(createStyles);
  // Has to come after the hook above: React needs the same hooks on each render, even when nothing
  // is drawn.
  if (!isWarning) return null;
  // Built once, because the link and the plain view wrap the same content.
  const content = (
    <>
      <IconFont name={ICON_FONT.WARNING} style={styles.warning} />
      <CustomText.Bold numberOfLines={2} style={styles.title}>
        {title}
      </CustomText.Bold>
      {/* Always drawn, even if invisible, to keep the title centred. */}
      <IconFont name={ICON_FONT.LINK} style={[styles.link, onPressLink ? null : styles.noLink]} />
    </>
  );
  // The live region lets a screen reader announce a change in the strip without breaking off what
  // it is saying.
  return (
    <View accessibilityLiveRegion="polite" style={styles.strip}>
      {onPressLink ? (
        <PressableLink accessibilityLabel={title} onPress={onPressLink} style={styles.banner}>
          {content}
        </PressableLink>
      ) : (
        <View style={styles.banner}>{content}</View>
      )}
    </View>
  );
};

const templates: TemplateMap<typeof TeaserStormWarningDefault> = {
  base: TeaserStormWarningDefault,
};

/** Shown while there is a storm warning for the region; opens the page with details. */
export const TeaserStormWarning = () => {
  // Until the first answer `data` is undefined. The fallbacks then mean no warning, so the strip
  // doesn't flash up during loading.
  const { isWarning = false, url } = useStormwarningsQuery().data ?? {};
  const { title } = useAppSelector(selectStormWarningConfiguration);
  const Template = getTemplate(templates);
  // An empty address counts as none, so the strip can't become a link that leads nowhere.
  const open = url ? () => voidPromise(openUrl(url)) : undefined;
  return <Template isWarning={isWarning} title={title} onPressLink={open} />;
};

/**
 * A limit that holds only above text factor 1.5: a title of 24 is cut to 19 at factor 1.6, but
 * stays 24 at 1.5. Smaller titles keep their size.
 */
const LARGEST_TITLE = 19;
/**
 * Fixed: unlike the warning icon, this one doesn't grow with the text factor.
 */
const LINK_SIZE = 23;

/** The icon grows faster than the texts, so that the warning is noticed first. */
const getWarningSize = (textFactor: number): number => {
  // The size goes in steps: 23 at factor 1, 42 at 1.5 and 54 from 2 on.
  if (textFactor >= 2) return 54;
  return textFactor > 1 ? 42 : 23;
};

const createStyles = createStationStyle(({ theme, calcFS, textFactor }) => {
  const { colors, fonts, padding } = theme;
  const titleSize = calcFS(fonts.sizes.baseplus);
  // Colours shared by three stations. The spread is shallow, so vivanto's own `banner` must repeat
  // `dark.banner`, or it would replace that entry and lose the background colour.
  const dark = {
    banner: { backgroundColor: colors.secondaryColor },
    title: { color: colors.foreground },
    warning: { color: colors.foreground },
    link: { color: colors.foreground },
  };
  return {
    default: {
      strip: { paddingTop: padding.main, paddingHorizontal: padding.main },
      banner: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        gap: padding.small,
        minHeight: STORM_WARNING_HEIGHT * textFactor * (Platform.OS === 'ios' ? 0.8 : 1),
        paddingHorizontal: padding.main,
        borderRadius: 7,
        backgroundColor: colors.primaryColor,
      },
      warning: { color: colors.white, fontSize: getWarningSize(textFactor) },
      title: {
        flexShrink: 1,
        color: colors.white,
        fontSize: textFactor > 1.5 ? Math.min(LARGEST_TITLE, titleSize) : titleSize,
        textAlign: 'center',
      },
      link: { color: colors.white, fontSize: LINK_SIZE },
      noLink: { opacity: 0 },
    },
    qrx3: dark,
    qrx4: dark,
    vivanto: {
      ...dark,
      strip: { paddingHorizontal: padding.discover },
      banner: { ...dark.banner, borderRadius: 0 },
    },
  };
});
