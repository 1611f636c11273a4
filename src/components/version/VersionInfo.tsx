/*
 * Shows the app's version as labelled lines within one large button, with further lines if
 * `extended` is set. A press leads to the list of packages, while a long press opens the debug
 * sheet. The lines are worked out anew at each render, so they follow the stored switch for the
 * local configuration.
 */
import { useState } from 'react';
import { Pressable } from 'react-native';
import { useSingleTap } from '@/components/controls/secondTap';
import { NewActionSheet } from '@/components/sheets/ActionSheet';
import { CustomText } from '@/components/text/CustomText';
import { getGlobalEnv } from '@/config/buildConstants';
import { S_EBBO_LOCAL, storage, useStored } from '@/config/developerSwitches';
import { deviceFacts } from '@/platform/deviceFacts';
import { navigate } from '@/signals/navigation';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { formatBuildNumber } from './buildTime';
import { getDebugActions } from './debugActions';

/**
 * The label is also the React key of its line, so no two facts may share one.
 */
type Fact = readonly [label: string, value: string];

/** Details for testers and developers. */
const getDetails = (isLocalEbboConfig: boolean): Fact[] => {
  const environment = getGlobalEnv();
  // Listed only outside the 'live' environment: an extended view has four lines there and five
  // elsewhere.
  const bundleId: Fact = ['Bundle-ID', deviceFacts.bundleId];
  return [
    ['Buildnummer', formatBuildNumber(deviceFacts.buildNumber)],
    ['Konfiguration', `(${environment}${isLocalEbboConfig ? ' | lokal' : ''})`],
    ...(environment === 'live' ? [] : [bundleId]),
    ['React Native Version', deviceFacts.frameworkVersion],
  ];
};

/** Shows the app's version; a press lists its details, a long press opens the developers' menu. */
export const VersionInfo = ({ extended = false }: { extended?: boolean }) => {
  const [isMenuOpen, setMenuOpen] = useState(false);
  // A switch that was never stored counts as off. When on, 'live' is shown as '(live | lokal)'.
  const isLocalEbboConfig = useStored(() => storage.getBoolean(S_EBBO_LOCAL) ?? false);
  const styles = useThemedStyles(createStyles);
  const closeMenu = (): void => setMenuOpen(false);
  // Closes the sheet first, so that it can't stay open above the new page.
  const openPackages = (): void => {
    closeMenu();
    navigate('Licenses');
  };
  const facts: Fact[] = [
    ['Versionsnummer', deviceFacts.appVersion],
    ...(extended ? getDetails(isLocalEbboConfig) : []),
  ];
  // The sheet stands beside the button and not within it, so a press in the sheet doesn't also
  // count as a press on the button.
  return (
    <>
      <Pressable
        accessibilityRole="button"
        onPress={useSingleTap(openPackages)}
        onLongPress={() => setMenuOpen(true)}
        style={styles.block}
      >
        {facts.map(([label, value]) => (
          <CustomText.Plain key={label} style={styles.line}>
            <CustomText.Bold>{`${label}: `}</CustomText.Bold>
            {value}
          </CustomText.Plain>
        ))}
        <CustomText.Plain style={[styles.line, styles.link]}>
          Liste der verwendeten OpenSource Pakete
        </CustomText.Plain>
      </Pressable>
      <NewActionSheet
        isVisible={isMenuOpen}
        closeModal={closeMenu}
        header="DEBUG MENU"
        headerA11y=""
        actionGroups={{ actions: getDebugActions(closeMenu) }}
      />
    </>
  );
};

/**
 * Without `userSelect: 'none'`, a long press in a browser could select the text as well as open
 * the menu.
 */
const createStyles = createStationStyle(({ theme: { colors, fonts, padding }, calcFS }) => ({
  default: {
    block: { alignItems: 'center', gap: padding.small, userSelect: 'none' },
    line: { textAlign: 'center', color: colors.text, fontSize: calcFS(fonts.sizes.base) },
    link: { textDecorationLine: 'underline' },
  },
}));
