/*
 * Shows a picked photo in a full-screen modal, with one button to abort and one to send. The modal
 * is open as long as media is set. Both buttons only call back, and the owner then passes the next
 * media or undefined.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { CustomText } from '@/components/text/CustomText';
import { selectMessengerScreenTexts } from '@/config/screenSelectors';
import { Image } from '@/platform/image';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { MessengerImageUploadModal } from './MessengerImageUploadModal';
import { type PickedMedia } from './types';

/** Only as high as it is drawn: a press beside it closes the preview, a press on it doesn't. */
const Photo = ({ base64 }: { base64: string }) => {
  // Unknown until the image has loaded, and until then the photo takes the full height. Afterwards
  // the ratio sets the height: 1200 by 900 pixels give 4:3, so a width of 360 leads to a height of
  // 270.
  const [aspectRatio, setAspectRatio] = useState<number>();
  const styles = useThemedStyles(createStyles);
  return (
    <Image
      alt=""
      contentFit="scale-down"
      onLoad={({ source: { width, height } }) => setAspectRatio(width / height)}
      source={`data:image/jpeg;base64,${base64}`}
      style={[styles.photo, aspectRatio ? { height: undefined, aspectRatio } : null]}
    />
  );
};

type PreviewProps = { media?: PickedMedia; onAbort: () => void; onSend: () => void };

/** Shows the selected photo before it is sent to the studio. */
export const PhotoPreview = ({ media, onAbort, onSend }: PreviewProps) => {
  const { abort, send, sendImage } = useAppSelector(selectMessengerScreenTexts);
  const { top, bottom } = useSafeAreaInsets();
  const styles = useThemedStyles(createStyles);
  // Keeps the photo visible while the preview closes.
  const [shown, setShown] = useState(media);
  // Setting state while rendering makes React render again before anything is drawn. The
  // comparison ends this after one round, and an undefined media leaves the last photo in place.
  if (media && media !== shown) setShown(media);
  const renderButton = (text: string, label: string, onPress: () => void) => (
    <CustomTouchableOpacity
      accessible
      accessibilityLabel={label}
      accessibilityRole="button"
      onPress={onPress}
      style={styles.button}
    >
      <CustomText.Bold style={styles.label}>{text}</CustomText.Bold>
    </CustomTouchableOpacity>
  );
  // The photo's key is its path, so the next photo mounts anew and doesn't start with the ratio of
  // the one before.
  return (
    <MessengerImageUploadModal closeModal={onAbort} isVisible={media !== undefined}>
      <View style={[styles.header, { paddingTop: top }]}>
        {renderButton(abort, abort, onAbort)}
        {renderButton(send, sendImage, onSend)}
      </View>
      <View pointerEvents="box-none" style={[styles.place, { marginBottom: bottom }]}>
        {shown?.base64 ? <Photo key={shown.path} base64={shown.base64} /> : null}
      </View>
    </MessengerImageUploadModal>
  );
};

/**
 * maxHeight limits tall photos: at a width of 360 a ratio of 0.5 asks for 720, which may be more
 * than the place below the header has.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    place: { flex: 1, justifyContent: 'center' },
    photo: { width: '100%', height: '100%', maxHeight: '100%' },
    header: { flexDirection: 'row', justifyContent: 'space-between' },
    button: { minHeight: 48, justifyContent: 'center', paddingHorizontal: theme.padding.medium },
    label: { color: 'white', fontSize: calcFS(theme.fonts.sizes.baseplus) },
  },
}));
