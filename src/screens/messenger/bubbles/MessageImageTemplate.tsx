/*
 * Shows a sent photo in a bubble and opens it in the `Lightbox` when pressed. Both views use one
 * `address`: first what `useMedium` finds for the message, then the message's own `image` if that
 * can't be loaded. Without an address the place keeps its size, but stays empty and can't be
 * pressed. `showWhenSent` puts the upload and failure bubbles in front of all this.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { Platform, type TouchableOpacity } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { focusSoon, readTime } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { SingleImage } from '@/components/images/SingleImage';
import { selectMessengerScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { BubbleFrame } from './BubbleFrame';
import { getStampText } from './BubbleTimeStamp';
import { Lightbox } from './Lightbox';
import { useMediaSize } from './useMediaSize';
import { type BubbleTemplateProps } from './types';
import { showWhenSent } from './UploadBubbles';
import { useMedium } from './useMedium';

const Photo = ({ bubbleProps, shape, name, time }: BubbleTemplateProps) => {
  const { currentMessage: message } = bubbleProps;
  const a11yTexts = useAppSelector(selectMessengerScreenA11yTexts);
  const styles = useThemedStyles(createStyles);
  const isScreenReaderOn = useScreenReader();
  const size = useMediaSize();
  const medium = useMedium(message);
  // The address that failed, not just a flag, so that a new medium gets its own attempt.
  const [broken, setBroken] = useState<string>();
  const [isOpen, setOpen] = useState(false);
  // Lets `close` return the screen reader's focus to the photo from which the lightbox was opened.
  const photoRef = useRef<ComponentRef<typeof TouchableOpacity>>(null);
  // If "a.jpg" fails, `broken` is "a.jpg" too and `message.image` takes over. The same happens
  // while no medium is known yet, because both are then undefined.
  const address = medium === broken ? message.image : medium;
  // Shared by the small picture and the lightbox, so a failure in either one switches both.
  const fail = (): void => setBroken(medium);
  const close = (): void => {
    setOpen(false);
    // In a browser this would also scroll the chat until the whole photo is in view.
    if (isScreenReaderOn) focusSoon(() => photoRef.current);
  };
  const { infoLabelSendFoto, picShowLabel } = a11yTexts;
  return (
    <BubbleFrame shape={shape} stamp={getStampText(name, time)} style={styles.frame}>
      <CustomTouchableOpacity
        ref={photoRef}
        accessible
        accessibilityLabel={`${infoLabelSendFoto} \n ${readTime(time)} \n\n ${picShowLabel}`}
        accessibilityRole="button"
        disabled={!address}
        onPress={() => setOpen(true)}
        style={size}
      >
        {address ? (
          <SingleImage
            alt=""
            accessible={false}
            contentFit={Platform.OS === 'ios' ? 'contain' : 'scale-down'}
            onError={fail}
            source={address}
            style={styles.picture}
          />
        ) : null}
      </CustomTouchableOpacity>
      {address ? (
        <Lightbox isOpen={isOpen} onClose={close} onError={fail} source={address} />
      ) : null}
    </BubbleFrame>
  );
};

/** A picture that the listener has sent. */
export const MessageImageTemplate = showWhenSent(Photo, 'imageUploading', 'imageUpload');

/**
 * The picture fills the touchable, whose size comes from `useMediaSize`; the place is thus fixed
 * before anything has loaded, and the chat doesn't jump.
 */
const createStyles = createStationStyle(({ theme }) => ({
  default: {
    frame: { paddingVertical: theme.padding.small, paddingHorizontal: theme.padding.small },
    picture: { width: '100%', height: '100%', borderRadius: theme.border.teaser },
  },
}));
