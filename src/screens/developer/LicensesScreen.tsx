/*
 * Lists the app's packages and opens a package's repository when its row is pressed. The rows are
 * parsed once after the screen appears and kept in its state; until then the list is empty. The
 * list gets its row renderer and key function from outside the component, so they stay the same
 * from one render to the next.
 */
import { voidPromise } from '@radio/toolkit';
import { useEffect, useState } from 'react';
import { PressableLink } from '@/components/controls/Link';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { Page } from '@/components/layout/Page';
import { LongList } from '@/components/layout/LongList';
import { CustomText } from '@/components/text/CustomText';
import { links } from '@/platform/links';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { type LicenceRow, parseLicenses } from './parseLicenses';

/** If nothing can open the address, the page stays as it is. */
const openRepository = (address?: string): void => {
  // A package without a repository still has a row, but pressing it does nothing.
  if (address) links.open(address).catch(() => undefined);
};

/**
 * The name is cut to one line because the row's height is fixed. The label still gives a screen
 * reader the whole name.
 */
const Row = ({ name, licenseSpecs: { repository } }: LicenceRow) => {
  const styles = useThemedStyles(createStyles);
  return (
    <PressableLink
      accessibilityLabel={name}
      onPress={() => openRepository(repository)}
      style={styles.row}
    >
      <CustomText.Plain numberOfLines={1} style={styles.name}>
        {name}
      </CustomText.Plain>
      <IconFont name={ICON_FONT.LINK_LIGHT} style={styles.icon} />
    </PressableLink>
  );
};

const renderRow = ({ item }: { item: LicenceRow }) => <Row {...item} />;
const getKey = ({ name, version }: LicenceRow): string => `${name}@${version}`;

/** The licences of the packages in the app. */
export const LicensesScreen = () => {
  const [rows, setRows] = useState<LicenceRow[]>([]);
  // The empty dependency list makes this run when the screen mounts, not after each render. The
  // wrapper keeps the promise from becoming the effect's return value, where React expects a
  // cleanup function or nothing.
  useEffect(() => voidPromise(parseLicenses().then(setRows)), []);
  const styles = useThemedStyles(createStyles);
  return (
    <Page>
      <LongList
        contentContainerStyle={styles.list}
        data={rows}
        keyExtractor={getKey}
        renderItem={renderRow}
        testID="licences"
      />
    </Page>
  );
};

/**
 * The row's height is one line of text, 1.3 times the font size, plus three paddings. With a
 * padding of 10 and a font size of 20 that is 30 + 26 = 56. The name's lineHeight uses the same
 * factor, so the two must be changed together.
 */
const createStyles = createStationStyle(({ theme, calcFS, insets }) => {
  const { border, colors, fonts, padding } = theme;
  const fontSize = calcFS(fonts.sizes.large);
  return {
    default: {
      list: { padding: padding.main, paddingBottom: padding.main + insets.bottom },
      row: {
        height: 3 * padding.main + 1.3 * fontSize,
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        gap: padding.main,
        marginBottom: padding.small,
        paddingHorizontal: padding.medium,
        borderRadius: border.teaser,
        backgroundColor: colors.buttonBackground,
      },
      name: { flexShrink: 1, color: colors.primaryColor, fontSize, lineHeight: 1.3 * fontSize },
      icon: { color: colors.grey, fontSize: calcFS(24) },
    },
    vivanto: {
      row: { borderRadius: 0, backgroundColor: colors.background },
      icon: { color: colors.greyish },
    },
  };
});
