import { useFocusEffect, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent } from 'react';
import { type ChatParams } from '@/signals/routes';
import { useAppStateEffect } from '@/signals/deviceEvents';
import { resetUpdateStatus } from '@/signals/messengerUpdate';
import { useAppDispatch } from '@/store/hooks';
import { resetQuasslContext } from '@/store/slices/tempSlice';
import { QuasslMessengerScreenTemplate } from './QuasslMessengerScreenTemplate';
import { endVoice } from '../soleVoice';
import { isOnSystemPage } from '../systemPage';
import { refreshHistory, useFreshHistory } from './useFreshHistory';
import { useConversation } from './useConversation';

/** The chat between the listener and the station's editors. */
export const QuasslMessengerScreen = () => {
  const navigation = useNavigation();
  const params: ChatParams = useRoute().params ?? {};
  const isFocused = useIsFocused();
  const dispatch = useAppDispatch();
  const { stopDialog, pauseDialog, sendDialogAbortedMessage, ...conversation } = useConversation({
    isFocused,
    isContinued: params.continueFormDialog === true || params.startFormDialog === true,
  });
  useFreshHistory();

  // The chat can also lie above the tabs, whose icon then doesn't notice that the answers are read.
  useFocusEffect(
    useCallback(() => {
      resetUpdateStatus();
      return resetUpdateStatus;
    }, []),
  );

  const handleBlur = useEffectEvent(() => {
    stopDialog();
    // Removes the opening message, so that later messages don't refer to its document.
    dispatch(resetQuasslContext());
    // On another page the listener couldn't pause the voice message.
    endVoice();
  });
  useEffect(() => navigation.addListener('blur', () => handleBlur()), [navigation]);
  // Whoever only looks at another app still sees what the station has asked.
  useAppStateEffect({
    onBackground: () => {
      if (!isOnSystemPage()) pauseDialog();
    },
  });

  const performActions = useEffectEvent((): void => {
    const { shouldUpdate, abortedExistingDialog } = params;
    navigation.setParams({
      shouldUpdate: false,
      abortedExistingDialog: false,
      continueFormDialog: false,
      startFormDialog: false,
    } as object);
    if (shouldUpdate) refreshHistory('QuasslMessengerScreen:shouldUpdate');
    // A link can only bring texts, and must not write in the listener's name.
    if (abortedExistingDialog === true) sendDialogAbortedMessage();
  });
  const hasActions = [
    params.shouldUpdate,
    params.abortedExistingDialog,
    params.continueFormDialog,
    params.startFormDialog,
  ].some(Boolean);
  useEffect(() => {
    if (hasActions) performActions();
  }, [hasActions]);

  return <QuasslMessengerScreenTemplate {...conversation} />;
};
