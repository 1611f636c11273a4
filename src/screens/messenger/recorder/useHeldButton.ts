import { useRef } from 'react';
import { type GestureResponderEvent } from 'react-native';
import { type UsageState } from './VoiceTake';

type Options = {
  usageState: UsageState;
  startRecording: () => void;
  stopRecording: () => void;
};

/** A key that is held this long is meant like a finger. */
const HOLD_MS = 1000;

/**
 * Records while a finger holds the button. A browser's screen reader can't hold it, and doesn't tell
 * the app that it runs: its click starts a recording, and the next one ends it. So do short presses
 * of a key.
 */
export const useHeldButton = ({ usageState, startRecording, stopRecording }: Options) => {
  const isByClick = useRef(false);
  /** 0 while nothing holds the button. */
  const heldSince = useRef(0);
  const isRecording = usageState === 'RECORD';
  return {
    delayPressIn: 0,
    onPressIn: (): void => {
      if (isByClick.current && isRecording) return;
      isByClick.current = false;
      heldSince.current = Date.now();
      startRecording();
    },
    onPressOut: (): void => {
      const isLong = heldSince.current > 0 && Date.now() - heldSince.current > HOLD_MS;
      heldSince.current = 0;
      if (!isByClick.current || isLong) stopRecording();
    },
    onPress: (event?: GestureResponderEvent): void => {
      // Fingers and mice count their clicks.
      const isClick = (event?.nativeEvent as { detail?: number } | undefined)?.detail === 0;
      if (isByClick.current && isRecording) {
        stopRecording();
      } else if (isClick && !isRecording) {
        isByClick.current = true;
        // Enter clicks when it goes down, and has started the recording already.
        if (heldSince.current === 0) startRecording();
      }
    },
    // Without this, a browser's menu would end the press after half a second. No click follows then.
    onLongPress: (): void => {
      if (isByClick.current && isRecording) stopRecording();
    },
  };
};
