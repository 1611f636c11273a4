/*
 * Adds up the sizes of the downloaded audios and shows the total within a sentence from the
 * configuration. The downloads are selected from the store, so the line follows each change there
 * and disappears with the last download. The sum is made readable by `byteToKiloMega` and then
 * fills the placeholder `summe`.
 */
import { View } from 'react-native';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { translateTemplateString } from '@/components/text/templateString';
import { selectFavoritesScreenTextsV2 } from '@/config/screenSelectors';
import { byteToKiloMega } from '@/library/fileSizes';
import { useAppSelector } from '@/store/hooks';
import { getAllOfflineAudios } from '@/store/slices/favoritesSlice';
import { getColumn } from '@/theme/column';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** How much room the downloads take on the device. */
export const AudioFavScreenDownloadInfo = () => {
  const styles = useThemedStyles(createStyles);
  const { downloadInfo } = useAppSelector(selectFavoritesScreenTextsV2);
  const downloads = useAppSelector(getAllOfflineAudios);
  // Stands below the hooks, which must run on each render, also when there is nothing to show.
  if (downloads.length === 0) return null;
  // An unknown size counts as 0, since a single undefined would turn the whole sum into NaN. Sizes
  // of 2,000,000, undefined and 500,000 give 2,500,000, so the total can be too low but stays a
  // number.
  const bytes = downloads.reduce((sum, { meta }) => sum + (meta.downloadSize || 0), 0);
  return (
    <View style={styles.line}>
      <IconFont name={ICON_FONT.DOWNLOAD_INFO} style={styles.icon} />
      <CustomText numberOfLines={2} style={styles.text}>
        {translateTemplateString(downloadInfo, { summe: byteToKiloMega(bytes) })}
      </CustomText>
    </View>
  );
};

/**
 * The text and its line height grow with the user's font size: a scaled size of 20 gives lines of
 * 27. The icon stays at 35.
 */
const createStyles = createStationStyle(({ theme, calcFS, isTablet }) => {
  // Twice the padding on tablets, so 16 would become 32. It goes into the column styles, which get
  // the theme's layout as well.
  const paddingHorizontal = isTablet ? 2 * theme.padding.main : theme.padding.main;
  return {
    default: {
      line: {
        ...getColumn(theme.layout, paddingHorizontal),
        flexDirection: 'row',
        alignItems: 'center',
        gap: theme.padding.small,
        paddingBottom: theme.padding.main,
      },
      icon: { width: 35, height: 35, fontSize: 35, lineHeight: 35 },
      text: {
        flexShrink: 1,
        color: theme.colors.subText,
        fontSize: calcFS(theme.fonts.sizes.base),
        lineHeight: 1.35 * calcFS(theme.fonts.sizes.base),
      },
    },
  };
});
