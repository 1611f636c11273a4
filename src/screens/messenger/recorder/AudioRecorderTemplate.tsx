/*
 * Draws the recorder for its three states. While idle or recording it shows the microphone button,
 * joined by a blinking light and the running time during a recording; afterwards a preview takes
 * the button's place, for playing, deleting and sending. The recording's state comes in through
 * the props and presses go out through the callbacks, so what is shown changes only when the owner
 * passes a new state.
 */
import { type ComponentRef, type Ref } from 'react';
import { Platform, type TouchableOpacity, View } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { RoundButton } from '@/components/controls/RoundButton';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import {
  selectMessengerScreenA11yTexts,
  selectMessengerScreenTexts,
} from '@/config/screenSelectors';
import { useHasInetConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { toClockText } from '../clockText';
import { getControlSize } from '../controlSize';
import { type PlaybackState } from './TakePlayer';
import { useHeldButton } from './useHeldButton';
import { type VoiceTakeState } from './VoiceTake';

type TemplateProps = VoiceTakeState & {
  startRecording: () => void;
  stopRecording: () => void;
  playPause: () => void;
  /**
   * Called by the preview's delete button; a running recording is ended by stopRecording instead.
   */
  stop: () => void;
  send: () => void;
  /**
   * Points to the status text of the preview, which can take the focus when a recording has ended.
   */
  refPlayback: Ref<ComponentRef<typeof View>>;
  /**
   * Empty while the preview is shown, because the microphone button isn't mounted then. Whoever
   * moves the focus back must read it only after the button has returned.
   */
  refMicrophone: Ref<ComponentRef<typeof TouchableOpacity>>;
};

/** Diameters by text factor: play button, delete button. */
const previewSizes: Partial<Record<number, readonly [number, number]>> = {
  1.5: [30, 35],
  2: [35, 40],
};

/**
 * A new playback state without an entry here fails to compile, and the literal names can be used
 * directly as keys of the screen's texts.
 */
const stateTexts = {
  finished: 'recorderFinished',
  paused: 'playbackPaused',
  playing: 'playbackPlaying',
} as const satisfies Record<PlaybackState, string>;

/** Otherwise a browser would scroll the page when the finger moves, and release the button. */
const heldStyle = Platform.select<object>({ web: { touchAction: 'none' } });

/** Records while a finger holds it; with a screen reader one tap starts and another one stops. */
const MicrophoneButton = (props: TemplateProps) => {
  const { usageState, startRecording, stopRecording, refMicrophone } = props;
  const { mikroLabel } = useAppSelector(selectMessengerScreenA11yTexts);
  const isOnline = useHasInetConnection();
  const isScreenReaderOn = useScreenReader();
  const size = getControlSize(useAppSelector(getTextFactor));
  const isRecording = usageState === 'RECORD';
  // Called even when a screen reader is on and the result goes unused, because React needs the
  // same hooks in each render.
  const heldButton = useHeldButton(props);
  // With a screen reader the same button toggles: usageState decides whether a press starts or
  // stops the recording.
  const presses = isScreenReaderOn
    ? { onPress: isRecording ? stopRecording : startRecording }
    : heldButton;
  return (
    <View style={heldStyle}>
      <RoundButton
        {...presses}
        ref={refMicrophone}
        accessibilityLabel={mikroLabel}
        aria-pressed={isRecording}
        clickArea={size + 8}
        // Stays enabled during a recording, to notice when the finger is lifted.
        disabled={!isOnline && !isRecording}
        icon={isRecording ? ICON_FONT.MICROPHONE_ACTIVE : ICON_FONT.MICROPHONE}
        // The finger may move while the listener speaks.
        pressRetentionOffset={1000}
        size={size}
      />
    </View>
  );
};

/**
 * The frame holds the play button, the status and the delete button, while the send button stands
 * outside it at the end of the row. The status is one accessible element, so a screen reader gets
 * the prepared label.
 */
const Preview = (props: TemplateProps) => {
  const { playbackState, recordingDuration, playbackDuration, refPlayback } = props;
  const texts = useAppSelector(selectMessengerScreenTexts);
  const a11yTexts = useAppSelector(selectMessengerScreenA11yTexts);
  const styles = useThemedStyles(createStyles);
  const textFactor = useAppSelector(getTextFactor);
  const sendSize = getControlSize(textFactor);
  // A text factor of 1.5 gives a play button of 30 and a delete icon of 35. A factor that isn't in
  // the table, such as 1, gets 28 and 30.
  const [playSize, deleteSize] = previewSizes[textFactor] ?? [28, 30];
  const isPlaying = playbackState === 'playing';
  const text = texts[stateTexts[playbackState]];
  // Only a running playback shows its own time; when paused or finished, the length of the
  // recording appears.
  const time = toClockText(isPlaying ? playbackDuration : recordingDuration);
  // With a time of 1:05 the finished label ends in "1 Minuten", a line break and "05 Sekunden".
  // Only the first colon is replaced, so the two texts in front of the time must not contain one.
  const spoken = `${text} ${a11yTexts.playbackDauer} ${time}`.replace(':', ' Minuten \n ');
  return (
    <>
      <View style={styles.preview}>
        <RoundButton
          accessibilityLabel={isPlaying ? a11yTexts.audioPauseLabel : a11yTexts.audioStartLabel}
          clickArea={40}
          icon={isPlaying ? ICON_FONT.PAUSE : ICON_FONT.PLAY}
          onPress={props.playPause}
          size={playSize}
        />
        <View
          ref={refPlayback}
          accessible
          accessibilityLabel={`${spoken} Sekunden `}
          style={styles.status}
        >
          <CustomText numberOfLines={3} style={styles.text}>
            {`${text} ${time}`}
          </CustomText>
        </View>
        <CustomTouchableOpacity
          accessible
          accessibilityLabel={a11yTexts.speechDelete}
          accessibilityRole="button"
          onPress={props.stop}
          style={styles.delete}
        >
          <IconFont name={ICON_FONT.DELETE} style={[styles.glyph, { fontSize: deleteSize }]} />
        </CustomTouchableOpacity>
      </View>
      <RoundButton
        accessibilityLabel={a11yTexts.sendAudio}
        clickArea={sendSize + 8}
        icon={ICON_FONT.SEND}
        onPress={props.send}
        size={sendSize}
      />
    </>
  );
};

/**
 * The light is dimmed at odd seconds and bright at even ones: 1 is dim, 2 is bright, 3 is dim. It
 * therefore blinks with each update of recordingDuration and needs no timer.
 */
export const AudioRecorderTemplate = (props: TemplateProps) => {
  const { usageState, recordingDuration } = props;
  const { recorderRecording } = useAppSelector(selectMessengerScreenTexts);
  const styles = useThemedStyles(createStyles);
  const isRecording = usageState === 'RECORD';
  // The null holds the first child's place, so React keeps the same microphone button when the
  // light and the time appear before it. If the button were mounted anew, the press that started
  // the recording would be lost and lifting the finger would go unnoticed.
  return (
    <View style={[styles.row, usageState === 'IDLE' ? null : styles.wide]}>
      {isRecording ? (
        <View style={styles.running}>
          <View style={[styles.light, recordingDuration % 2 ? styles.dim : null]} />
          <CustomText style={styles.text}>
            {`${recorderRecording} ${toClockText(recordingDuration)}`}
          </CustomText>
        </View>
      ) : null}
      {usageState === 'PLAYBACK' ? <Preview {...props} /> : <MicrophoneButton {...props} />}
    </View>
  );
};

/**
 * The frame's border uses the text factor as its width, so it grows with the text. Tabular figures
 * are equally wide, which keeps the line from shifting as the seconds change.
 */
const createStyles = createStationStyle(({ theme, calcFS, textFactor }) => {
  const { colors, fonts, padding } = theme;
  // The line height follows from this: a size of 18 gives 22.5, rounded to 23.
  const size = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      row: { flexDirection: 'row', alignItems: 'center', minHeight: 58 },
      wide: { flex: 1, gap: padding.small },
      running: {
        flex: 1,
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        gap: padding.small,
      },
      light: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.error },
      dim: { opacity: 0.4 },
      text: {
        flexShrink: 1,
        color: colors.foreground,
        fontSize: size,
        lineHeight: Math.round(1.25 * size),
        fontVariant: ['tabular-nums'],
      },
      preview: {
        flex: 1,
        flexDirection: 'row',
        alignItems: 'center',
        minHeight: 42,
        borderWidth: textFactor,
        borderColor: colors.greyish,
        borderRadius: 20,
      },
      status: { flex: 1, padding: padding.small },
      delete: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
      glyph: { color: colors.foreground },
    },
  };
});
