/*
 * Lays out the side menu as one scrolling page: header, headline, grouped rows and, at the end,
 * the version. The configured rows from the store are matched with the locally known ones by
 * buildSideMenu, and groupEntries then splits the flat list under its headings. With a screen
 * reader on, further rows are put in front before the grouping, so they are counted like the
 * others. Two things are shared with the parts below: the ref of the stream sheet, which the live
 * stream's row opens, and scrollBy, which is handed down through MenuScrollContext.
 */
import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { Page } from '@/components/layout/Page';
import {
  type ActionSheetHandle,
  NewActionSheetStreams,
} from '@/components/player/NewActionSheetStreams';
import { getVisibleSlides } from '@/components/introduction/onboardingSlides';
import { CustomText } from '@/components/text/CustomText';
import { VersionInfo } from '@/components/version/VersionInfo';
import { selectSideMenuScreenConfiguration } from '@/config/screenSelectors';
import { selectEbboConfig, selectSideMenuConfigurationV2 } from '@/config/selectors';
import { usePageDisplay } from '@/navigation/usePageDisplay';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { TRACKING_SCREEN_NAMES } from '@/tracking/tables';
import { MenuScrollContext, useMenuScroll } from './menuScroll';
import { type LocalEntry, sideMenuConfig } from './sideMenuConfig';
import { buildSideMenu, groupEntries } from './sideMenuEntries';
import { SideMenuHeader } from './SideMenuHeader';
import { SideMenuItem } from './SideMenuItem';
import { useScreenReaderEntries } from './useScreenReaderEntries';

/** Only browsers support heading levels. */
const groupHeading = { 'aria-level': 2 };

/** A station may hide all slides of the introduction, which leaves its row nothing to show. */
const useKnownEntries = (): readonly LocalEntry[] => {
  const { onboardingConfiguration } = useAppSelector(selectEbboConfig);
  const hasIntroduction = getVisibleSlides(onboardingConfiguration).length > 0;
  // Leaving the row out of the known entries is enough to hide it: buildSideMenu drops a
  // configured id that it can't find here.
  return hasIntroduction ? sideMenuConfig : sideMenuConfig.filter(({ id }) => id !== 'onboarding');
};

/** The listener's own pages: saved content, settings, help. */
export const SideMenuScreenV2 = () => {
  const configured = useAppSelector(selectSideMenuConfigurationV2);
  const { sideMenuLabels, miscellaneous } = useAppSelector(selectSideMenuScreenConfiguration);
  const isScreenReaderOn = useScreenReader();
  // Stays null until the sheet at the end of the page is mounted, so whoever opens it has to allow
  // for that.
  const streamSheet = useRef<ActionSheetHandle>(null);
  // Called whether or not a screen reader is on, because hooks must run in the same order at every
  // render; line by line the result is simply left unused when it is off.
  const forScreenReader = useScreenReaderEntries(streamSheet);
  const own = buildSideMenu(configured, useKnownEntries(), sideMenuLabels);
  const entries = isScreenReaderOn ? [...forScreenReader, ...own] : own;
  // The ref and the props belong on the same ScrollView: scrollBy adds its distance to the offset
  // that the scroll handler in these props has noted.
  const { scrollViewProps, scrollRef, scrollBy } = useMenuScroll();
  const styles = useThemedStyles(createStyles);

  usePageDisplay(TRACKING_SCREEN_NAMES.MENUE_SCREEN);

  // Rows are numbered through the whole menu, not within their group: with groups of 2, 3 and 4
  // rows, firstIndex is 0, 2 and 5, so the last row of the second group has index 2 + 2 = 4 of 9.
  // The version stands outside the groups and isn't counted.
  return (
    <MenuScrollContext value={scrollBy}>
      <Page>
        <ScrollView {...scrollViewProps} ref={scrollRef} testID="side-menu">
          <SideMenuHeader />
          <View style={styles.column}>
            <CustomText.Bold accessibilityRole="header" style={styles.heading}>
              {miscellaneous.headline}
            </CustomText.Bold>
            {groupEntries(entries, sideMenuLabels).map(({ heading, entries: rows, firstIndex }) => (
              <View key={firstIndex}>
                {heading ? (
                  <CustomText.Bold
                    {...groupHeading}
                    accessibilityRole="header"
                    style={styles.heading}
                  >
                    {heading}
                  </CustomText.Bold>
                ) : null}
                <View style={[styles.group, firstIndex > 0 && !heading ? styles.apart : null]}>
                  {rows.map((item, place) => (
                    <SideMenuItem
                      key={place}
                      item={item}
                      index={firstIndex + place}
                      itemsLength={entries.length}
                    />
                  ))}
                </View>
              </View>
            ))}
            <View style={styles.version}>
              <VersionInfo />
              <CustomText.Bold style={styles.small}>{miscellaneous.epilogue}</CustomText.Bold>
            </View>
          </View>
        </ScrollView>
        <NewActionSheetStreams newRef={streamSheet} playAfterSelection />
      </Page>
    </MenuScrollContext>
  );
};

/**
 * A group without a heading, be it undefined or an empty text, gets its distance from apart, the
 * same padding.xlarge that a heading has above it. The first group goes without, since the
 * headline's own margin already separates it.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, layout, padding } = theme;
  return {
    default: {
      column: {
        width: '100%',
        maxWidth: layout.detailPageMaxWidth,
        alignSelf: 'center',
        paddingHorizontal: padding.main,
      },
      heading: {
        marginTop: padding.xlarge,
        marginBottom: padding.main,
        color: colors.mainText,
        fontSize: calcFS(fonts.sizes.large),
      },
      group: { overflow: 'hidden', borderRadius: theme.border.teaser },
      apart: { marginTop: padding.xlarge },
      version: { alignItems: 'center', gap: padding.small, marginTop: padding.xxlarge },
      small: { textAlign: 'center', color: colors.text, fontSize: calcFS(fonts.sizes.base) },
    },
  };
});
