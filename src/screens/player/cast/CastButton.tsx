/*
 * Renders the button for playing on another device and tells other components which device is
 * connected. useOutput reads the AirPlay and Google Cast states, and CastButton picks label, icon
 * and action from them. Without a connection a press sends true to StreamCastModal$, the subject
 * that opens the sheet of options; with one it opens that device's dialog directly. CastControl
 * only draws what it is given.
 */
import { View } from 'react-native';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectMaxiPlayerScreenA11yTexts } from '@/config/screenSelectors';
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
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** The other device that plays the audio, if there is one. */
export const useOutput = () => {
  const isAirPlay = useObservableValue(AirPlayState$, ({ connected }) => connected);
  const isGoogleCast = useObservableValue(GoogleCastState$, ({ connected }) => connected);
  return { isAirPlay, isGoogleCast, isConnected: isAirPlay || isGoogleCast };
};

/** Offers other devices for playback; while one is connected, opens that device's own dialog. */
export const CastButton = ({ size }: { size?: number }) => {
  const { isAirPlay, isGoogleCast, isConnected } = useOutput();
  const hasCastDevices = useObservable(HasCastDevices$);
  const hasAirPlayDevices = useObservableValue(AirPlayState$, ({ available }) => available);
  // Can be missing, so the label below must work without it.
  const deviceName = useObservableValue(GoogleCastState$, (state) => state.deviceName);
  const texts = useAppSelector(selectMaxiPlayerScreenA11yTexts);
  const styles = useThemedStyles(createStyles);
  // A connection keeps the button even when no device is reported as available; otherwise the
  // listener could not reach the dialog that ends it. The check follows the hooks, which must run
  // on each render.
  if (!isConnected && !hasCastDevices && !hasAirPlayDevices) return null;
  // Checks AirPlay first, so it wins if both report a connection. NativeCastButton below follows
  // the same order.
  const getControl = (): ControlProps => {
    if (isAirPlay) {
      return {
        label: texts.airplayLabel,
        icon: ICON_FONT.AIRPLAY_AUDIO,
        size: size ?? styles.airPlayIcon.fontSize,
        onPress: openAirPlayPicker,
      };
    }
    if (isGoogleCast) {
      // Without a device name, filter leaves just the text, with no comma behind it.
      return {
        label: [texts.castLabelConnected, deviceName].filter(Boolean).join(', '),
        icon: ICON_FONT.SCREENCAST,
        size: 32,
        onPress: openCastDialog,
      };
    }
    return {
      label: texts.castLabel,
      icon: ICON_FONT.STREAM,
      size: size ?? 26,
      // Only reports the wish: NewActionSheetStreamcast watches this subject and becomes visible.
      onPress: () => StreamCastModal$.next(true),
    };
  };
  return (
    <View style={[styles.box, isConnected ? styles.connectedBox : null]} testID="cast-button">
      {isGoogleCast && !isAirPlay ? <NativeCastButton /> : null}
      {/* Always the same button, which keeps the keyboard's focus when a device connects. */}
      <CastControl
        {...getControl()}
        color={(isConnected ? styles.connectedIcon : styles.icon).color}
      />
    </View>
  );
};

type ControlProps = {
  label: string;
  icon: string;
  size: number;
  onPress: () => void;
};

/**
 * The colour comes separately because it depends on being connected, not on the kind of device.
 */
const CastControl = ({ label, icon, color, size, onPress }: ControlProps & { color: string }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <CustomTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={styles.control}
    >
      <IconFont name={icon} style={{ color, fontSize: size }} />
    </CustomTouchableOpacity>
  );
};

/**
 * The empty connectedBox gives stations without a coloured box a style to read. Stations that fill
 * the box with a colour may need another connectedIcon too, as qrx5 has, to keep the icon visible.
 * airPlayIcon is never put on an element; CastButton only reads its fontSize.
 */
const createStyles = createStationStyle(({ theme: { colors, fonts }, calcFS }) => {
  const { foreground } = colors;
  return {
    default: {
      box: { width: 40, height: 40, borderRadius: 4 },
      connectedBox: {},
      control: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
      icon: { color: foreground },
      connectedIcon: { color: foreground },
      airPlayIcon: { fontSize: calcFS(fonts.sizes.xxxlarge) },
    },
    qrx2: { connectedIcon: { color: colors.primaryColor } },
    vivanto: { connectedBox: { backgroundColor: colors.primaryColor } },
    qrx4: {
      icon: { color: colors.backgroundInvert },
      connectedIcon: { color: colors.secondaryColor },
    },
    qrx5: {
      connectedBox: { backgroundColor: colors.secondaryColor },
      connectedIcon: { color: colors.foregroundInvert },
    },
    orbela: { connectedIcon: { color: colors.live } },
  };
});
