/*
 * Chooses between the bot drawing, a photo and a person icon for a message's sender. The choice
 * depends on the sender's id, on whether that is the listener, and on whether the photo has failed
 * to load. A round field of fixed size holds whichever is chosen.
 */
import { sliceQuasslUserId } from '@radio/messenger/state';
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { useAvatar } from '@/components/images/OwnPicture';
import { useFailedAddresses } from '@/components/images/useFailedAddresses';
import { Image } from '@/platform/image';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getControlSize } from '../controlSize';
import { isFromSame, type MessageInContext } from '../neighbours';
import { BotImage } from './BotImage';

/**
 * Senders with exactly one of these ids get the bot drawing, even if their message carries an
 * avatar.
 */
const BOTS = ['bot', 'form-robot', 'fake-message-bot', 'tempMessage-bot'];

/**
 * The sender's picture, beside the newest of several messages. The others leave its place empty.
 */
export const MessengerAvatar = ({ currentMessage, nextMessage }: MessageInContext) => {
  const { _id, avatar } = currentMessage.user;
  const ownAvatar = useAvatar();
  const isOwn = useAppSelector(sliceQuasslUserId) === _id;
  // The listener's own picture comes from `useAvatar` and not from the message. An empty string
  // stands for no picture and leads to the icon.
  const picture = (isOwn ? ownAvatar : avatar) ?? '';
  // `onError` reports the address through `addFailure`; once `failed` has an entry, the icon
  // replaces the photo.
  const [failed, addFailure] = useFailedAddresses(picture, [picture], [ICON_FONT.USER_2]);
  const styles = useThemedStyles(createStyles);
  // The empty view has the same width as a picture, so the bubbles of one sender stay aligned.
  if (isFromSame(currentMessage, nextMessage)) return <View style={styles.place} />;
  const person =
    picture && failed.length === 0 ? (
      <Image
        alt=""
        contentFit="cover"
        onError={() => addFailure(picture)}
        source={picture}
        style={styles.picture}
      />
    ) : (
      <IconFont name={ICON_FONT.USER_2} style={styles.glyph} />
    );
  return (
    <View {...setNotAccessible()} style={[styles.place, styles.field]}>
      {BOTS.includes(_id) ? <BotImage /> : person}
    </View>
  );
};

const createStyles = createStationStyle(({ theme, textFactor }) => {
  const { colors } = theme;
  // All measures derive from this size, which follows the text factor: at 40, the radius is 20 and
  // the icon's font size 26.
  const size = getControlSize(textFactor);
  return {
    default: {
      place: { width: size, height: size, borderRadius: size / 2 },
      field: {
        alignItems: 'center',
        justifyContent: 'center',
        overflow: 'hidden',
        backgroundColor: colors.white,
      },
      picture: { width: size, height: size },
      glyph: { color: colors.secondaryColor, fontSize: 0.65 * size },
    },
    vivanto: { field: { backgroundColor: colors.background } },
    orbela: { field: { backgroundColor: colors.primaryColor }, glyph: { color: colors.white } },
  };
});
