/*
 * Reads two parts of the configuration from the store, one with the order and elements of the
 * settings, the other with their texts. `buildSettingsSections` joins them on each render, and a
 * `Section` draws each result as a headline with a group of rows. Development builds get a helper
 * above the sections, and the version ends the page.
 */
import { ScrollView, View } from 'react-native';
import { Page } from '@/components/layout/Page';
import { CustomText } from '@/components/text/CustomText';
import { VersionInfo } from '@/components/version/VersionInfo';
import { selectSettingsScreenConfiguration } from '@/config/screenSelectors';
import { selectSettingsConfiguration } from '@/config/selectors';
import { goBack } from '@/signals/navigation';
import { useAppSelector } from '@/store/hooks';
import { getColumn } from '@/theme/column';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { DevHelper } from './DevHelper';
import { SettingsListItem } from './SettingsListItem';
import { buildSettingsSections, type SettingsSection } from './settingsSections';

/**
 * The group receives a finished section: its elements are already filtered and sorted, so the rows
 * are drawn as they come. A section without elements never gets here, which is why there is no
 * case for a headline without rows.
 */
const Section = ({ section: { displayName, elements } }: { section: SettingsSection }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View>
      <CustomText.Bold accessibilityRole="header" aria-level={2} style={styles.headline}>
        {displayName}
      </CustomText.Bold>
      <View style={styles.group}>
        {elements.map((item) => (
          <SettingsListItem key={item.id} item={item} />
        ))}
      </View>
    </View>
  );
};

/** The listener's settings; each change takes effect at once. */
export const SettingsScreen = () => {
  const settings = useAppSelector(selectSettingsConfiguration);
  const texts = useAppSelector(selectSettingsScreenConfiguration);
  const styles = useThemedStyles(createStyles);
  return (
    <Page onAccessibilityEscape={goBack}>
      <ScrollView showsVerticalScrollIndicator={false} testID="settings">
        <View style={styles.column}>
          {__DEV__ ? <DevHelper /> : null}
          {buildSettingsSections(settings, texts).map((section) => (
            <Section key={section.id} section={section} />
          ))}
          <View style={styles.version}>
            <VersionInfo extended />
          </View>
        </View>
      </ScrollView>
    </Page>
  );
};

/**
 * The bottom margin adds the device's inset to a fixed 20, so an inset of 34 gives 54 and the
 * version stays clear of the system's bar. In a group, `gap: 1` leaves a thin line between rows,
 * and `overflow: 'hidden'` is what cuts the outer rows to the rounded corners.
 */
const createStyles = createStationStyle(({ theme, calcFS, insets }) => {
  const { border, colors, fonts, layout, padding } = theme;
  return {
    default: {
      column: {
        ...getColumn(layout),
        paddingHorizontal: padding.main,
        marginBottom: 20 + insets.bottom,
      },
      headline: {
        marginTop: padding.xlarge,
        marginBottom: padding.main,
        color: colors.mainText,
        fontSize: calcFS(fonts.sizes.large),
        textTransform: 'uppercase',
      },
      group: { gap: 1, overflow: 'hidden', borderRadius: border.teaser },
      version: {
        marginTop: padding.xxlarge,
        padding: padding.medium,
        borderRadius: border.teaser,
        backgroundColor: colors.buttonBackground,
      },
    },
    qrx2: { headline: { textTransform: 'none' } },
  };
});
