import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnnouncement } from '@/components/a11y/screenReader';
import { selectFavoritesScreenTextsV2, selectGeneralScreenTexts } from '@/config/screenSelectors';
import { getErrorMessageFromEbbo } from '@/config/userMessages';
import { useHasInetConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { CtaButton } from '@/components/controls/CtaButton';
import { CustomText } from '@/components/text/CustomText';

type RoomProps = { title: string; message?: string; children?: ReactNode };

const Room = ({ title, message, children }: RoomProps) => {
  const styles = useThemedStyles(createStyles);
  useAnnouncement([title, message].filter(Boolean).join(' '));
  return (
    <View style={styles.room}>
      <CustomText.Bold style={styles.headline}>{title}</CustomText.Bold>
      {message ? <CustomText style={styles.text}>{message}</CustomText> : null}
      {children ? <View style={styles.action}>{children}</View> : null}
    </View>
  );
};

/** Shown instead of a list that is empty because there is no connection. */
export const EmptyRoom = () => {
  const { noConnection, noConnectionEmptyRoom } = useAppSelector(selectGeneralScreenTexts);
  return <Room title={noConnection} message={noConnectionEmptyRoom} />;
};

/** Shown instead of a list while its first items load. */
export const EmptyRoomLoading = () => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.room}>
      <CustomText.Bold style={styles.text}>Inhalte werden geladen</CustomText.Bold>
    </View>
  );
};

export const RetryButton = ({ onRetry }: { onRetry: () => void }) => (
  <CtaButton onPress={onRetry} style={styles.retry}>
    Nochmal versuchen
  </CtaButton>
);

/** Shown instead of a list that failed to load. */
export const FailedRoom = ({ onRetry }: { onRetry: () => void }) => (
  <Room {...getErrorMessageFromEbbo('default')}>
    <RetryButton onRetry={onRetry} />
  </Room>
);

/** Shown instead of a list that the station has withdrawn: no further try would bring it back. */
export const GoneRoom = () => (
  <Room title={useAppSelector(selectFavoritesScreenTextsV2).notAvailable} />
);

/** Shown instead of content that failed to load; without a connection a retry would fail too. */
export const OfflineOrFailedRoom = ({ onRetry }: { onRetry: () => void }) =>
  useHasInetConnection() ? <FailedRoom onRetry={onRetry} /> : <EmptyRoom />;

const styles = StyleSheet.create({ retry: { alignSelf: 'center' } });

const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    room: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: theme.padding.small,
      paddingHorizontal: theme.padding.xxlarge,
    },
    headline: {
      fontSize: calcFS(theme.fonts.sizes.large),
      lineHeight: calcFS(theme.fonts.sizes.large) * 1.33,
      color: theme.colors.mainText,
      textAlign: 'center',
    },
    text: {
      maxWidth: 420,
      fontSize: calcFS(theme.fonts.sizes.base),
      lineHeight: calcFS(theme.fonts.sizes.base) * 1.5,
      color: theme.colors.text,
      textAlign: 'center',
    },
    action: { marginTop: theme.padding.main },
  },
}));
