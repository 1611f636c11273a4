/*
 * Shows a gradient box with logo, label and link icon that opens the statistics page of the sports
 * brand. Label and address come from the netcast texts in the store, with built-in values for what
 * is absent there. The whole row is one link, and its accessibility hint is taken from the
 * messenger screen's texts.
 */
import { voidPromise } from '@radio/toolkit';
import { LinearGradient } from 'expo-linear-gradient';
import { PressableLink } from '@/components/controls/Link';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { openUrl } from '@/components/links/openUrl';
import { CustomText } from '@/components/text/CustomText';
import { SPIELBILD_URL } from '@/config/buildSettings';
import {
  selectDiscoverScreenTexts,
  selectMessengerScreenA11yTexts,
} from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { paint } from './paint';
import { SpielbildLogo } from './pictures';

const LABEL = 'Mehr Statistiken und der Live-Ticker auf spielbild.example';

/** Leads to the live centre of the sports brand. */
export const SpielbildLinkBox = () => {
  // The defaults step in only for undefined; an empty string or null from the store would be used
  // as it is.
  const { moreSpielbildLabel = LABEL, moreSpielbildUrl = SPIELBILD_URL } =
    useAppSelector(selectDiscoverScreenTexts).netcast;
  const { externerLinkLabel } = useAppSelector(selectMessengerScreenA11yTexts);
  const styles = useThemedStyles(getStyles);
  // The press handler returns at once and does not wait for openUrl; its promise goes to
  // voidPromise together with the topic.
  const open = (): void =>
    voidPromise(openUrl(moreSpielbildUrl), { topic: 'Spielbild Teaser Link' });
  return (
    <LinearGradient colors={paint.linkBox} end={END} start={START} style={styles.box}>
      <PressableLink
        accessibilityHint={externerLinkLabel}
        accessibilityLabel={moreSpielbildLabel}
        onPress={open}
        style={styles.link}
      >
        <SpielbildLogo size={60} />
        <CustomText.Bold style={styles.label}>{moreSpielbildLabel}</CustomText.Bold>
        <IconFont name={ICON_FONT.LINK_LIGHT} style={styles.icon} />
      </PressableLink>
    </LinearGradient>
  );
};

/**
 * Equal y values make the gradient run from left to right. Both points may stand below the
 * component because they are read only when it renders, after the module has been evaluated.
 */
const START = { x: 0, y: 0 };
const END = { x: 1, y: 0 };

const getStyles = createStationStyle(({ theme: { fonts, padding }, calcFS, isTablet }) => ({
  default: {
    box: {
      alignSelf: 'stretch',
      marginHorizontal: padding.main,
      marginBottom: isTablet ? padding.xlarge : 0,
      borderRadius: 6,
    },
    link: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: padding.main,
      paddingRight: padding.medium,
      borderRadius: 6,
    },
    label: {
      flex: 1,
      paddingVertical: padding.small,
      color: paint.onPicture,
      fontSize: calcFS(fonts.sizes.base),
    },
    icon: { color: paint.onPicture, fontSize: fonts.sizes.large },
  },
}));
