import { updateMessages } from '@/api/messenger';
import { voidPromise } from '@radio/toolkit';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { getQuasslEndspoints } from '@/config/getters';
import { appState } from '@/platform/appState';

const REFRESH_MS = 30_000;

export const refreshHistory = (topic?: string): void =>
  voidPromise(updateMessages(getQuasslEndspoints().getMessages.path), { topic });

/** Loads the editors' new messages while the chat is open. */
export const useFreshHistory = (): void =>
  useFocusEffect(
    useCallback(() => {
      refreshHistory();
      const timer = setInterval(refreshHistory, REFRESH_MS);
      // The timer may have stood still while the listener was away.
      const returns = appState.subscribe((state) => {
        if (state === 'active') refreshHistory();
      });
      return () => {
        clearInterval(timer);
        returns.remove();
      };
    }, []),
  );
