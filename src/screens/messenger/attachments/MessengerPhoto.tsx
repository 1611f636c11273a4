import { useIsFocused } from '@react-navigation/native';
import { voidPromise } from '@radio/toolkit';
import { useState } from 'react';
import { A11yActionsWrapper } from '@/components/a11y/A11yActionsWrapper';
import { useScreenReader } from '@/components/a11y/screenReader';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { NewActionSheet } from '@/components/sheets/ActionSheet';
import { getA11yProspForAccessibilityActions } from '@/components/sheets/ActionSheetGroup';
import { selectMessengerScreenA11yTexts } from '@/config/screenSelectors';
import { useHasInetConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import { innerFocusRing } from '@/theme/focusRing';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getControlSize } from '../controlSize';
import { PhotoPreview } from './PhotoPreview';
import { type PickedMedia } from './types';
import { dropPicked, sendMedia } from './sendMedia';
import { useMediaActions } from './useMediaActions';

type MessengerPhotoProps = {
  /** False hides the button. What has been chosen before still arrives. */
  isOffered: boolean;
};

/** Sends photos and videos to the studio. */
export const MessengerPhoto = ({ isOffered }: MessengerPhotoProps) => {
  const { anhangLabel } = useAppSelector(selectMessengerScreenA11yTexts);
  const isOnline = useHasInetConnection();
  // Reading a large photo takes a while. Who has left the chat sees it after coming back.
  const isFocused = useIsFocused();
  const isScreenReaderOn = useScreenReader();
  const styles = useThemedStyles(createStyles);
  const [isSheetOpen, setSheetOpen] = useState(false);
  /** A slow photo can come while the listener looks at the next one, and waits for its turn. */
  const [held, setHeld] = useState<readonly PickedMedia[]>([]);
  const [shown] = held;
  const hold = (media: PickedMedia): void => setHeld((before) => [...before, media]);
  const closeSheet = (): void => setSheetOpen(false);
  const endPreview = (act: (media: PickedMedia) => Promise<void>) => () => {
    if (shown) voidPromise(act(shown));
    setHeld(([, ...others]) => others);
  };
  const group = useMediaActions({ closeSheet, onImageSelected: hold, onSendFile: sendMedia });
  return (
    <>
      {isOffered ? (
        <A11yActionsWrapper
          accessibilityLabel={anhangLabel}
          a11yProps={getA11yProspForAccessibilityActions(group)}
        >
          <CustomTouchableOpacity
            accessible
            accessibilityLabel={anhangLabel}
            accessibilityRole="button"
            disabled={!isOnline}
            onPress={() => setSheetOpen(true)}
            style={[styles.button, isOnline ? null : styles.disabled]}
          >
            <IconFont name={ICON_FONT.ATTACHMENT} style={styles.glyph} />
          </CustomTouchableOpacity>
        </A11yActionsWrapper>
      ) : null}
      <NewActionSheet
        actionGroups={group}
        closeModal={closeSheet}
        // With a screen reader the options are actions of the button instead.
        isVisible={isSheetOpen && !isScreenReaderOn}
      />
      <PhotoPreview
        media={isFocused ? shown : undefined}
        onAbort={endPreview(dropPicked)}
        onSend={endPreview(sendMedia)}
      />
    </>
  );
};

const createStyles = createStationStyle(({ theme, textFactor }) => {
  const side = getControlSize(textFactor);
  return {
    default: {
      // As high as the bar, so that the button stays level with the field's last line.
      button: {
        ...innerFocusRing,
        width: side,
        height: 58,
        alignItems: 'center',
        justifyContent: 'center',
      },
      disabled: { opacity: 0.4 },
      glyph: { color: theme.colors.foreground, fontSize: 0.65 * side },
    },
  };
});
