/*
 * Shows the region of the live stream as a pill, beside a button that opens a sheet for choosing
 * another. The choice isn't kept here: the selected stream comes from useSelectedStream, and the
 * status, the pill and the button's label all follow from its title. Without a region, the status
 * and the pill are left out, and the button turns bold and takes the label for a first selection.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { ICON_FONT } from '@/components/icons/iconNames';
import {
  type ActionSheetHandle,
  NewActionSheetStreams,
} from '@/components/player/NewActionSheetStreams';
import { PlayerIsPlayingStreamAndLive } from '@/player/subjects';
import { useSelectedStream } from '@/player/radio/streams';
import { useObservable } from '@/signals/useObservable';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { InfoText } from './InfoText';
import { SettingRow } from './SettingRow';
import { Pill, SettingsButton } from './SettingsButton';
import { type SettingsItem } from './settingsSections';

/** Selects the region for the live stream. */
export const SettingsActionSheet = ({ item }: { item: SettingsItem }) => {
  const { displayName, statusMessage, changeButtonLabel, selectButtonLabel, infoMessage } = item;
  // Empty until the sheet has mounted, hence the optional call when the button is pressed.
  const sheet = useRef<ActionSheetHandle>(null);
  const region = useSelectedStream({ requiresSelection: true })?.teaser?.title;
  const isPlayingLive = useObservable(PlayerIsPlayingStreamAndLive);
  const styles = useThemedStyles(createStyles);
  return (
    <>
      <SettingRow
        icon={ICON_FONT.REGIONALSTREAM}
        title={displayName}
        // A function, because the name may contain special characters such as "$".
        status={region && statusMessage?.replace('{{region}}', () => region)}
      />
      <View style={styles.buttons}>
        {region ? <Pill>{region}</Pill> : null}
        <SettingsButton isUpperCase isBold={!region} onPress={() => sheet.current?.show()}>
          {(region ? changeButtonLabel : selectButtonLabel) ?? ''}
        </SettingsButton>
      </View>
      <InfoText>{infoMessage}</InfoText>
      <NewActionSheetStreams newRef={sheet} playAfterSelection={isPlayingLive} />
    </>
  );
};

/**
 * At a text factor of exactly 1 the pill and the button share a line and wrap if they don't fit.
 * With any other factor they stand below each other, aligned to the left.
 */
const createStyles = createStationStyle(({ theme: { padding }, textFactor }) => ({
  default: {
    buttons: {
      flexDirection: textFactor === 1 ? 'row' : 'column',
      alignItems: textFactor === 1 ? 'center' : 'flex-start',
      flexWrap: 'wrap',
      gap: padding.main,
      marginTop: padding.main,
    },
  },
}));
