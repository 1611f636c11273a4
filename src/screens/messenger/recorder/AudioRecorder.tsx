import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { handleError, voidPromise } from '@radio/toolkit';
import {
  type ComponentRef,
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
} from 'react';
import { Platform, type TouchableOpacity, type View } from 'react-native';
import { map } from 'rxjs';
import { useScreenReader } from '@/components/a11y/screenReader';
import { focusSoon } from '@/components/a11y/utils';
import { getEbboConfig } from '@/config/getters';
import { showErrorSnackbar } from '@/config/userMessages';
import { keyboard } from '@/platform/keyboard';
import { noInetConnectionMessage } from '@/player/playing/messages';
import { IsRecording$ } from '@/player/subjects';
import { hasConnection } from '@/signals/connectivity';
import { useAppStateEffect } from '@/signals/deviceEvents';
import { useObservable } from '@/signals/useObservable';
import { beginVoice } from '../soleVoice';
import { AudioRecorderTemplate } from './AudioRecorderTemplate';
import { checkRecordAudioPermission } from './microphonePermission';
import { sendPause } from './sendPause';
import { type UsageState, VoiceTake } from './VoiceTake';

type AudioRecorderProps = {
  /** The name of the file in the documents directory, and its length in whole seconds. */
  onSendFile: (filePath: string, duration: number) => void;
  /** True from the start of a recording until it is sent or deleted. */
  setIsRecording: (isRecording: boolean) => void;
};

const DEFAULT_MAX_SECONDS = 240;
/** Time for the screen reader to finish reading the button that has disappeared. */
const FOCUS_DELAY_MS = 1000;

/** Several chats can be open, but all of them show the same recording. */
const take = new VoiceTake({
  isAllowed: checkRecordAudioPermission,
  beginVoice,
  getMaxLength: () => getEbboConfig().messengerConfiguration.audioLength ?? DEFAULT_MAX_SECONDS,
  report: (error, step) => {
    showErrorSnackbar();
    handleError(error, { topic: `AudioRecorder:${step}` });
  },
});

take.state$.pipe(map(({ usageState }) => usageState === 'RECORD')).subscribe(IsRecording$);

const finish = (): void => voidPromise(take.finish());

const isWeb = Platform.OS === 'web';

/**
 * The focus would be lost with the pressed button: it moves from the microphone to the new recording,
 * and back when that is sent or deleted.
 */
const useRecorderFocus = (usageState: UsageState, isFocused: boolean) => {
  const refPlayback = useRef<ComponentRef<typeof View>>(null);
  const refMicrophone = useRef<ComponentRef<typeof TouchableOpacity>>(null);
  const isScreenReaderOn = useScreenReader();
  const isNeeded = isFocused && (isScreenReaderOn || isWeb);
  const delay = isScreenReaderOn ? FOCUS_DELAY_MS : 0;
  const before = useRef(usageState);
  useEffect(() => {
    // A recording from an earlier run of the app is no reason to move the focus.
    const isNew = before.current === 'RECORD' && usageState === 'PLAYBACK';
    before.current = usageState;
    return isNew && isNeeded ? focusSoon(() => refPlayback.current, delay) : undefined;
  }, [usageState, isNeeded, delay]);
  const returnFocus = (): void => {
    // By then the listener may have begun to write.
    const getTarget = () => (keyboard.isTyping() ? undefined : refMicrophone.current);
    if (isNeeded) focusSoon(getTarget, delay);
  };
  return { refPlayback, refMicrophone, returnFocus };
};

/** Ends and keeps the recording when the listener leaves the page or the app. */
const useEndOnLeaving = (): void => {
  useFocusEffect(useCallback(() => finish, []));
  useAppStateEffect({ onBackground: finish });
};

/** The microphone button, and the controls of a running or finished recording. */
export const AudioRecorder = ({ onSendFile, setIsRecording }: AudioRecorderProps) => {
  const state = useObservable(take.state$);
  const { usageState, recordingDuration } = state;
  const isFocused = useIsFocused();
  const { returnFocus, ...refs } = useRecorderFocus(usageState, isFocused);
  useEndOnLeaving();
  // Not during the render, which React may repeat before the page is shown.
  useLayoutEffect(() => {
    if (isFocused) take.restore();
  }, [isFocused]);

  const tell = useEffectEvent(setIsRecording);
  const isBusy = usageState !== 'IDLE';
  useEffect(() => tell(isBusy), [isBusy]);

  const send = (): void => {
    if (!hasConnection()) {
      noInetConnectionMessage();
      return;
    }
    sendPause.begin();
    onSendFile(take.fileName, recordingDuration);
    voidPromise(take.reset({ keepFile: true }), { topic: 'AudioRecorder:send' });
    returnFocus();
  };

  const stop = (): void => {
    voidPromise(take.reset());
    returnFocus();
  };

  return (
    <AudioRecorderTemplate
      {...state}
      {...refs}
      playPause={() => voidPromise(take.playPause())}
      send={send}
      startRecording={() => voidPromise(take.start())}
      stop={stop}
      stopRecording={() => take.release()}
    />
  );
};
