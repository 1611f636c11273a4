/*
 * Shows a recording as a play button beside a clock text, which gives way to an error text when
 * playback fails. `Recording` hands the length and the addresses to `useAudio` and draws whatever
 * state that player reports. `showWhenSent` wraps it, so it is mounted only while the message is
 * neither uploading nor failed.
 */
import { voidPromise } from '@radio/toolkit';
import { useEffect, useEffectEvent } from 'react';
import { readTime } from '@/components/a11y/utils';
import { Icon, ICONS } from '@/components/icons/Icon';
import { CustomText } from '@/components/text/CustomText';
import { placeholderTranslator } from '@/config/placeholders';
import {
  selectMessengerScreenA11yTexts,
  selectMessengerScreenTexts,
} from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { PlayButton } from '@/teasers/parts/PlayButton';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { toClockText } from '../clockText';
import { getBubbleColors } from './bubbleColors';
import { BubbleFrame } from './BubbleFrame';
import { getStampText } from './BubbleTimeStamp';
import { type BubbleTemplateProps } from './types';
import { showWhenSent } from './UploadBubbles';
import { useAudio } from './useAudio';

const Recording = ({ bubbleProps, shape, name, time }: BubbleTemplateProps) => {
  // The message counts in seconds, the player in milliseconds: 5 becomes 5000 here and is divided
  // again for the label. Without a duration the length starts at 0.
  const { duration = 0, audio, audioLocal } = bubbleProps.currentMessage;
  const texts = useAppSelector(selectMessengerScreenTexts);
  const a11yTexts = useAppSelector(selectMessengerScreenA11yTexts);
  const styles = useThemedStyles(createStyles);
  const player = useAudio(duration * 1000, {
    playError: texts.errorAudioPlay,
    preparePlayerError: texts.errorAudioPrepare,
    urlError: texts.errorAudioUrl,
  });
  const { isError, isPlaying, isLoading, errorStatus } = player;

  // The effect runs once per mount, and the effect event lets it read the current props without
  // listing them. A later change of address therefore doesn't prepare the player again; another
  // message gets its own instance through the key set in `MessengerBubble`.
  const prepare = useEffectEvent(() => player.preparePlayer(audio, audioLocal));
  useEffect(() => voidPromise(prepare()), []);

  // Elapsed time while playing, otherwise the length, even after a pause.
  const position = isPlaying ? player.currentTime : player.duration;
  const error = isError ? errorStatus : undefined;
  const label = error ?? toClockText(position / 1000);
  // "1:05" becomes "1 Minuten \n05 Sekunden". An error text is run through this too, but the
  // result isn't spoken, as the label below prefers `error`. While playing just the length is
  // read, without the time of sending.
  const length = `${label.replace(':', ' Minuten \n')} Sekunden`;
  const info = placeholderTranslator(a11yTexts.infoLabelAudio, { length, time: readTime(time) });
  return (
    <BubbleFrame
      shape={shape}
      sign={isError ? <Icon name={ICONS.MESSENGER_ALERT_VIVANTO} style={styles.alert} /> : null}
      stamp={getStampText(name, time)}
      style={styles.player}
    >
      <PlayButton
        accessibilityLabel={isPlaying ? a11yTexts.audioPauseLabel : a11yTexts.audioStartLabel}
        iconState={isPlaying ? 'pause' : 'play'}
        isLoading={isLoading}
        onPress={player.togglePlay}
      />
      <CustomText accessibilityLabel={error ?? (isPlaying ? length : info)} style={styles.time}>
        {label}
      </CustomText>
    </BubbleFrame>
  );
};

/** A voice message by the listener. */
export const MessageAudioTemplate = showWhenSent(Recording, 'audioUploading');

/**
 * Digits of equal width keep the text from shifting as the time counts up.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    alert: { width: 28, height: 28 },
    player: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 46,
      paddingVertical: theme.padding.small,
      paddingLeft: 2,
      paddingRight: theme.padding.medium,
    },
    time: {
      flexShrink: 1,
      color: getBubbleColors(theme, true).ink,
      fontSize: calcFS(theme.fonts.sizes.baseplus),
      fontVariant: ['tabular-nums'],
    },
  },
}));
