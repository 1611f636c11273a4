/*
 * Lets the listener write a message, record one or pick a picture, and hands messages and
 * recordings to the callbacks it is given. The draft and the recording flag together decide which
 * controls are shown: the recorder for an empty draft, the send button once something is typed,
 * and no text field during a recording. Sending checks the connection, passes the message on and
 * then empties the draft. With a screen reader, Return doesn't send but moves to the send button
 * and has the text read aloud.
 */
import { type ChatMessage, type ChatUser } from '@radio/messenger';
import { useIsFocused } from '@react-navigation/native';
import { type Ref, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { getMessageTime } from '@/api/messenger';
import { useScreenReader } from '@/components/a11y/screenReader';
import { setAccessibilityFocus } from '@/components/a11y/utils';
import {
  selectGeneralScreenTexts,
  selectMessengerScreenA11yTexts,
  selectMessengerScreenTexts,
} from '@/config/screenSelectors';
import { selectMessengerConfiguration } from '@/config/selectors';
import { accessibility } from '@/platform/accessibility';
import { noInetConnectionMessage } from '@/player/playing/messages';
import { hasConnection, useHasInetConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { MessengerPhoto } from '../attachments/MessengerPhoto';
import { AudioRecorder } from '../recorder/AudioRecorder';
import { sendPause } from '../recorder/sendPause';
import { ComposerField, type Field } from './ComposerField';
import { InputToolbar } from './InputToolbar';
import { Send, type SendButton } from './Send';
import { useDraft } from './useDraft';

type ComposerProps = {
  /** The text field. */
  ref?: Ref<Field>;
  user: ChatUser;
  onSend: (messages: ChatMessage[]) => void;
  onSendAudioMessage: (message: { filePath: string; duration: number }) => void;
};

const READ_DELAY_MS = 3000;

/** What the empty field shows, and its name. */
const useFieldTexts = () => {
  const { defaultInputText } = useAppSelector(selectMessengerScreenTexts);
  const { accessibilityInputText } = useAppSelector(selectMessengerScreenA11yTexts);
  const { noConnection } = useAppSelector(selectGeneralScreenTexts);
  const isOnline = useHasInetConnection();
  const isScreenReaderOn = useScreenReader();
  const isLarge = useAppSelector(getTextFactor) > 1;
  // Being offline comes first: the field can't be edited then, and its text says why.
  if (!isOnline) return { placeholder: noConnection, accessibilityLabel: noConnection };
  if (isScreenReaderOn) {
    // The fallback also replaces an empty string, so the field keeps a name if the station has no
    // text for screen readers.
    return {
      placeholder: accessibilityInputText,
      accessibilityLabel: accessibilityInputText || defaultInputText,
    };
  }
  // Above text size 1 only the first two words are kept: "Ihre Nachricht ins Studio ..." becomes
  // "Ihre Nachricht...", and an empty text becomes "...".
  return {
    placeholder: isLarge
      ? `${defaultInputText.split(' ').slice(0, 2).join(' ')}...`
      : defaultInputText,
    // A station may want an empty field, but screen readers still need its name.
    accessibilityLabel: defaultInputText || accessibilityInputText,
  };
};

const createMessage = (text: string, user: ChatUser): ChatMessage => {
  // One reading of the time serves as both date and part of the id; five characters written at
  // 5000 give user-message-5000-5.
  const createdAt = getMessageTime();
  return { _id: `user-message-${createdAt}-${text.length}`, text, createdAt, user };
};

/** The bar for writing, recording and picking a picture. Typing re-renders only this bar. */
export const MessengerComposer = (props: ComposerProps) => {
  const { ref, user, onSend, onSendAudioMessage } = props;
  const [text, setText] = useDraft();
  const [isRecording, setIsRecording] = useState(false);
  const sendRef = useRef<SendButton>(null);
  const reading = useRef<ReturnType<typeof setTimeout>>(undefined);
  const { textLength } = useAppSelector(selectMessengerConfiguration);
  const { nachrichtPrefix } = useAppSelector(selectMessengerScreenA11yTexts);
  const isScreenReaderOn = useScreenReader();
  const isOnline = useHasInetConnection();
  const isFocused = useIsFocused();
  const fieldTexts = useFieldTexts();
  const styles = useThemedStyles(createStyles);
  // Spaces alone count as no text here, so send ignores them, while the layout below compares the
  // draft with the empty string.
  const hasText = text.trim() !== '';

  // Nobody wants to hear a text that has changed, or on another page.
  useEffect(() => () => clearTimeout(reading.current), [text, isFocused]);

  const send = (): void => {
    if (!hasText) return;
    // Asked at the moment of sending, not taken from the last render. Returning here keeps the
    // draft.
    if (!hasConnection()) {
      noInetConnectionMessage();
      return;
    }
    sendPause.begin();
    onSend([createMessage(text.trim(), user)]);
    // Cleared without waiting for a result, because onSend is declared to return none.
    setText('');
  };

  /** Reads the text to screen-reader users before they send it. */
  const readAgain = (): void => {
    setAccessibilityFocus(sendRef.current);
    // A second Return restarts the wait, so the text is read only once.
    clearTimeout(reading.current);
    // The delay leaves the screen reader time to name the newly focused button first. The text
    // read is the one from this render; the effect above cancels the timer when the text changes,
    // the page gains or loses focus, or the bar unmounts.
    reading.current = setTimeout(
      () => accessibility.announce(`${nachrichtPrefix}${text}`),
      READ_DELAY_MS,
    );
  };

  return (
    <InputToolbar>
      <View style={styles.composer}>
        {isRecording ? null : (
          <ComposerField
            {...fieldTexts}
            ref={ref}
            editable={isOnline}
            maxLength={textLength}
            onChangeText={setText}
            onSubmit={isScreenReaderOn ? readAgain : send}
            value={text}
          />
        )}
        <MessengerPhoto isOffered={text === '' && !isRecording} />
        {/* The text can come from another open chat, even during a recording. */}
        {text === '' || isRecording ? (
          <AudioRecorder
            onSendFile={(filePath, duration) => onSendAudioMessage({ filePath, duration })}
            setIsRecording={setIsRecording}
          />
        ) : null}
      </View>
      {isRecording || (text === '' && isOnline) ? null : (
        <View style={styles.send}>
          <Send ref={sendRef} hasText={text !== ''} onPress={send} />
        </View>
      )}
    </InputToolbar>
  );
};

const createStyles = createStationStyle(() => ({
  default: {
    composer: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', minHeight: 58 },
    // Stays level with the last line.
    send: { minHeight: 58, justifyContent: 'center' },
  },
}));
