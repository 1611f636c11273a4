/*
 * Shows an audio's offline state as a round button inside a progress ring, with the size beside it
 * once the audio is downloaded. `useOfflineState` supplies progress, state and label. The progress
 * is also copied into a shared value for the ring, and a press picks its action by whether a
 * download is running. Both components here take their styles from one factory.
 */
import { voidPromise } from '@radio/toolkit';
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { useSharedValue } from '@/platform/motion';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { askAndDropDownload, toggleOfflineAudio } from '@/teasers/actions/offlineAudio';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { PlaybuttonSize, usePlayBtnSize } from './buttonSizes';
import { useOfflineSize, useOfflineState } from './offlineState';
import { DownloadProgress } from './ProgressRing';

export type OfflineInfoProps = { item: CDSDocument; size?: PlaybuttonSize };

/** In narrower windows, larger text has room for the audio's length only. */
const LEAST_WIDTH = 340;

const OfflineSize = ({ item }: { item: CDSDocument }) => {
  // The factory requires a diameter, but the `size` style, the only one used here, doesn't depend
  // on it.
  const styles = useThemedStyles(getStyles, { diameter: 0 });
  const size = useOfflineSize(item);
  const isLarge = useAppSelector(getTextFactor) > 1;
  const { width } = useWindowDimensions();
  // Both conditions must hold: a window 320 wide still shows the size at text factor 1, and a
  // window of exactly 340 shows it at every factor. The hooks stay above this line because they
  // must run on each render.
  return isLarge && width < LEAST_WIDTH ? null : (
    <CustomText.Plain numberOfLines={1} style={styles.size}>
      {size}
    </CustomText.Plain>
  );
};

/** Starts, shows and stops a download, and deletes it afterwards. */
export const OfflineButton = ({ item, size = PlaybuttonSize.Small }: OfflineInfoProps) => {
  const diameter = usePlayBtnSize(size);
  const { progress, isDownloaded, label } = useOfflineState(item);
  const isLargest = useAppSelector(getTextFactor) === 2;
  const styles = useThemedStyles(getStyles, { diameter });
  // Decides what a press does: a running download is dropped through `askAndDropDownload`, while
  // every other state goes to `toggleOfflineAudio`, which therefore gets both the start and the
  // deletion. Until progress rises above 0, a press still counts as a toggle.
  const isRunning = progress > 0;
  const ring = useSharedValue(0);
  // The shared value is written in an effect, not during rendering. A finished download sets it to
  // 0, whatever the progress says, so no full ring stays around the button.
  useEffect(() => ring.set(isDownloaded ? 0 : progress), [isDownloaded, progress, ring]);
  return (
    <View style={styles.row}>
      {isDownloaded ? <OfflineSize item={item} /> : null}
      <View style={styles.box}>
        <DownloadProgress
          animatedColor={styles.filled.color}
          progress={ring}
          progressValue={progress}
          size={styles.box.width}
          staticColor={isRunning ? styles.empty.color : undefined}
          strokeWidth={isLargest ? 4 : 2}
          style={styles.ring}
        />
        <CustomTouchableOpacity
          accessibilityLabel={label}
          accessibilityRole="button"
          hitSlop={8}
          onPress={() =>
            voidPromise(isRunning ? askAndDropDownload(item) : toggleOfflineAudio(item))
          }
          style={styles.button}
        >
          <IconFont
            name={isDownloaded ? ICON_FONT.DOWNLOADED : ICON_FONT.DOWNLOAD}
            style={styles.icon}
          />
        </CustomTouchableOpacity>
      </View>
    </View>
  );
};

/**
 * The box is 8 wider than the button, which leaves the ring 4 on each side: a diameter of 32 gives
 * a box of 40 and an icon of 0.55 * 32 = 17.6. The component reads `box.width` and the colours of
 * `empty` and `filled` back as values for the ring, so these entries must stay although no view is
 * styled with the last two.
 */
const getStyles = createStationStyle(
  ({ theme, calcFS, diameter }: StyleFactoryParams & { diameter: number }) => {
    const { colors, fonts } = theme;
    return {
      default: {
        // Presses beside the button belong to the card.
        row: {
          flexDirection: 'row',
          alignItems: 'center',
          gap: 6,
          marginRight: 6,
          pointerEvents: 'box-none',
        },
        size: {
          // Keeps it clear of the duration.
          marginLeft: 4,
          color: colors.subText,
          fontSize: calcFS(fonts.sizes.small),
          pointerEvents: 'none',
        },
        box: {
          pointerEvents: 'box-none',
          width: diameter + 8,
          height: diameter + 8,
          alignItems: 'center',
          justifyContent: 'center',
        },
        ring: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
        empty: { color: colors.background },
        filled: { color: colors.foreground },
        button: {
          width: diameter,
          height: diameter,
          borderRadius: diameter / 2,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: colors.background,
        },
        icon: { color: colors.subText, fontSize: 0.55 * diameter },
      },
    };
  },
);
