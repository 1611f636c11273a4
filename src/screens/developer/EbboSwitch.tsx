/*
 * Shows which configuration address is stored and lets a tester change to another. A press hands
 * the chosen environment, or 'default', to changeEbbo. The component keeps no choice of its own:
 * the stored address is read through a hook and decides both the marked button and the text in the
 * box.
 */
import { voidify } from '@radio/toolkit';
import { View } from 'react-native';
import { Button } from '@/components/controls/Button';
import { CustomText } from '@/components/text/CustomText';
import { type EbboEnv } from '@/config/buildConstants';
import { S_EBBO_URL, storage, useStored } from '@/config/developerSwitches';
import { getDefaultEbboConfigPath, getGHPagesEbboConfigPath } from '@/config/documentAddress';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { changeEbbo } from './changeEbbo';
import { Section } from './DeveloperPage';

/**
 * One button is drawn for each entry, in this order, and the name is also what the address is
 * built from.
 */
const environments: readonly EbboEnv[] = ['dev', 'stage', 'live'];

/** Chooses the app's configuration. */
export const EbboSwitch = () => {
  // The marks come from comparing this with the address that a button stands for. A stored address
  // that matches none of them leaves the buttons unmarked, but can still be read in the box.
  const address = useStored(() => storage.getString(S_EBBO_URL));
  const styles = useThemedStyles(createStyles);
  return (
    <Section title="Ebbo switch">
      {environments.map((environment) => (
        <Button
          key={environment}
          active={address === getGHPagesEbboConfigPath(environment)}
          onPress={voidify(() => changeEbbo(environment))}
        >
          {`Github Pages: ${environment}`}
        </Button>
      ))}
      <Button
        active={address === getDefaultEbboConfigPath()}
        onPress={voidify(() => changeEbbo('default'))}
      >
        Default
      </Button>
      <View style={styles.box}>
        <CustomText.Bold style={styles.text}>Ebbo Location</CustomText.Bold>
        <CustomText.Plain selectable style={styles.text}>
          {address}
        </CustomText.Plain>
      </View>
    </Section>
  );
};

/**
 * The section lays its children out in a wrapping row, so the full width puts the box on a line of
 * its own below the buttons.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { border, colors, fonts, padding } = theme;
  return {
    default: {
      box: {
        width: '100%',
        gap: padding.small,
        padding: padding.main,
        borderRadius: border.teaser,
        backgroundColor: colors.buttonBackground,
      },
      text: { color: colors.text, fontSize: calcFS(fonts.sizes.base) },
    },
  };
});
