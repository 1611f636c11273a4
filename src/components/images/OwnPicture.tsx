import { toDocument } from '@radio/toolkit/files';
import { skipToken, useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { files } from '@/platform/files';
import { Image } from '@/platform/image';
import { useAppSelector } from '@/store/hooks';
import { selectMessengerProfile } from '@/store/slices/messengerProfileSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** Only the app's own pictures are allowed, never an external address. */
export const useAvatar = (): string | undefined => {
  const { avatar } = useAppSelector(selectMessengerProfile).profileItems;
  const path = typeof avatar === 'string' ? toDocument(avatar, files.documentsPath) : undefined;
  // A phone's backup brings the profile to the next phone, but not always its picture. Asked once,
  // because each message in the chat shows it.
  const { data: isThere } = useQuery({
    queryKey: ['avatarIsThere', path],
    queryFn: path ? () => files.exists(path) : skipToken,
    staleTime: Infinity,
  });
  return isThere === false ? undefined : path;
};

type OwnPictureProps = { size: number; glyphSize: number };

/** The listener's picture in a circle, or a sign until they have one. */
export const OwnPicture = ({ size, glyphSize }: OwnPictureProps) => {
  const avatar = useAvatar();
  const styles = useThemedStyles(createStyles);
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View {...setNotAccessible()} style={[styles.frame, circle]}>
      {avatar ? (
        <Image alt="" source={avatar} style={circle} />
      ) : (
        <IconFont name={ICON_FONT.USER_2} style={{ fontSize: glyphSize }} />
      )}
    </View>
  );
};

const createStyles = createStationStyle(({ theme: { colors } }) => ({
  default: {
    frame: {
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      backgroundColor: colors.headerButtonBackground ?? colors.buttonBackground,
    },
  },
}));
