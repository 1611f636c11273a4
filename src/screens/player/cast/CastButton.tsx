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

type ButtonProps = { tintColor: string; size?: number };

export const AirPlayButton = ({ tintColor, size }: ButtonProps) => {
  const { airplayLabel } = useAppSelector(selectMaxiPlayerScreenA11yTexts);
  const { airPlayIcon } = useThemedStyles(createStyles);
  return (
    <CastControl
      label={airplayLabel}
      icon={ICON_FONT.AIRPLAY_AUDIO}
      color={tintColor}
      size={size ?? airPlayIcon.fontSize}
      onPress={openAirPlayPicker}
    />
  );
};

export const GoogleCastButton = ({ tintColor }: ButtonProps) => {
  const { castLabelConnected } = useAppSelector(selectMaxiPlayerScreenA11yTexts);
  const deviceName = useObservableValue(GoogleCastState$, (state) => state.deviceName);
  return (
    <>
      <NativeCastButton />
      <CastControl
        label={[castLabelConnected, deviceName].filter(Boolean).join(', ')}
        icon={ICON_FONT.SCREENCAST}
        color={tintColor}
        size={32}
        onPress={openCastDialog}
      />
    </>
  );
};

/** Offers other devices for playback; while one is connected, opens that device's own dialog. */
export const CastButton = ({ size }: { size?: number }) => {
  const { isAirPlay, isGoogleCast, isConnected } = useOutput();
  const hasCastDevices = useObservable(HasCastDevices$);
  const hasAirPlayDevices = useObservableValue(AirPlayState$, ({ available }) => available);
  const { castLabel } = useAppSelector(selectMaxiPlayerScreenA11yTexts);
  const styles = useThemedStyles(createStyles);
  const { color } = isConnected ? styles.connectedIcon : styles.icon;
  if (!isConnected && !hasCastDevices && !hasAirPlayDevices) return null;
  return (
    <View style={[styles.box, isConnected ? styles.connectedBox : null]} testID="cast-button">
      {isAirPlay ? <AirPlayButton tintColor={color} size={size} /> : null}
      {isGoogleCast && !isAirPlay ? <GoogleCastButton tintColor={color} /> : null}
      {isConnected ? null : (
        <CastControl
          label={castLabel}
          icon={ICON_FONT.STREAM}
          color={color}
          size={size ?? 26}
          onPress={() => StreamCastModal$.next(true)}
        />
      )}
    </View>
  );
};

type ControlProps = {
  label: string;
  icon: string;
  color: string;
  size: number;
  onPress: () => void;
};

const CastControl = ({ label, icon, color, size, onPress }: ControlProps) => {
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
