/*
 * Offers AirPlay and Google Cast in a sheet whose visibility lives in StreamCastModal$, so
 * CastButton can open it without knowing it. While the sheet is visible it watches for AirPlay
 * devices, and the device states decide which options it lists. A press on an option is reported
 * and then opens the system's picker or dialog. Once a connection stands, the sheet closes itself
 * through the same subject.
 */
import { useEffect } from 'react';
import { ActivityIndicator } from 'react-native';
import { ICON_FONT } from '@/components/icons/iconNames';
import { NewActionSheet } from '@/components/sheets/ActionSheet';
import { NewActionSheetButton } from '@/components/sheets/ActionSheetButton';
import { placeholderTranslator } from '@/config/placeholders';
import {
  selectActionSheetScreenA11yTexts,
  selectActionSheetScreenTexts,
  selectCastScreenTexts,
} from '@/config/screenSelectors';
import { airplay } from '@/platform/airplay';
import { NativeCastButton } from '@/platform/cast/NativeCastButton';
import {
  AirPlayState$,
  HasCastDevices$,
  openAirPlayPicker,
  openCastDialog,
} from '@/player/casting/outputs';
import { GoogleCastState$, StreamCastModal$ } from '@/player/subjects';
import { useObservable, useObservableValue } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { useTheme } from '@/theme/theme';
import { trackPlayerChoice } from '../trackPlayerChoice';
import { useOutput } from './CastButton';

/** Always announced as two options, even if the listener gets only one. */
const SPOKEN_CHOICES = 2;

/**
 * Defined outside the component, so it stays the same function and effects needn't list it.
 */
const close = (): void => StreamCastModal$.next(false);

const report = (click: string, clickTarget: string): void =>
  trackPlayerChoice({ click, clickTarget, chapter: 'Streamen auf Gerät' });

/** The options for playing on another device. Closes when one is connected, or none is left. */
export const NewActionSheetStreamcast = () => {
  const isVisible = useObservable(StreamCastModal$);
  const { isConnected } = useOutput();
  const hasAirPlay = useObservableValue(AirPlayState$, ({ available }) => available);
  const hasGoogleCast = useObservable(HasCastDevices$);
  const { streamingDeviceHeadline } = useAppSelector(selectCastScreenTexts);
  const { defaultModalTitleSuffix } = useAppSelector(selectActionSheetScreenTexts);

  // The search runs only while the sheet is open. Closing or unmounting runs the cleanup, without
  // which each opening would leave another search behind.
  useEffect(() => {
    if (!isVisible) return;
    const search = airplay.watch();
    return () => search.remove();
  }, [isVisible]);

  // Google Cast connects: isConnected turns true, hasChoice false, and the effect sends false to
  // the subject. isVisible follows, which also ends the AirPlay search. The effect runs on mount
  // too, so without any device the subject starts out closed.
  const hasChoice = !isConnected && (hasAirPlay || hasGoogleCast);
  useEffect(() => {
    if (!hasChoice) close();
  }, [hasChoice]);

  // The options can change while the sheet is open: a device found late adds its entry, and one
  // that disappears takes it away.
  return (
    <NewActionSheet
      isVisible={isVisible}
      closeModal={close}
      header={streamingDeviceHeadline}
      headerA11y={placeholderTranslator(defaultModalTitleSuffix, { length: SPOKEN_CHOICES })}
      actionGroups={{
        actions: [
          ...(hasAirPlay ? [{ label: 'Airplay', element: <AirplayButttonActionSheet /> }] : []),
          ...(hasGoogleCast
            ? [{ label: 'ChromeCast', element: <GoogleCastButtonActionSheet /> }]
            : []),
        ],
      }}
    />
  );
};

const GoogleCastButtonActionSheet = () => {
  // The spinner replaces the icon between the press and the connection, as handlePress itself
  // doesn't close the sheet.
  const isConnecting = useObservableValue(
    GoogleCastState$,
    ({ connectionState }) => connectionState === 'connecting',
  );
  const { chromcastLabel } = useAppSelector(selectActionSheetScreenA11yTexts);
  const { foreground } = useTheme().colors;
  // The choice is reported even if the listener then leaves the dialog without a device.
  const handlePress = (): void => {
    report('ChromeCast', 'Chromecast starten');
    openCastDialog();
  };
  // NativeCastButton is mounted next to the visible option, as in CastButton, where a press can
  // also call openCastDialog.
  return (
    <>
      <NativeCastButton />
      <NewActionSheetButton
        label="ChromeCast"
        labelA11y={chromcastLabel}
        icon={
          isConnecting ? (
            <ActivityIndicator color={foreground} style={{ paddingLeft: 12 }} />
          ) : (
            ICON_FONT.SCREENCAST
          )
        }
        onPress={handlePress}
      />
    </>
  );
};

/**
 * Has no spinner, because AirPlayState$ is read here only for available and connected devices.
 */
const AirplayButttonActionSheet = () => {
  const { airplayLabel } = useAppSelector(selectActionSheetScreenA11yTexts);
  const handlePress = (): void => {
    report('Airplay', 'Airplay starten');
    openAirPlayPicker();
  };
  return (
    <NewActionSheetButton
      label="Airplay"
      labelA11y={airplayLabel}
      icon={ICON_FONT.AIRPLAY_AUDIO}
      onPress={handlePress}
    />
  );
};
