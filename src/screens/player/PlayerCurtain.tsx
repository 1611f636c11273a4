/*
 * Stands in for the full player inside the same sliding PlayerLayer: a header with the close
 * button and, below it, a spinner. With hasFailed set, the failure texts and a retry button join
 * the spinner, which stays in both states. The parent owns the failure flag and the retry; the
 * component itself only reads the open signal to time the announcement.
 */
import { View } from 'react-native';
import { useAnnouncement } from '@/components/a11y/screenReader';
import { Activity } from '@/components/controls/Activity';
import { RetryButton } from '@/components/notices/EmptyRoom';
import { useFailureTexts } from '@/components/notices/useFailureTexts';
import { CustomText } from '@/components/text/CustomText';
import { MaxiPlayerModalOpenObservable } from '@/signals/maxiPlayer';
import { useObservable } from '@/signals/useObservable';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { dragArea } from './browserDrag';
import { CloseButton } from './CloseButton';
import { maxiPlayerPanResponder, usePanResponder } from './maxiPlayerDrag';
import { PlayerLayer } from './PlayerLayer';

type Props = { hasFailed: boolean; onRetry: () => void };

/**
 * Shown while the full player's code loads. It opens and closes in the same way, so that the
 * listener never sees an empty space.
 */
export const PlayerCurtain = ({ hasFailed, onRetry }: Props) => {
  const isOpen = useObservable(MaxiPlayerModalOpenObservable);
  // The handlers sit on the header alone, so a drag that begins on the texts or the retry button
  // doesn't reach this responder.
  const panResponder = usePanResponder(maxiPlayerPanResponder);
  const styles = useThemedStyles(createStyles);
  const { title, message } = useFailureTexts();
  // The curtain is also mounted while the player is closed. A failure in that time gives undefined
  // here, and its text is passed on only when isOpen turns true.
  useAnnouncement(isOpen && hasFailed ? `${title} ${message}` : undefined);

  return (
    <PlayerLayer style={styles.ground} testID="player-curtain">
      <View {...panResponder.panHandlers} style={styles.header}>
        <CloseButton />
      </View>
      <View style={styles.middle}>
        {hasFailed ? (
          <View>
            <CustomText.Bold style={styles.title}>{title}</CustomText.Bold>
            <CustomText.Plain style={styles.message}>{message}</CustomText.Plain>
          </View>
        ) : null}
        {hasFailed ? <RetryButton onRetry={onRetry} /> : null}
        <Activity animating />
      </View>
    </PlayerLayer>
  );
};

/**
 * The header's top inset is padding, so the ground's colour reaches the upper edge of the screen
 * while the close button stays below the inset.
 */
const createStyles = createStationStyle(({ theme, calcFS, insets }) => {
  const { colors, fonts, padding } = theme;
  const text = { color: colors.foreground, textAlign: 'center' } as const;
  return {
    default: {
      ground: { backgroundColor: colors.appBackground },
      header: { paddingTop: insets.top, alignItems: 'center', ...dragArea },
      middle: {
        flex: 1,
        justifyContent: 'center',
        gap: padding.medium,
        padding: padding.xlarge,
      },
      title: { ...text, fontSize: calcFS(fonts.sizes.large) },
      message: { ...text, marginTop: padding.small, fontSize: calcFS(fonts.sizes.base) },
    },
  };
});
